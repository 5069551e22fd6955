// `npm run artwork` draws the pictures, `npm run artwork:sheets` puts them on contact sheets.
// Its packages are large and wanted by nobody else, so they are installed here, when first needed.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const folder = fileURLToPath(new URL('.', import.meta.url))

function run(command: string, ...args: string[]): void {
  const windows = process.platform === 'win32'
  const { status } = spawnSync(command, args, { stdio: 'inherit', cwd: folder, shell: windows })
  if (status !== 0) process.exit(status ?? 1)
}

if (!existsSync(`${folder}node_modules/sharp`)) run('npm', 'ci')
run('npx', 'tsc', '--noEmit', '-p', '.') // the project's own check leaves this folder out: its packages may be missing there

const [task, ...words] = process.argv.slice(2)
if (task === 'sheets') await import('./sheets')
else await import('./render').then(({ render }) => render(words))
