const FALLBACK = "sans-serif";
let family = FALLBACK;

/** All texts are set in one family, whatever the layouts name: it is the one that comes with the game. */
export const fonts = {
  get family(): string {
    return family;
  },
  /** Its file must have been registered with the page, or with the canvas in Node. */
  set family(name: string) {
    family = name === FALLBACK ? name : `"${name}", ${FALLBACK}`;
  },
};

/** A font as CSS writes it. */
export function cssFont(_name: string, size: number, bold: boolean, italic: boolean): string {
  return `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px ${family}`;
}
