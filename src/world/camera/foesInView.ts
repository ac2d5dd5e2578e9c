import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";

/** Metres */
const NEAR = 10;

/** Whom the player hunts, or who hunts it, near and without a wall between; `lying`: also whom it has felled. */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match, lying = false): GameEntity[] {
  if (!me.inScene) return [];
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  const here = me.transform.position;
  return foes.filter(({ sp, transform, stateSystem }, i) => {
    const isThere = stateSystem.isUp ? !stateSystem.isHide : lying && !stateSystem.isOut;
    return sp?.active && isThere && transform.position.distanceTo(here) < NEAR && hasFreeView(eyesOf(me), foes[i]);
  });
}
