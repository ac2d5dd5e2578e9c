/**
 * Cuts the game's font down to the characters that it shows.
 * Run `tsx content/fonts/cutFont.ts <folder>` after texts have changed; the folder holds the full
 * Noto Sans SC as NotoSansSC_500Medium.ttf and NotoSansSC_700Bold.ttf.
 */
import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import subsetFont from "subset-font";
import { charactersIn } from "./charactersIn.ts";

const root = fileURLToPath(new URL("../../", import.meta.url));
const weights = { "castle-regular.woff2": "NotoSansSC_500Medium.ttf", "castle-bold.woff2": "NotoSansSC_700Bold.ttf" };

/** Letters, digits and signs that names and numbers may hold, whatever the texts say today. */
const always = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join("") + "，。！？、：；“”‘’（）《》【】…—·～￥％×÷＋－＝／０１２３４５６７８９";

const source = process.argv[2];
if (!source) throw new Error("Say where the full font lies.");
const characters = [...new Set(always + (await charactersIn("src", "cfg", "server", "content/pictures")))].toSorted().join("");
for (const [file, full] of Object.entries(weights)) {
  const cut = await subsetFont(await readFile(join(source, full)), characters, { targetFormat: "woff2" });
  await writeFile(join(root, "public/res", file), cut);
  console.log(`${file}: ${characters.length} characters, ${Math.round(cut.length / 1024)} kB`);
}
