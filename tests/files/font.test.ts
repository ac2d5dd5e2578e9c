import { readFile } from "node:fs/promises";
import { expect, it } from "vitest";
import { charactersIn } from "../../content/fonts/charactersIn.ts";

it("the game's font has all characters that the game shows", async () => {
  const cut = new Set(await readFile("content/fonts/characters.txt", "utf8"));
  const missing = [...(await charactersIn("src", "cfg", "server"))].filter(
    (character) => character > " " && !cut.has(character),
  );
  expect(missing.join(""), "missing in the font; cut it anew: npm run content -- font").toBe("");
});
