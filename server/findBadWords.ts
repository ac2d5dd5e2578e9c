import { readFile } from "node:fs/promises";

/** Removes differences of width and case, spaces and punctuation. */
const normalize = (text: string) =>
  text
    .normalize("NFKC")
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, "");

/** Words of the file that occur in the text. */
export async function findBadWords(text: string, file: string): Promise<string[]> {
  const words = JSON.parse(await readFile(file, "utf8")) as string[];
  const searched = normalize(text);
  return words.filter((word) => searched.includes(normalize(word)));
}
