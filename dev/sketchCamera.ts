import { parseArgs } from "node:util";
import { pasteSheet, type Shot } from "../scripts/pasteSheet.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { stage } from "../src/engine/stage/stage.ts";
import { matchTimer } from "../src/engine/time/matchTimer.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { SketchBook } from "./camera/SketchBook.ts";
import { HANDS, type PictureOrder } from "./camera/watchPicture.ts";
import { orderPictures, type Side } from "./camera/watchPictures.ts";
import { startOrder } from "./matches/startOrder.ts";
import { openTablesFromDisk } from "./openTablesFromDisk.ts";

/**
 * Quickly draws the player's picture at a moment that `watchCamera.ts` has listed, without a browser:
 * `npx tsx dev/sketchCamera.ts --side catcher --from 701 --seed 703 --hand mouse 142.5 145 0.2` writes `.cache/camera/sketch.png`.
 * The numbers are the first and last second of the match, and the time between two pictures.
 */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    side: { type: "string", default: "hider" },
    from: { type: "string", default: "1" },
    seed: { type: "string", default: "1" },
    hand: { type: "string", default: "thumb" },
  },
});
const [first, last, gap] = positionals.map(Number);
const place = Number(values.seed) - Number(values.from);

readFilesFromDisk();
await openTablesFromDisk();
stage.resize(844, 390);
const { hand, ...order } = orderPictures(
  values.side as Side,
  Number(values.from),
  place + 1,
  values.hand as PictureOrder["hand"],
)[place];
const { match, standIn } = await startOrder({ ...order, byEye: hand === "person" });
const Hand = HANDS[hand!];
const turner = Hand && new Hand(match);
const book = new SketchBook(match);
const shots: Shot[] = [];
for (let next = first; next <= last;) {
  standIn.play();
  if (match.mapMgr.cameraScript.followed) turner?.move();
  await ticks.step();
  const now = matchTimer.now / 1000;
  if (now < next) continue;
  next += gap;
  shots.push({ caption: `${values.seed} ${now.toFixed(2)}`, picture: book.draw() });
}
await pasteSheet(".cache/camera/sketch.png", 7, shots);
process.exit(0);
