import { runGameServer } from './run'

runGameServer().then(
  ({ port }) => console.log(`The game server listens on http://localhost:${port}`),
  (error: Error) => {
    console.error(error.message)
    process.exit(1)
  },
)
