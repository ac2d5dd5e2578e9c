/**
 * Contact sheet of a match: `npx tsx scripts/photographMatch.ts "pattern=1&seed=3&opening" 0 20 0.5 film` takes a
 * picture every half second from 0 to 20 s and writes `.cache/match/film.png`. The first argument has the settings of
 * `dev/exhibits/liveMatch.ts`. Optional: the width of each picture in pixels, and a script that runs after the first
 * one, such as "match.mapMgr.curMap.openDoor()". "#duel/阿武" as address shows another exhibit, with
 * `duel.moves[0].use()` as script.
 */
import { openExhibit } from "./openExhibit.ts";
import { pasteSheet, type Shot } from "./pasteSheet.ts";

const COLUMNS = 5;

const [address = "", from = "0", to = from, every = "1", name = "match", width = "320", deed = ""] =
  process.argv.slice(2);
const size = { width: Number(width), height: Math.round((Number(width) * 750) / 1334) };
const [settings, exhibit = "match/live"] = address.split("#");
const page = await openExhibit(exhibit, `${settings}&at=${from}`, size);

const shots: Shot[] = [];
const times = Array.from(
  { length: Math.floor((Number(to) - Number(from)) / Number(every)) + 1 },
  (_, i) => Number(from) + i * Number(every),
);
for (const time of times) {
  if (time > Number(from)) await page.evaluate((seconds) => window.game!.step(seconds), Number(every));
  shots.push({ caption: `${time.toFixed(1)} s`, picture: await page.screenshot() });
  if (deed && shots.length === 1) await page.evaluate(`{ const { match, duel } = window.game; void (${deed}); }`);
}
await pasteSheet(`.cache/match/${name}.png`, COLUMNS, shots);
process.exit();
