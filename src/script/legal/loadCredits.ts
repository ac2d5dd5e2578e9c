/** Loads the credits. Many licences require them in the game. */
export async function loadCredits(): Promise<string> {
  const { default: list } = await import("../../../CREDITS.md?raw");
  return list.replace(/^#.*\n+/, "").replace(/^#+ |`/gm, "").replace(/^- /gm, "· ");
}
