import { errorListeners } from "./errorListeners.ts";

/** Logs an error with the place it came from and calls the `errorListeners`. */
export function reportError(where: unknown, error: unknown): void {
  const place = typeof where === "string" ? where : ((where as object | null)?.constructor?.name ?? "game");
  console.error(`[${place}]`, error);
  for (const listener of errorListeners) listener(error, place);
}
