/** Browsers blur what lies behind by themselves. */
export const takeSnapshot = async (_view: unknown): Promise<string | null> => null
