/**
 * Film strips of chases, as a stand-in plays them and a thumb turns the view: `npx tsx scripts/filmChases.ts
 * [hider|catcher] [first seed=1] [number of matches=5] [skin]` writes `.cache/chases/SIDE-SEED.png`, with the smallest
 * hider or the largest catcher unless told otherwise.
 */
import { openExhibit } from "./openExhibit.ts";
import { pasteSheet, type Shot } from "./pasteSheet.ts";

const COLUMNS = 4;
const PICTURES = 24;
/** Time between two pictures, in seconds. */
const GAP = 0.25;
/** Time for which a match may go on without a chase, in seconds. */
const PATIENCE = 200;
const SKINS = { hider: "100102", catcher: "200802" } as const;
/** Says in the page whether the player is hunted, or has prey before it. */
const CHASES = {
  hider: "game.match.monsterCampEntities.some(({ hatredSystem }) => hatredSystem.target === game.match.roleEntity)",
  catcher:
    "game.match.hiderEntities.some(({ stateSystem, transform }) => stateSystem.isUp && !stateSystem.isHide && transform.position.distanceTo(game.match.roleEntity.transform.position) < 5)",
} as const;

const [side = "hider", first = "1", count = "5", skin = SKINS[side as keyof typeof SKINS]] = process.argv.slice(2);

for (let seed = Number(first); seed < Number(first) + Number(count); seed++) {
  const page = await openExhibit("match/live", `play=${side}&thumb&skin=${skin}&seed=${seed}&at=25`, {
    width: 422,
    height: 195,
  });
  const shots: Shot[] = [];
  const isChase = () => page.evaluate<boolean>(CHASES[side as keyof typeof CHASES]);
  for (let second = 0; second < PATIENCE && !(await isChase()); second++)
    await page.evaluate(() => window.game!.step(1));
  while ((shots.length || (await isChase())) && shots.length < PICTURES) {
    await page.evaluate((seconds) => window.game!.step(seconds), GAP);
    shots.push({ caption: `${side} ${seed}, ${(shots.length * GAP).toFixed(2)} s`, picture: await page.screenshot() });
  }
  if (shots.length) await pasteSheet(`.cache/chases/${side}-${seed}.png`, COLUMNS, shots);
  else console.log(`no chase with seed ${seed}`);
  await page.context().browser()!.close();
}
process.exit();
