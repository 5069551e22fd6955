import { existsSync, readFileSync } from 'node:fs'

type Environment = Readonly<Record<string, string | undefined>>

const ADDRESS = /^EXPO_PUBLIC_\w+_(URL|LINK|BASE)$/
/** The game server reads these from its environment; what stands in `.env` is for builds. */
const OF_THE_SERVER = /^\s*(?:export\s+)?(PORT|DATA_DIR)\s*=/gm

/** One line for each setting that can't be meant as it stands. */
export function settingFaults(environment: Environment, envFile: string): string[] {
  const addresses = Object.entries(environment)
    .filter(([name, value]) => ADDRESS.test(name) && value?.trim())
    .filter(([, value = '']) => !/^[a-z][\w+.-]*:\/\/[^/]/i.test(value.trim()))
    .map(([name, value]) => `${name} must begin with https:// or http://, not "${value}".`)
  const misplaced = [...envFile.matchAll(OF_THE_SERVER)].map(
    ([, name]) =>
      `${name} has no effect in .env: put it before the command, as in ${name}=… npm start.`,
  )
  return [...addresses, ...misplaced]
}

/** Ends a build whose settings can't be right, and names them. */
export function checkSettings() {
  const envFile = existsSync('.env') ? readFileSync('.env', 'utf8') : ''
  const faults = settingFaults(process.env, envFile)
  if (!faults.length) return
  console.error(`\n${faults.join('\n')}\n`)
  process.exit(1)
}
