import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { Match } from "../Match.ts";

/** How many times faster a film runs then. */
const PACE = 4;

/** Of all matches, the guided one and the first in the castle: in those nobody knows the film yet. */
const NEW = 2;

/** ms for which no touch counts: thumbs that ran when it began come down again. */
const SURPRISE = 1000;

/** Answers with the film. Nothing of it is left out, but who has seen one before lets it run fast with a touch; and anybody, if it `interrupts` play. */
export async function mayHurry<Answer>({ player, gameViewMgr: hud }: Match, film: Promise<Answer>, interrupts = false): Promise<Answer> {
  if (player.actGameTimes <= NEW && !interrupts) return film;
  let isOver = false;
  const hurry = () => ticks.hurry(PACE);
  const offer = () =>
    hud.onceCameraAreaDown(() => {
      if (!isOver) matchTimer.frameLoop(1, hurry, hurry);
    });
  if (interrupts) matchTimer.once(SURPRISE, hurry, offer);
  else offer();
  const answer = await film;
  isOver = true;
  matchTimer.clearAll(hurry);
  return answer;
}
