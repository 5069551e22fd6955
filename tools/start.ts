// Brings the game up on this computer: builds the browser version when its sources changed, starts
// the game server and tells where to play.
import qrcode from 'qrcode-terminal'
import { runGameServer } from '../server/main.ts'
import { networkAddress } from './lib/network.ts'
import { buildWeb } from './lib/web-build.ts'

const webDir = buildWeb()
const { port } = await runGameServer({ webDir })

const address = networkAddress()
console.log(`\nThe game is on.\n\n  This computer:    http://localhost:${port}`)
if (address) {
  const url = `http://${address}:${port}`
  console.log(`  Phones (same network): ${url}\n`)
  qrcode.generate(url, { small: true })
}
console.log('Press Ctrl+C to stop.')
