// Loaded into every Node that Jest starts, see jest.config.js.
if (process.argv[1]?.includes('jest-worker')) process.on('beforeExit', () => process.exit())
