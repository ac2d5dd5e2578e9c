/**
 * Paints the characters' pictures into public/ from photographs of their models: `npm run content -- portraits`. Run by
 * itself with ids as arguments, it paints only these characters. Needs a browser if a model has changed.
 */
import { readFile } from "node:fs/promises";
import { Brush } from "../kit/Brush.ts";
import { writePicture } from "../output/writePicture.ts";
import { PhotographCache } from "./PhotographCache.ts";
import { brushwork } from "./brushwork.ts";
import { emptyCard, menace, nameOnCard, onCard, portrait, prize, starPortrait } from "./cards.ts";
import { medallion, shard, ticket } from "./heads.ts";
import { type Cut, photograph } from "./photograph.ts";
import { CATCHERS, HIDERS, OTHERS, type Sitter } from "./sitters.ts";

/**
 * Paths count from the project's root, three folders up, whatever the working directory is. The
 * parsed JSON is cast to `T` without a check.
 */
const read = async <T>(file: string): Promise<T> => JSON.parse(await readFile(new URL(`../../../${file}`, import.meta.url), "utf8")) as T;
const sizes = await read<Record<string, [number, number]>>("public/res/pictures.json");
/**
 * Both lists are merged by id. For an id in both, the entry from monster.json wins.
 */
const names = {
  ...(await read<Record<string, { name: string }>>("cfg/role.json")),
  ...(await read<Record<string, { name: string }>>("cfg/monster.json")),
};
const wanted = process.argv.slice(2);
/**
 * Arguments are compared as text, so `1001` matches the sitter with the id 1001. Without arguments
 * everyone is wanted.
 */
const isWanted = ({ id }: Sitter): boolean => !wanted.length || wanted.includes(String(id));

/** Paints a picture if the game's list of pictures has it. */
async function paint(path: string, draw: (brush: Brush) => void): Promise<void> {
  // A path missing from the list is skipped before `draw` runs, so lookups inside the callbacks,
  // such as `names[id].name`, happen just for listed pictures.
  if (!sizes[path]) return;
  const brush = new Brush(...sizes[path]);
  draw(brush);
  await writePicture(path, brush.finish());
}

const album = new PhotographCache();
/** The character on the gift of the seventh day. */
const GIFT_SITTER: Sitter = { ...HIDERS.find(({ id }) => id === 1015)!, pose: ["relax", 1.1], turn: -6 };
const people = [...HIDERS, ...CATCHERS, ...OTHERS].filter(isWanted);
// First all photographs, so that the browser can be closed.
for (const sitter of people) {
  // `includes` compares object identity, which works because `people` holds the very objects of
  // the three lists. The cuts must cover all that the painting loop takes, since the album is
  // closed in between.
  const cuts: Cut[] = OTHERS.includes(sitter) ? ["face"] : ["face", "knees", "whole"];
  if (CATCHERS.includes(sitter)) cuts.push("menace");
  for (const cut of cuts) await photograph(album, sitter, cut);
}
// The gift's sitter is a copy with its own pose and turn and is not in `people`, so it needs its
// own call here and its own painting below.
if (isWanted(GIFT_SITTER)) await photograph(album, GIFT_SITTER, "prize");
await album.close();

for (const sitter of people) {
  const { id } = sitter;
  // A stroke of 1 averages squares of 2 by 2 pixels, a stroke of 2 squares of 3 by 3. The face
  // gets the finer one, as its photograph is the smallest, 256 by 256.
  const take = async (cut: Cut, stroke: number) => brushwork(await photograph(album, sitter, cut), stroke);
  const face = await take("face", 1);
  await paint(`headIconiii/r_${id}.png`, (brush) => medallion(brush, sitter, face));
  await paint(`headIconiii/trial_${id}.png`, (brush) => ticket(brush, sitter, face));
  await paint(`pieces/piece_${id}.png`, (brush) => shard(brush, sitter, face));
  // Sitters leave the loop in stages: these after the three head pictures, the hiders after the
  // cards and portraits, so that the hunters alone reach `menace`.
  if (OTHERS.includes(sitter)) continue;
  const [knees, whole] = [await take("knees", 2), await take("whole", 2)];
  await paint(`skinIconiii/card_${id}_1.png`, (brush) => onCard(brush, sitter, whole));
  await paint(`skinIconiii/card_${id}_2.png`, (brush) => nameOnCard(brush, names[id].name, "gold"));
  await paint(`skinIconiii/card_${id}_3.png`, (brush) => nameOnCard(brush, names[id].name, "moon"));
  await paint(`skinIconiii/xz_${id}.png`, (brush) => portrait(brush, sitter, knees));
  await paint(`skinIconiii/brand_${id}.png`, (brush) => starPortrait(brush, sitter, knees));
  if (!CATCHERS.includes(sitter)) continue;
  const close = await take("menace", 2);
  await paint(`headIconiii/vs_${id}.png`, (brush) => menace(brush, sitter, close));
}
if (isWanted(GIFT_SITTER)) {
  const figure = await brushwork(await photograph(album, GIFT_SITTER, "prize"), 2);
  await paint("commercializeIV/sign_in_prize.png", (brush) => prize(brush, GIFT_SITTER, figure));
}
// These cards belong to no sitter, so a run limited to certain ids leaves them alone.
if (!wanted.length) {
  await paint("skinIconiii/card_blue.png", (brush) => emptyCard(brush, "iron", "night", "#3a56c8"));
  await paint("skinIconiii/card_red.png", (brush) => emptyCard(brush, "iron", "darkRed", "#b03018"));
  await paint("skinIconiii/card_golden.png", (brush) => emptyCard(brush, "gold", "leather", "#d08a28"));
}
