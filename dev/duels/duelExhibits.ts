/*
 * Offers one duel per skin, for hiders and catchers that have a skill. Showing an entry starts a
 * match with that skin, loads what its cast needs, and turns the moves of the duel into buttons.
 * The match lives until the returned function ends it.
 */
import catchers from "../../cfg/skinMonster.json";
import hiders from "../../cfg/skinRole.json";
import { UIManager } from "../../src/core/UIManager.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { fetchAhead } from "../../src/script/choice/fetchAhead.ts";
import type { Controls, Exhibit } from "../exhibits/Exhibit.ts";
import { showMatch } from "../exhibits/showMatch.ts";
import { openHud } from "../openHud.ts";
import { Duel } from "./Duel.ts";
import { DuelCamera } from "./DuelCamera.ts";

async function show(skin: number, controls: Controls): Promise<() => void> {
  // `Duel.start` steps the ticks by itself until the game has begun, so the clock is halted first.
  ticks.stop();
  stage.bgColor = "#000000";
  const duel = await Duel.start(skin, { hud: await openHud(), screens: UIManager });
  await fetchAhead.match(duel.started.game.cast);
  // A button only gives the order and skips the `before` of its move, so the duel stays as the
  // last move left it until "face again" calls `prepare`.
  for (const move of duel.moves) controls.button(move.name, move.use);
  controls.button("face again", () => duel.prepare());
  await showMatch({ match: duel.started.match, duel, duelCamera: new DuelCamera(duel) }, controls);
  return () => duel.started.end();
}

/** Skins with a skill of their own. Robots, creatures and puppets have none. */
const fighters = [
  ...Object.values(hiders).filter(({ skillID }) => skillID.length),
  ...Object.values(catchers).filter(({ skillID }) => skillID.length),
];

/** Each character with all its moves, against a target that stands still. */
export const duelExhibits: Exhibit[] = fighters.map(({ id, name }) => ({
  name: `duel/${name}`,
  show: (controls) => show(id, controls),
}));
