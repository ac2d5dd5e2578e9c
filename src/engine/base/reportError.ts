/** Writes an error with the place it came from; the game goes on. */
export function reportError(where: unknown, error: unknown): void {
  const name = typeof where === "string" ? where : (where as object | null)?.constructor?.name ?? "game";
  console.error(`[${name}]`, error);
}
