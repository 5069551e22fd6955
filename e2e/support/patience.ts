/** One limit for every walk: how long a busy computer takes says nothing about the game. */
jest.setTimeout(180_000)
