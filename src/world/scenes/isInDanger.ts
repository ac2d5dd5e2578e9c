import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { foesInView } from "../camera/foesInView.ts";
import type { Match } from "../Match.ts";

/** How loud the heart of who hides beats with a hunter some 12 m away, who may have lost him for a moment. */
const NEAR = 0.45;

/** Whether a film would leave the player blind to whom he flees or hunts. */
export function isInDanger(match: Match): boolean {
  const { roleEntity: me, monsterCampEntities } = match;
  const feels = !monsterCampEntities.includes(me) && dreadOf(match) > NEAR;
  const seesFoe = foesInView(match).some(({ stateSystem }) => stateSystem.isUp && !stateSystem.isHide);
  return feels || seesFoe || hunterOf(me) !== undefined;
}
