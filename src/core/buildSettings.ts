/// <reference types="vite/client" />

/** What was set when the game was built. Empty outside a build, as in tests. */
export const buildSettings: Partial<Record<`VITE_${string}`, string>> = import.meta.env ?? {};
