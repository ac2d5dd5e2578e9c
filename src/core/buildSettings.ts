/// <reference types="vite/client" />

/** Settings of the build. Empty in tests and tools. */
export const buildSettings: Partial<Record<`VITE_${string}`, string>> = import.meta.env ?? {};
