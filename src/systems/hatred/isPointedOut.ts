import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { countCaught } from "../countCaught.ts";
import { comesToHelp } from "./comesToHelp.ts";

/** Metres within which the player's catcher is shown whom it hears once it has caught somebody: he knows the sounds by then. */
const AT_HAND = 7;

export function isShownTo(catcher: GameEntity, { transform }: GameEntity): boolean {
  return !countCaught(catcher) || isInReach(transform.position, catcher.transform.position, AT_HAND);
}

/** Whether an arrow shows somebody near to the player's catcher: its prey, while no light leads there; and who comes for whom it has felled. */
export function isPointedOut(catcher: GameEntity, target: GameEntity): boolean {
  if (comesToHelp(catcher, target)) return true;
  const { mapMgr, gameMgr: { prey = target } } = catcher.match;
  return target === prey && !mapMgr.cameraScript.ledTo && isShownTo(catcher, target);
}
