import { isMap, type Path, type Stored } from '../json'

export type ReadTree = (path: Path) => Stored

/** A place in the database as rules see it: `data`, `newData`, `root` and what is reached from them. */
export class Snapshot {
  constructor(
    private readonly read: ReadTree,
    private readonly path: Path,
  ) {}

  val(): Stored {
    return this.read(this.path)
  }

  exists(): boolean {
    return this.read(this.path) !== null
  }

  hasChildren(): boolean {
    return isMap(this.read(this.path))
  }

  child(path: string): Snapshot {
    return new Snapshot(this.read, [...this.path, ...path.split('/').filter((key) => key !== '')])
  }

  parent(): Snapshot | null {
    return this.path.length > 0 ? new Snapshot(this.read, this.path.slice(0, -1)) : null
  }
}
