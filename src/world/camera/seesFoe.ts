import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { wallHit } from "./wallHit.ts";

/** Distance within which only walls hide a foe, in metres. */
const NEAR = 3;

/** Whether the player sees a foe. Pillars and furniture hide neither near foes nor fallen ones, since the camera looks through. */
export function seesFoe(player: GameEntity, foe: GameEntity): boolean {
  const eyes = eyesOf(player);
  const way = eyesOf(foe).sub(eyes);
  const length = way.length();
  return length < NEAR || foe.stateSystem.isFall ? !wallHit(eyes, way, length).succeeded : hasFreeView(eyes, foe);
}
