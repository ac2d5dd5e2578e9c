/** Who made what others may use; many of them ask to be named where the game is played. */
export async function loadCredits(): Promise<string> {
  const { default: list } = await import("../../../CREDITS.md?raw");
  return list.replace(/^#.*\n+/, "").replace(/^#+ |`/gm, "").replace(/^- /gm, "· ");
}
