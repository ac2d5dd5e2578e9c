/** Called with each reported error and the place it came from. */
export const errorListeners = new Set<(error: unknown, place: string) => void>();
