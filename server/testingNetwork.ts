import { once } from 'node:events'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'

/** Lies between a phone and the server, and can go dark: nothing arrives any more, and neither side is told. */
export class MobileNetwork {
  private readonly entrance = createServer((phone) => this.accept(phone))
  private readonly toPhones = new Set<Socket>()
  private readonly toServer = new Set<Socket>()
  private isDark = false

  constructor(private readonly serverPort: number) {}

  async open(): Promise<this> {
    this.entrance.listen(0)
    await once(this.entrance, 'listening')
    return this
  }

  get port(): number {
    return (this.entrance.address() as AddressInfo).port
  }

  goDark() {
    this.isDark = true
    for (const socket of [...this.toPhones, ...this.toServer]) {
      socket.removeAllListeners('data')
      socket.removeAllListeners('close')
      // What still comes is lost.
      socket.resume()
    }
  }

  /** The server has given up the dark phone, which still takes itself for connected. */
  giveUp() {
    for (const socket of this.toServer) socket.destroy()
    this.toServer.clear()
  }

  /** For new connections: the old ones stay dead. */
  comeBack() {
    this.isDark = false
  }

  close() {
    this.giveUp()
    for (const socket of this.toPhones) socket.destroy()
    this.entrance.close()
  }

  private accept(phone: Socket) {
    hold(phone, this.toPhones)
    if (this.isDark) return
    const server = connect(this.serverPort)
    hold(server, this.toServer)
    forward(phone, server, hideHost)
    forward(server, phone)
  }
}

function hold(socket: Socket, sockets: Set<Socket>) {
  sockets.add(socket)
  socket.on('error', () => {})
}

function forward(from: Socket, to: Socket, change = (data: Buffer) => data) {
  from.on('data', (data) => to.write(change(data)))
  from.on('close', () => to.destroy())
}

/** As many web servers do, the network hands on a name of its own, not the one that the phone used. */
function hideHost(data: Buffer): Buffer {
  const isRequest = /^(GET|POST) /.test(data.toString('latin1', 0, 5))
  if (!isRequest) return data
  return Buffer.from(data.toString('latin1').replace(/^Host: .*$/im, 'Host: 127.0.0.1:1'), 'latin1')
}
