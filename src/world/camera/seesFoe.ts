import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { wallHit } from "./wallHit.ts";

/** Distance within which only walls hide a foe, in metres: the picture opens furniture before it. */
const NEAR = 3;

/** Whether the player sees a foe from its character. Pillars and furniture don't hide those that are near or lie on the floor. */
export function seesFoe(player: GameEntity, foe: GameEntity): boolean {
  const eyes = eyesOf(player);
  const way = eyesOf(foe).sub(eyes);
  const length = way.length();
  return length < NEAR || foe.stateSystem.isFall ? !wallHit(eyes, way, length).succeeded : hasFreeView(eyes, foe);
}
