/**
 * The game's typeface, used for all texts. Each weight is a family of its own, since canvases in Node can't select
 * weights.
 */
export const gameFont = {
  regular: { family: "Castle", file: "res/castle-regular.woff2", weight: "normal" },
  bold: { family: "Castle Bold", file: "res/castle-bold.woff2", weight: "bold" },
} as const;

/** CSS font family. The browser's own fonts provide missing characters, as in player names. */
export function familyOf(bold: boolean): string {
  return `"${(bold ? gameFont.bold : gameFont.regular).family}", sans-serif`;
}
