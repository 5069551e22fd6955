// Runs one of the project's programs: node tools/run.mjs <name> [arguments].
// Works on a fresh clone: it installs the packages first when they are missing or outdated.
// Plain JavaScript, since nothing is installed yet when it starts.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = dirname(dirname(fileURLToPath(import.meta.url)))
process.chdir(root)

// Some packages need `require` to load modules, which early versions of 22 can't.
if (!process.features.require_module) {
  console.error(`Node 20.19, 22.12 or newer is needed; this is ${process.versions.node}.`)
  process.exit(1)
}

installPackages()

// The tools are modules, the server and the game's rules are loaded as the bundler sees them.
;(await import('tsx/cjs/api')).register()
;(await import('tsx/esm/api')).register()
const [program, ...args] = process.argv.slice(2)
process.argv = [process.argv[0], join(root, 'tools', `${program}.ts`), ...args]
await import(`./${program}.ts`)

function installPackages() {
  const stamp = join(root, 'node_modules', '.installed')
  const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return
  console.log('Installing packages (about a minute) …')
  // `ci` would first remove what is there, under the feet of programs that still run.
  const how = existsSync('node_modules') ? 'install --no-save' : 'ci'
  // On Windows `npm` is a script, which only a shell can run.
  const npm = spawnSync(`npm ${how} --no-audit --no-fund --loglevel=error`, {
    stdio: 'inherit',
    shell: true,
  })
  if (npm.status !== 0) {
    console.error('The packages could not be installed. Is this computer online?')
    process.exit(npm.status ?? 1)
  }
  writeFileSync(stamp, wanted)
}
