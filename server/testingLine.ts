import { once } from 'node:events'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'

/**
 * A line between a phone and the server that can go dark as a mobile network does: nothing arrives
 * any more, and neither side is told.
 */
export class PhoneLine {
  private readonly lines = createServer((phone) => this.accept(phone))
  private readonly sockets = new Set<Socket>()
  private isDark = false

  constructor(private readonly serverPort: number) {}

  async open(): Promise<this> {
    this.lines.listen(0)
    await once(this.lines, 'listening')
    return this
  }

  get port(): number {
    return (this.lines.address() as AddressInfo).port
  }

  goDark() {
    this.isDark = true
    for (const socket of this.sockets) {
      socket.removeAllListeners('data')
      socket.removeAllListeners('close')
      // What still comes is lost.
      socket.resume()
    }
  }

  /** For new connections: the old ones stay dead. */
  comeBack() {
    this.isDark = false
  }

  close() {
    for (const socket of this.sockets) socket.destroy()
    this.lines.close()
  }

  private accept(phone: Socket) {
    this.hold(phone)
    if (this.isDark) return
    const server = connect(this.serverPort)
    this.hold(server)
    this.forward(phone, server)
    this.forward(server, phone)
  }

  private hold(socket: Socket) {
    this.sockets.add(socket)
    socket.on('error', () => {})
  }

  private forward(from: Socket, to: Socket) {
    from.on('data', (data) => to.write(data))
    from.on('close', () => to.destroy())
  }
}
