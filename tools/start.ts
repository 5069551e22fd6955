// Brings the game up on this computer: builds the browser version when its sources changed, starts
// the game server and tells where to play.
import { toString as drawQrCode } from 'qrcode'
import { runGameServer } from '../server/run.ts'
import { networkAddress } from '../server/web/networkAddress.ts'
import { buildWeb } from './lib/web-build.ts'

try {
  buildWeb()
  const { port } = await runGameServer()
  const address = await networkAddress()
  console.log(`\nThe game is on.\n\n  This computer            http://localhost:${port}`)
  if (address) {
    const url = `http://${address}:${port}`
    console.log(`  Phones on your network   ${url}\n`)
    console.log(await drawQrCode(url, { type: 'terminal', small: true }))
  } else {
    console.log("  Phones can't join: this computer is on no network. Connect it and start again.")
  }
  console.log('\nCtrl+C ends it. Rooms are kept.')
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
