import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";
import { wallHit } from "./wallHit.ts";

/** Metres; and those from which pillars and furniture count for nothing. */
const NEAR = 10;
const AT_HAND = 3;

/** Whether nothing between them hides one from the other. */
function sees(me: GameEntity, other: GameEntity): boolean {
  const eyes = eyesOf(me);
  const way = eyesOf(other).sub(eyes);
  return hasFreeView(eyes, other) || (way.length() < AT_HAND && !wallHit(eyes, way, way.length()).succeeded);
}

/** Whom the player hunts, or who hunts it, near and without a wall between: also those whom it has felled, and whom it finds in a hide point. */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match): GameEntity[] {
  if (!me.inScene) return [];
  const here = me.transform.position;
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  return foes.filter((foe) => foe.sp?.active && !foe.stateSystem.isOut && foe.transform.position.distanceTo(here) < NEAR && sees(me, foe));
}
