/**
 * Map of a match of `npm run matches` with the characters' actions, without a browser:
 * `npx tsx scripts/planMatch.ts <seed> <from> <to> <interval in seconds> <player>` writes `.cache/match/plan.png`.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { createCanvas, GlobalFonts } from "@napi-rs/canvas";
import { orderMatches } from "../dev/matches/orderMatches.ts";
import { startOrder } from "../dev/matches/startOrder.ts";
import { openTablesFromDisk } from "../dev/openTablesFromDisk.ts";
import { drawPlan, planSize } from "../dev/plan/drawPlan.ts";
import type { StandInName } from "../dev/standIns/standIns.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { MatchPhase } from "../src/framework/match/MatchPhase.ts";

const FOLDER = ".cache/match";
const COLUMNS = 2;
/** Pixels per metre. */
const SCALE = 6;

GlobalFonts.registerFromPath("public/res/castle-bold.woff2", "Castle");
const [seed = 1, from = 0, to = 60, every = 5] = process.argv.slice(2, 6).map(Number);
await openTablesFromDisk();
const [order] = orderMatches(1, seed, process.argv[6] as StandInName | undefined);
const { match, standIn } = await startOrder(order);
const shots = Math.floor((to - from) / every) + 1;
const [width, height] = [planSize.width * SCALE, planSize.height * SCALE];
const sheet = createCanvas(width * COLUMNS, height * Math.ceil(shots / COLUMNS));
const pen = sheet.getContext("2d") as unknown as CanvasRenderingContext2D;

for (let tick = 0, shot = 0; shot < shots && match.curPhase !== MatchPhase.end; tick++) {
  if (tick === Math.round((from + shot * every) * 60)) {
    pen.setTransform(SCALE, 0, 0, SCALE, (shot % COLUMNS) * width, Math.floor(shot / COLUMNS) * height);
    drawPlan(pen, match);
    pen.fillStyle = "#ffffff";
    pen.fillText(`${Math.round(tick / 60)} s`, 1, 2.2);
    shot++;
  }
  standIn.play();
  await ticks.step();
}
mkdirSync(FOLDER, { recursive: true });
writeFileSync(`${FOLDER}/plan.png`, sheet.toBuffer("image/png"));
console.log(`${FOLDER}/plan.png`);
process.exit();
