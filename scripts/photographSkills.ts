/**
 * Contact sheets of a character's skills: `npx tsx scripts/photographSkills.ts 雷戈 strike,tow 0.2 2` writes one for each
 * to `.cache/skills`, with pictures every 0.2 s for 2 s from the views of user, opponent and the side. Default: all
 * skills.
 */
import { duelViews } from "../dev/duels/duelViews.ts";
import { openExhibit } from "./openExhibit.ts";
import { pasteSheet, type Shot } from "./pasteSheet.ts";

const SIZE = { width: 427, height: 240 };
const COLUMNS = 2 * duelViews.length;

const [who = "", wanted = "", every = "0.2", length = "1.8"] = process.argv.slice(2);
const page = await openExhibit(`duel/${who}`, "", SIZE);
const moves = await page.evaluate(() => window.game!.duel!.moves.map(({ name }) => name));
const times = Array.from({ length: Math.round(Number(length) / Number(every)) }, (_, i) => (i + 1) * Number(every));

for (const [index, move] of moves.entries()) {
  if (wanted && !wanted.split(",").some((part) => move.includes(part))) continue;
  await page.evaluate(async (which) => {
    const duel = window.game!.duel!;
    await duel.setUp(duel.moves[which]);
    duel.moves[which].use();
  }, index);
  const shots: Shot[] = [];
  for (const time of times) {
    await page.evaluate((seconds) => window.game!.step(seconds), Number(every));
    for (const view of duelViews) {
      const picture = await page.evaluate((from) => window.game!.duelCamera!.picture(from), view);
      shots.push({ caption: `${time.toFixed(2)} s, ${view}`, picture });
    }
  }
  await pasteSheet(`.cache/skills/${who}-${move}.png`, COLUMNS, shots);
}
process.exit();
