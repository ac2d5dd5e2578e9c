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

/** Whom the player hunts, or who hunts it, near and without a wall between; `lying`: also whom it has felled, whatever stands before who becomes its puppet. */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match, lying = false): GameEntity[] {
  if (!me.inScene) return [];
  const here = me.transform.position;
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  return foes.filter(({ sp, transform, stateSystem }, i) => {
    const isThere = stateSystem.isUp ? !stateSystem.isHide : lying && !stateSystem.isOut;
    return sp?.active && isThere && transform.position.distanceTo(here) < NEAR && ((lying && stateSystem.isAbsorb) || sees(me, foes[i]));
  });
}
