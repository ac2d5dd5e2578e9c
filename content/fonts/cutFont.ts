/**
 * Makes the game's font, with only the characters that the game shows: `npm run content -- font`. It is needed after a
 * text with a new character. `characters.txt` has the list for the game's tests.
 */
import { readFile, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import subsetFont from "subset-font";
import { charactersIn } from "./charactersIn.ts";

const FILES = { "castle-regular.woff2": "500Medium", "castle-bold.woff2": "700Bold" };

/** Letters, digits and signs for names and numbers, which may be in no text. */
const BASIC_CHARACTERS = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join("") + "，。！？、：；“”‘’（）《》【】…—·～￥％×÷＋－＝／０１２３４５６７８９";

const characters = [...new Set(BASIC_CHARACTERS + (await charactersIn("src", "cfg", "server", "content/pictures")))].toSorted().join("");
for (const [file, weight] of Object.entries(FILES)) {
  const full = fileURLToPath(import.meta.resolve(`@expo-google-fonts/noto-sans-sc/${weight}/NotoSansSC_${weight}.ttf`));
  const cut = await subsetFont(await readFile(full), characters, { targetFormat: "woff2" });
  await writeFile(`public/res/${file}`, cut);
  console.log(`${file}: ${characters.length} characters, ${Math.round(cut.length / 1024)} kB`);
}
await writeFile(new URL("characters.txt", import.meta.url), `${characters.trim()}\n`);
