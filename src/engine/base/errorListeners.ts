/** Called with each error that the game survived, and the place it came from. */
export const errorListeners = new Set<(error: unknown, place: string) => void>();
