import { readFile } from "node:fs/promises";

/** Wide letters, capitals, blanks and marks between the letters don't hide a word. */
const plain = (text: string) =>
  text
    .normalize("NFKC")
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, "");

/** The words of the file that occur in the text. */
export async function findBadWords(text: string, file: string): Promise<string[]> {
  const words = JSON.parse(await readFile(file, "utf8")) as string[];
  const searched = plain(text);
  return words.filter((word) => searched.includes(plain(word)));
}
