import { errorListeners } from "./errorListeners.ts";

/** Writes an error with the place it came from; the game goes on. */
export function reportError(where: unknown, error: unknown): void {
  const place = typeof where === "string" ? where : ((where as object | null)?.constructor?.name ?? "game");
  console.error(`[${place}]`, error);
  for (const listener of errorListeners) listener(error, place);
}
