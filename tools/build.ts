// Builds the browser version beside a game that is on: the next start finds it ready.
import { buildWeb } from './lib/web-build.ts'

buildWeb()
