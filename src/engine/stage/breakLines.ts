/** Chinese, Japanese and Korean characters, between which lines may break. */
const CJK = "\\u2E80-\\u9FFF\\uAC00-\\uD7AF\\uF900-\\uFAFF\\uFF00-\\uFFEF";
const OPENING = "（《「『【“‘(";
const CLOSING = "、。，．！？：；）》」』】”’…～,.!?:;)";
/** Unbreakable pieces: spaces, or a word or CJK character with adjacent punctuation. */
const PIECES = new RegExp(`\\s+|[${OPENING}]*(?:[${CJK}]|[^\\s${CJK}]+)[${CLOSING}]*`, "gu");

/** Breaks a text at line breaks, and where a line would be wider than `maxWidth`. */
export function breakLines(text: string, maxWidth: number, widthOf: (text: string) => number): string[] {
  const lines = text.split(/\r\n|\r|\n/);
  return maxWidth === Infinity ? lines : lines.flatMap((line) => breakLine(line, maxWidth, widthOf));
}

function breakLine(text: string, maxWidth: number, widthOf: (text: string) => number): string[] {
  if (widthOf(text) <= maxWidth) return [text];
  const lines: string[] = [];
  let line = "";
  for (const piece of text.match(PIECES) ?? []) {
    if (widthOf((line + piece).trimEnd()) <= maxWidth) {
      line += piece;
      continue;
    }
    // Skips lines of spaces.
    if (line.trim()) lines.push(line.trimEnd());
    line = piece.trimStart();
    while (widthOf(line) > maxWidth && line.length > 1) {
      const fits = fittingLength(line, maxWidth, widthOf);
      lines.push(line.slice(0, fits));
      line = line.slice(fits);
    }
  }
  lines.push(line);
  return lines;
}

/** Length of the longest start that fits; at least one character. */
function fittingLength(text: string, maxWidth: number, widthOf: (text: string) => number): number {
  let end = 0;
  for (const character of text) {
    if (end && widthOf(text.slice(0, end + character.length)) > maxWidth) break;
    end += character.length;
  }
  return end;
}
