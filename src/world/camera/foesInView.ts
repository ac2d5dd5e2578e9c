import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../Match.ts";
import { seesFoe } from "./seesFoe.ts";

/** Greatest distance to a foe, in metres. */
const FAR = 10;

/** Whom the player hunts, or who hunts it, near and without a wall between: also those whom it has felled, and whom it finds in a hide point. */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match): GameEntity[] {
  if (!me.inScene) return [];
  const here = me.transform.position;
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  return foes.filter(
    (foe) =>
      foe.sp?.active && !foe.stateSystem.isOut && foe.transform.position.distanceTo(here) < FAR && seesFoe(me, foe),
  );
}
