import type { Stored } from '../json'
import { Snapshot } from './snapshot'

// The language of the access rules: a small, side-effect free part of JavaScript.
// An expression is parsed once, when the rules are read, into a function that evaluates it.

export interface Scope {
  readonly auth: { readonly uid: string } | null
  readonly now: number
  readonly root: Snapshot
  readonly data: Snapshot
  readonly newData: Snapshot | null
  /** What the wildcards of the path stand for, by name: `$code` → "ABCD". */
  readonly wildcards: Readonly<Record<string, string>>
}

type Value = Stored | Snapshot | RegExp | readonly string[] | Scope['auth']
type Evaluate = (scope: Scope) => Value

/** A wrong type met while evaluating: the rule then doesn't allow anything. */
class TypeFault extends Error {}

export type Condition = (scope: Scope) => boolean

export function parseCondition(source: string | boolean): Condition {
  if (typeof source === 'boolean') return () => source
  const evaluate = new Parser(source).parse()
  return (scope) => {
    try {
      return evaluate(scope) === true
    } catch (error) {
      if (error instanceof TypeFault) return false
      throw error
    }
  }
}

const TOKEN =
  /\s*(?:(\d+(?:\.\d+)?)|('(?:[^'\\]|\\.)*'|"(?:[^"\\]|\\.)*")|(\$?[A-Za-z_]\w*)|(===|!==|==|!=|<=|>=|&&|\|\||[-+*/%<>!?:.,()[\]]))/y
const REGEX_LITERAL = /\s*\/((?:[^/\\]|\\.)+)\/(i?)/y

type Token = { kind: 'number' | 'text' | 'name' | 'sign' | 'end'; text: string }

const BINARY_SIGNS: readonly (readonly string[])[] = [
  ['||'],
  ['&&'],
  ['===', '!==', '==', '!='],
  ['<=', '>=', '<', '>'],
  ['+', '-'],
  ['*', '/', '%'],
]

class Parser {
  private position = 0
  private token: Token = { kind: 'end', text: '' }

  constructor(private readonly source: string) {
    this.advance()
  }

  parse(): Evaluate {
    const result = this.choice()
    if (this.token.kind !== 'end') throw this.unexpected()
    return result
  }

  private advance() {
    if (this.source.slice(this.position).trim() === '') {
      this.token = { kind: 'end', text: '' }
      return
    }
    TOKEN.lastIndex = this.position
    const match = TOKEN.exec(this.source)
    if (!match) throw new SyntaxError(`Rule not understood at "${this.rest()}"`)
    this.position = TOKEN.lastIndex
    const [, number, text, name, sign = ''] = match
    if (number !== undefined) this.token = { kind: 'number', text: number }
    else if (text !== undefined) this.token = { kind: 'text', text: unquote(text) }
    else if (name !== undefined) this.token = { kind: 'name', text: name }
    else this.token = { kind: 'sign', text: sign }
  }

  private rest = () => this.source.slice(this.position, this.position + 30)
  private unexpected = () =>
    new SyntaxError(`Unexpected "${this.token.text}" in the rule before "${this.rest()}"`)

  private skip(sign: string): boolean {
    if (this.token.kind !== 'sign' || this.token.text !== sign) return false
    this.advance()
    return true
  }

  private expect(sign: string) {
    if (!this.skip(sign)) throw this.unexpected()
  }

  private choice(): Evaluate {
    const condition = this.binary(0)
    if (!this.skip('?')) return condition
    const yes = this.choice()
    this.expect(':')
    const no = this.choice()
    return (scope) => (truth(condition(scope)) ? yes(scope) : no(scope))
  }

  private binary(level: number): Evaluate {
    const signs = BINARY_SIGNS[level]
    if (!signs) return this.unary()
    let left = this.binary(level + 1)
    while (this.token.kind === 'sign' && signs.includes(this.token.text)) {
      const sign = this.token.text
      this.advance()
      left = combine(sign, left, this.binary(level + 1))
    }
    return left
  }

  private unary(): Evaluate {
    if (this.skip('!')) {
      const operand = this.unary()
      return (scope) => !truth(operand(scope))
    }
    if (this.skip('-')) {
      const operand = this.unary()
      return (scope) => -number(operand(scope))
    }
    return this.member()
  }

  private member(): Evaluate {
    let value = this.primary()
    while (this.skip('.')) {
      if (this.token.kind !== 'name') throw this.unexpected()
      const name = this.token.text
      this.advance()
      value = this.token.text === '(' ? this.call(value, name) : property(value, name)
    }
    return value
  }

  private call(target: Evaluate, name: string): Evaluate {
    const method = METHODS[name]
    if (!method) throw new SyntaxError(`Unknown method "${name}" in a rule`)
    const args: Evaluate[] = []
    if (name === 'matches') args.push(this.pattern())
    else {
      this.expect('(')
      while (!this.skip(')')) {
        if (args.length > 0) this.expect(',')
        args.push(this.choice())
      }
    }
    return (scope) =>
      method(
        target(scope),
        args.map((arg) => arg(scope)),
      )
  }

  /** A pattern can only be told from a division by where it stands: `matches(/.../)`. */
  private pattern(): Evaluate {
    REGEX_LITERAL.lastIndex = this.position
    const match = REGEX_LITERAL.exec(this.source)
    if (!match?.[1]) throw new SyntaxError('matches() takes a pattern: /.../')
    const pattern = new RegExp(match[1], match[2])
    this.position = REGEX_LITERAL.lastIndex
    this.advance()
    this.expect(')')
    return () => pattern
  }

  private primary(): Evaluate {
    const { kind, text } = this.token
    if (this.skip('(')) {
      const inner = this.choice()
      this.expect(')')
      return inner
    }
    if (this.skip('[')) return this.list()
    this.advance()
    if (kind === 'text') return () => text
    if (kind === 'number') return () => Number(text)
    if (kind === 'name') return variable(text)
    throw new SyntaxError(`Unexpected "${text}" in a rule`)
  }

  private list(): Evaluate {
    const entries: string[] = []
    while (!this.skip(']')) {
      if (entries.length > 0) this.expect(',')
      if (this.token.kind !== 'text') throw this.unexpected()
      entries.push(this.token.text)
      this.advance()
    }
    return () => entries
  }
}

const unquote = (quoted: string) => quoted.slice(1, -1).replace(/\\(.)/g, '$1')

function variable(name: string): Evaluate {
  if (name.startsWith('$')) return (scope) => scope.wildcards[name] ?? null
  switch (name) {
    case 'true':
      return () => true
    case 'false':
      return () => false
    case 'null':
      return () => null
    case 'auth':
      return (scope) => scope.auth
    case 'now':
      return (scope) => scope.now
    case 'root':
      return (scope) => scope.root
    case 'data':
      return (scope) => scope.data
    case 'newData':
      return (scope) => scope.newData
    default:
      throw new SyntaxError(`Unknown name "${name}" in a rule`)
  }
}

function property(target: Evaluate, name: string): Evaluate {
  if (name === 'length') return (scope) => text(target(scope)).length
  if (name === 'uid') {
    return (scope) => {
      if (scope.auth && target(scope) === scope.auth) return scope.auth.uid
      throw new TypeFault()
    }
  }
  throw new SyntaxError(`Unknown property "${name}" in a rule`)
}

function combine(sign: string, left: Evaluate, right: Evaluate): Evaluate {
  switch (sign) {
    case '||':
      return (scope) => truth(left(scope)) || truth(right(scope))
    case '&&':
      return (scope) => truth(left(scope)) && truth(right(scope))
    case '==':
    case '===':
      return (scope) => left(scope) === right(scope)
    case '!=':
    case '!==':
      return (scope) => left(scope) !== right(scope)
    case '+':
      return (scope) => add(left(scope), right(scope))
    case '-':
      return (scope) => number(left(scope)) - number(right(scope))
    case '*':
      return (scope) => number(left(scope)) * number(right(scope))
    case '/':
      return (scope) => number(left(scope)) / number(right(scope))
    case '%':
      return (scope) => number(left(scope)) % number(right(scope))
    case '<':
      return (scope) => compare(left(scope), right(scope)) < 0
    case '>':
      return (scope) => compare(left(scope), right(scope)) > 0
    case '<=':
      return (scope) => compare(left(scope), right(scope)) <= 0
    case '>=':
      return (scope) => compare(left(scope), right(scope)) >= 0
    default:
      throw new SyntaxError(`Unknown sign "${sign}" in a rule`)
  }
}

function truth(value: Value): boolean {
  if (typeof value !== 'boolean') throw new TypeFault()
  return value
}

function number(value: Value | undefined): number {
  if (typeof value !== 'number') throw new TypeFault()
  return value
}

function text(value: Value | undefined): string {
  if (typeof value !== 'string') throw new TypeFault()
  return value
}

function add(left: Value, right: Value): Value {
  if (typeof left === 'number' && typeof right === 'number') return left + right
  if (typeof left === 'string' || typeof right === 'string') return plain(left) + plain(right)
  throw new TypeFault()
}

function plain(value: Value): string {
  if (value === null || typeof value === 'object') throw new TypeFault()
  return String(value)
}

function compare(left: Value, right: Value): number {
  if (typeof left === 'string' && typeof right === 'string') {
    return left < right ? -1 : left > right ? 1 : 0
  }
  return number(left) - number(right)
}

function snapshot(value: Value): Snapshot {
  if (value instanceof Snapshot) return value
  throw new TypeFault()
}

function names(value: Value | undefined): readonly string[] {
  if (!Array.isArray(value)) throw new TypeFault()
  return value
}

type Method = (target: Value, args: readonly Value[]) => Value

const METHODS: Readonly<Record<string, Method | undefined>> = {
  // Data
  val: (target) => snapshot(target).val(),
  exists: (target) => snapshot(target).exists(),
  parent: (target) => snapshot(target).parent(),
  child: (target, [path]) => snapshot(target).child(text(path)),
  hasChild: (target, [path]) => snapshot(target).child(text(path)).exists(),
  hasChildren: (target, [keys]) =>
    keys === undefined
      ? snapshot(target).hasChildren()
      : names(keys).every((key) => snapshot(target).child(key).exists()),
  isString: (target) => typeof snapshot(target).val() === 'string',
  isNumber: (target) => typeof snapshot(target).val() === 'number',
  isBoolean: (target) => typeof snapshot(target).val() === 'boolean',
  // Text
  contains: (target, [part]) => text(target).includes(text(part)),
  beginsWith: (target, [part]) => text(target).startsWith(text(part)),
  endsWith: (target, [part]) => text(target).endsWith(text(part)),
  replace: (target, [part, by]) => text(target).replaceAll(text(part), text(by)),
  toLowerCase: (target) => text(target).toLowerCase(),
  toUpperCase: (target) => text(target).toUpperCase(),
  matches: (target, [pattern]) => {
    if (!(pattern instanceof RegExp)) throw new TypeFault()
    return pattern.test(text(target))
  },
}
