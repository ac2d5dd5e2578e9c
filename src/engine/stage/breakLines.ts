/** Scripts that break between any two characters. */
const CJK = "\\u2E80-\\u9FFF\\uAC00-\\uD7AF\\uF900-\\uFAFF\\uFF00-\\uFFEF";
const OPENING = "（《「『【“‘(";
const CLOSING = "、。，．！？：；）》」』】”’…～,.!?:;)";
/** What stays together: blanks; a word or a single character with the signs around it. */
const PIECES = new RegExp(`\\s+|[${OPENING}]*(?:[${CJK}]|[^\\s${CJK}]+)[${CLOSING}]*`, "gu");

/** Breaks a text at its line breaks, and where a line would be wider than `room`. */
export function breakLines(text: string, room: number, widthOf: (text: string) => number): string[] {
  const lines = text.split(/\r\n|\r|\n/);
  return room === Infinity ? lines : lines.flatMap((line) => breakLine(line, room, widthOf));
}

function breakLine(text: string, room: number, widthOf: (text: string) => number): string[] {
  if (widthOf(text) <= room) return [text];
  const lines: string[] = [];
  let line = "";
  for (const piece of text.match(PIECES) ?? []) {
    if (widthOf((line + piece).trimEnd()) <= room) {
      line += piece;
      continue;
    }
    // Blanks alone are no line.
    if (line.trim()) lines.push(line.trimEnd());
    line = piece.trimStart();
    while (widthOf(line) > room && line.length > 1) {
      const fits = longestStart(line, room, widthOf);
      lines.push(line.slice(0, fits));
      line = line.slice(fits);
    }
  }
  lines.push(line);
  return lines;
}

/** At least one character, so that a narrow box still shows the text from top to bottom. */
function longestStart(text: string, room: number, widthOf: (text: string) => number): number {
  let end = 0;
  for (const character of text) {
    if (end && widthOf(text.slice(0, end + character.length)) > room) break;
    end += character.length;
  }
  return end;
}
