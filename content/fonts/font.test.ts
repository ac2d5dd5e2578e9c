/*
 * Checks the finished font files against the texts, so a character without a glyph fails here and
 * not on a player's screen.
 */
import { readFile } from "node:fs/promises";
import { Blob, Face } from "harfbuzzjs";
import subsetFont from "subset-font";
import { expect, it } from "vitest";
import { gameFont } from "../../src/engine/stage/gameFont.ts";
import { charactersIn } from "./charactersIn.ts";

it("the game's font has all characters that the game shows: else cut it anew, see cutFont.ts", async () => {
  const shown = await charactersIn("src", "cfg", "server");
  for (const { file } of Object.values(gameFont)) {
    const font = await subsetFont(await readFile(`public/${file}`), shown, { targetFormat: "sfnt" });
    const drawn = new Set(new Face(new Blob(Uint8Array.from(font).buffer), 0).collectUnicodes());
    // The joined texts contain line breaks, which need no glyph; the comparison with a space drops
    // such control characters.
    const missing = [...shown].filter((character) => character >= " " && !drawn.has(character.codePointAt(0)!));
    expect(missing.join(""), file).toBe("");
  }
});
