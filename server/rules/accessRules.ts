import { child, isMap, type Path, type Stored, valueAt } from '../json'
import { type Condition, parseCondition, type Scope } from './expression'
import { type ReadTree, Snapshot } from './snapshot'

export interface Access {
  readonly uid: string | null
  readonly now: number
}

interface RuleNode {
  readonly read?: Condition
  readonly write?: Condition
  readonly validate?: Condition
  readonly children: ReadonlyMap<string, RuleNode>
  readonly wildcard?: { readonly name: string; readonly node: RuleNode }
  /** Whether this node or one below it has a `.validate`. */
  readonly validates: boolean
}

interface Place {
  readonly node: RuleNode
  readonly path: Path
  readonly wildcards: Readonly<Record<string, string>>
}

/**
 * Decides by the rules file what a device may read and write, as the hosted database does:
 * `.read` and `.write` hold for everything below them, and `.validate` must hold at every
 * place that has a value afterwards. Where something is deleted the hosted one looks at `.write` alone.
 */
export class AccessRules {
  private readonly top: RuleNode
  /** Of the path asked for last: a change is told to all who listen at one path, one after the other. */
  private last: { readonly path: Path; readonly places: readonly Place[] } | null = null

  constructor(file: unknown) {
    if (!isMap(file) || !isMap(file.rules)) throw new SyntaxError('The rules file has no "rules"')
    this.top = parseNode(file.rules)
  }

  canRead(path: Path, tree: ReadTree, access: Access): boolean {
    return this.placesTo(path).some(
      (place) => place.node.read?.(scopeAt(place, access, tree)) === true,
    )
  }

  /** `before` and `after` are the whole database without and with the write. */
  canWrite(path: Path, before: ReadTree, after: ReadTree, access: Access): boolean {
    const places = this.placesTo(path)
    const holds = (place: Place, rule: Condition | undefined) =>
      rule?.(scopeAt(place, access, before, after))
    if (!places.some((place) => holds(place, place.node.write))) return false

    const isValid = (place: Place, value: Stored): boolean =>
      value === null || holds(place, place.node.validate) !== false
    const isValidBelow = (place: Place, value: Stored): boolean =>
      !place.node.validates ||
      !isMap(value) ||
      Object.keys(value).every((key) => {
        const next = enter(place, key)
        const entry = child(value, key)
        return !next || (isValid(next, entry) && isValidBelow(next, entry))
      })

    if (!places.every((place) => isValid(place, after(place.path)))) return false
    const last = places.at(-1)
    return !last || last.path.length < path.length || isValidBelow(last, after(path))
  }

  /** The rule nodes on the way to `path`, from the top; it ends early where no rule speaks of it. */
  private placesTo(path: Path): readonly Place[] {
    if (this.last?.path === path) return this.last.places
    let place: Place | undefined = { node: this.top, path: [], wildcards: {} }
    const places = [place]
    for (const key of path) {
      place = enter(place, key)
      if (!place) break
      places.push(place)
    }
    this.last = { path, places }
    return places
  }
}

function enter({ node, path, wildcards }: Place, key: string): Place | undefined {
  const named = node.children.get(key)
  if (named) return { node: named, path: [...path, key], wildcards }
  if (!node.wildcard) return undefined
  return {
    node: node.wildcard.node,
    path: [...path, key],
    wildcards: { ...wildcards, [node.wildcard.name]: key },
  }
}

function scopeAt(place: Place, access: Access, before: ReadTree, after?: ReadTree): Scope {
  return {
    auth: access.uid === null ? null : { uid: access.uid },
    now: access.now,
    root: new Snapshot(before, []),
    data: new Snapshot(before, place.path),
    newData: after ? new Snapshot(after, place.path) : null,
    wildcards: place.wildcards,
  }
}

function parseNode(source: Record<string, unknown>): RuleNode {
  const children = new Map<string, RuleNode>()
  let wildcard: RuleNode['wildcard']
  for (const [key, value] of Object.entries(source)) {
    if (key.startsWith('.')) continue
    if (!isMap(value)) throw new SyntaxError(`The rules below "${key}" must be a map`)
    if (key.startsWith('$')) wildcard = { name: key, node: parseNode(value) }
    else children.set(key, parseNode(value))
  }
  const condition = (key: string) => {
    const rule = source[key]
    if (rule === undefined) return undefined
    if (typeof rule !== 'string' && typeof rule !== 'boolean') {
      throw new SyntaxError(`"${key}" must be an expression`)
    }
    return parseCondition(rule)
  }
  const validate = condition('.validate')
  const below = [...children.values(), ...(wildcard ? [wildcard.node] : [])]
  return {
    read: condition('.read'),
    write: condition('.write'),
    validate,
    children,
    wildcard,
    validates: validate !== undefined || below.some((node) => node.validates),
  }
}

/** The database as it will be once `changes` are made in the room at `roomPath`. */
export const withRoom =
  (before: ReadTree, roomPath: Path, room: Stored): ReadTree =>
  (path) =>
    roomPath.every((key, index) => path[index] === key)
      ? valueAt(room, path.slice(roomPath.length))
      : before(path)
