/**
 * Makes all sounds and music of the sound table, with ffmpeg: `npx tsx content/sounds/makeSounds.ts`.
 * Arguments select sounds by the beginning of their keys.
 */
import { readFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import type { SoundRow } from "../../src/core/tables/soundGeneral.ts";
import { encode } from "./encode.ts";
import { families } from "./families.ts";
import { dice } from "./kit/dice.ts";
import { Sound } from "./kit/Sound.ts";
import { master } from "./master.ts";

const root = fileURLToPath(new URL("../../", import.meta.url));
const table = JSON.parse(await readFile(`${root}cfg/sound.json`, "utf8")) as Record<string, SoundRow>;
const wanted = process.argv.slice(2);
const recipes = new Map(
  families.flatMap(({ loudness, encoding, sounds }) =>
    Object.entries(sounds).map(([key, make]) => [key, { loudness, encoding, make }] as const),
  ),
);

for (const { key, value, soundPath } of Object.values(table)) {
  if (wanted.length && !wanted.some((start) => key.startsWith(start))) continue;
  const recipe = recipes.get(key);
  if (!recipe) throw new Error(`No recipe for the sound "${key}"`);
  for (const [take, file] of [value].flat().entries()) {
    dice.start(file);
    const made = await recipe.make(take);
    const channels = master(made instanceof Sound ? [made] : made.channels, recipe.loudness);
    await encode(channels, `${root}public/${soundPath}/${file}`, recipe.encoding ?? "effect");
    console.log(`${file} ${channels[0].seconds.toFixed(2)} s`);
  }
}
