/** Takes the portraits of everybody in the game. `npx tsx content/pictures/people/build.ts`, then the other pictures. */
import type { Canvas } from "@napi-rs/canvas";
import { readFile } from "node:fs/promises";
import { Studio } from "../../people/portraits/Studio.ts";
import { star } from "../drawings/match.ts";
import { Brush } from "../kit/Brush.ts";
import { box, disc, OUTLINE, polygon, rivet } from "../kit/parts.ts";
import { writePicture } from "../output/writePicture.ts";
import { hang, portrait } from "./portrait.ts";

interface Person {
  id: number;
  name: string;
}

/**
 * The path is resolved from this module, so the script works from any directory. The type is
 * asserted, not checked.
 */
const read = async <T>(file: string): Promise<T> => JSON.parse(await readFile(new URL(`../../../${file}`, import.meta.url), "utf8")) as T;
const sizes = await read<Record<string, [number, number]>>("public/res/pictures.json");
const table = async (name: string): Promise<Person[]> => Object.values(await read<Record<string, Person>>(`cfg/${name}.json`));
const [hiders, catchers] = [await table("role"), await table("monster")];
/**
 * Arguments are parts of paths: `vs_` limits the output to pictures with that in their path.
 * Without arguments, nothing is filtered out.
 */
const wanted = process.argv.slice(2);
const studio = await Studio.open();

/** Draws the picture if the game asks for it. */
async function draw(path: string, paint: (brush: Brush, width: number, height: number) => Promise<void> | void): Promise<void> {
  const size = sizes[path];
  // Returning before `paint` runs also saves the portraits that are taken inside it.
  if (!size || (wanted.length && !wanted.some((part) => path.includes(part)))) return;
  const brush = new Brush(...size);
  await paint(brush, ...size);
  await writePicture(path, brush.finish());
}

/**
 * Separate from the constant of the same name in the kit, so a change there has no effect here.
 */
const DARK = "#07060b";

/** The head in a shard of a mirror. */
function shard(brush: Brush, head: Canvas): void {
  const edge = [14, 30, 58, 6, 112, 26, 120, 84, 74, 122, 22, 102];
  brush.piece("moon", polygon(...edge), { outline: [DARK, 2], shadow: 3 });
  // Shrinks the shard towards the middle of a 128-pixel square, which leaves a bright rim: 14
  // becomes 64 - 50 * 0.9 = 19.
  const inner = edge.map((place) => 64 + (place - 64) * 0.9);
  brush.piece("night", polygon(...inner));
  const { context } = brush;
  context.save();
  context.beginPath();
  // On an empty path the first `lineTo` only sets the starting point, and clipping closes the
  // outline.
  for (let i = 0; i < inner.length; i += 2) context.lineTo(inner[i], inner[i + 1]);
  context.clip();
  context.drawImage(head, 10, 12, 108, 108);
  context.fillStyle = "rgba(200, 215, 255, 0.16)";
  context.beginPath();
  // A slanted band of glare, 32 pixels wide. It is drawn over the head but within the clip, so it
  // stays on the glass.
  for (const [x, y] of [[30, 0], [62, 0], [20, 128], [-12, 128]]) context.lineTo(x, y);
  context.fill();
  context.restore();
}

/** The head on a paper ticket. */
function ticket(brush: Brush, head: Canvas): void {
  brush.piece("paper", box(8, 6, 112, 114, 6), OUTLINE);
  brush.piece("night", box(15, 13, 98, 78, 3), { outline: [DARK, 1] });
  const { context } = brush;
  context.save();
  // The head reaches down to 104, but the window ends at 91. The clip keeps it off the strip of
  // paper that carries the text.
  context.beginPath();
  context.rect(15, 13, 98, 78);
  context.clip();
  context.drawImage(head, 18, 12, 92, 92);
  context.restore();
  brush.text("体验", "redWax", { y: 104, size: 25, outline: ["#f4e6c0", 1] });
  for (const x of [8, 120]) brush.piece("darkIron", disc(x, 92, 5));
}

function name(brush: Brush, text: string, gold: boolean): void {
  const { context, width, height } = brush;
  // The shade reaches its full strength at 60% of 110 pixels, which is 64 above the lower edge, so
  // the name at 54 stands on the darkest part.
  const shade = context.createLinearGradient(0, height - 130, 0, height - 20);
  shade.addColorStop(0, "rgba(6, 4, 12, 0)");
  shade.addColorStop(0.6, "rgba(6, 4, 12, 0.82)");
  context.fillStyle = shade;
  context.fillRect(18, height - 130, width - 36, 106);
  brush.text(text, gold ? "gold" : "moon", { y: height - 54, size: 38, width: width - 62, outline: [DARK, 2], shadow: 2 });
  // `side` mirrors a thin triangle, which tapers from 12 to 76 pixels away from the middle. The
  // star then fills the gap between the two.
  for (const side of [-1, 1]) brush.piece(gold ? "gold" : "iron", polygon(width / 2 + side * 12, height - 87, width / 2 + side * 76, height - 85, width / 2 + side * 12, height - 83));
  brush.piece(gold ? "gold" : "moon", star(width / 2, height - 85, 8, 4), { outline: [DARK, 0.8] });
}

for (const { id, name: called } of [...hiders, ...catchers]) {
  const model = `r_${id}_1`;
  const catcher = String(id).startsWith("2");
  const glow = catcher ? "#ff4a2a" : "#7a8cff";
  // The portrait is taken inside the callback, so an unwanted icon costs no rendering.
  await draw(`headIconiii/r_${id}.png`, async (brush, width, height) => hang(brush, await portrait(studio, model, "face", width, height)));
  // Characters without a card in the size table get the head icon and nothing else.
  if (!sizes[`skinIconiii/card_${id}_1.png`]) continue;
  // Taken once for both the shard and the ticket, which scale it to their own windows.
  const head = await portrait(studio, model, "face", 128, 128);
  await draw(`pieces/piece_${id}.png`, (brush) => shard(brush, head));
  await draw(`headIconiii/trial_${id}.png`, (brush) => ticket(brush, head));
  await draw(`skinIconiii/card_${id}_1.png`, async (brush, width, height) => {
    brush.glow(width / 2, height * 0.4, width * 0.62, glow, 0.4, 1.5);
    hang(brush, await portrait(studio, model, "whole", width, height), { outline: ["#0a0712", 1.6], shadow: 4 });
  });
  await draw(`skinIconiii/card_${id}_2.png`, (brush) => name(brush, called, true));
  await draw(`skinIconiii/card_${id}_3.png`, (brush) => name(brush, called, false));
  // Shared by the two pictures below. `hang` expects a portrait of the picture's own size, so both
  // need to measure 300 × 436. Catchers and hiders are turned to opposite sides.
  const knees = await portrait(studio, model, "knees", 300, 436, { turn: catcher ? 20 : -14 });
  await draw(`skinIconiii/xz_${id}.png`, (brush) => hang(brush, knees, { outline: ["#0a0712", 1.6] }));
  await draw(`skinIconiii/brand_${id}.png`, (brush, width) => {
    brush.glow(width / 2, 190, 190, "#e8b04a", 0.4, 1.2);
    for (let i = 0; i < 26; i += 1) {
      // Steps of 2.4 radians, close to the golden angle, scatter the stars without visible spokes.
      // Distances run from 96 to 148 and sizes from 4 to 13: star 7 lies at 96 + 2 * 13 = 122 with
      // size 13.
      const [angle, reach] = [i * 2.4, 96 + (i % 5) * 13];
      brush.piece("paleGold", star(width / 2 + Math.cos(angle) * reach, 190 + Math.sin(angle) * reach * 1.3, 4 + (i % 4) * 3, 4), { outline: ["#3a220a", 0.7] });
    }
    // Comes last so that the figure covers the stars behind it.
    hang(brush, knees, { outline: ["#0a0712", 1.6] });
  });
  // The silhouettes in the kit are cut from these files for three of the catchers, so they must
  // exist before any picture that uses them is drawn.
  await draw(`headIconiii/vs_${id}.png`, async (brush, width, height) => hang(brush, await portrait(studio, model, "knees", width, height, { turn: 24 }), { outline: ["#0a0712", 2] }));
  console.log(called);
}

for (const [kind, ground, metal] of [["blue", "night", "iron"], ["red", "darkRed", "iron"], ["golden", "goldCloth", "gold"]] as const) {
  await draw(`skinIconiii/card_${kind}.png`, (brush, width, height) => {
    brush.piece(metal, box(6, 6, width - 12, height - 12, 14), { outline: [DARK, 2], shadow: 4 });
    brush.piece(ground, box(17, 17, width - 34, height - 34, 7), { outline: [DARK, 1.4] });
    brush.symbol(kind === "red" ? "daemon-skull" : "medieval-gate", ground, width / 2, height * 0.36, 190, { opacity: 0.65 });
    // Clear within 40 pixels of the middle and darkest towards the corners. It is laid over the
    // symbol to sink it into the ground, but before the rivets, which keep their shine.
    const shade = brush.context.createRadialGradient(width / 2, height * 0.4, 40, width / 2, height * 0.45, height * 0.62);
    shade.addColorStop(0, "rgba(0, 0, 0, 0)");
    shade.addColorStop(1, "rgba(4, 2, 8, 0.8)");
    brush.context.fillStyle = shade;
    brush.context.fillRect(17, 17, width - 34, height - 34);
    for (const x of [12, width - 12]) for (const y of [12, height - 12]) rivet(brush, x, y, 3.4, kind === "golden" ? "paleGold" : "gold");
  });
}
// Stands outside the loop because it shows one fixed character in a different clip.
await draw("commercializeIV/sign_in_prize.png", async (brush, width, height) => {
  hang(brush, await portrait(studio, "r_1015_1", "knees", width, height, { clip: "relax", time: 1.1, turn: -6 }), { outline: ["#0a0712", 2], shadow: 6 });
});
// Every portrait above uses this one studio, so it can't be closed earlier.
await studio.close();
