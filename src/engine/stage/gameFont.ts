/**
 * All texts are set in the typeface that comes with the game, whatever family a layout names. Its two weights are
 * families of their own, since canvases in Node can't choose between weights.
 */
export const gameFont = {
  regular: { family: "Castle", file: "res/castle-regular.woff2", weight: "normal" },
  bold: { family: "Castle Bold", file: "res/castle-bold.woff2", weight: "bold" },
} as const;

/** As CSS writes it. Characters that the game's font lacks, as names may hold, come from the device's own. */
export function familyOf(bold: boolean): string {
  return `"${(bold ? gameFont.bold : gameFont.regular).family}", sans-serif`;
}
