import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../Match.ts";
import { seesFoe } from "./seesFoe.ts";

/** Greatest distance to a foe, in metres. */
const FAR = 10;

/**
 * The player's opponents that are near and not behind a wall, including fallen hiders and those found in a hide point.
 */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match): GameEntity[] {
  if (!me.inScene) return [];
  const here = me.transform.position;
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  return foes.filter(
    (foe) =>
      foe.sp?.active && !foe.stateSystem.isOut && foe.transform.position.distanceTo(here) < FAR && seesFoe(me, foe),
  );
}
