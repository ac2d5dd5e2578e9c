import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";
import { wallHit } from "./wallHit.ts";

/** Greatest distance to a foe, in metres. */
const FAR = 10;
/** Distance within which only walls hide a foe, in metres. */
const NEAR = 3;

/** Whether a character sees another one. Pillars and furniture don't hide fallen ones, since they are marked anyway. */
function sees(me: GameEntity, other: GameEntity): boolean {
  const eyes = eyesOf(me);
  const way = eyesOf(other).sub(eyes);
  const length = way.length();
  return length < NEAR || other.stateSystem.isFall ? !wallHit(eyes, way, length).succeeded : hasFreeView(eyes, other);
}

/**
 * The player's opponents that are near and not behind a wall, including fallen hiders and those found in a hide point.
 */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match): GameEntity[] {
  if (!me.inScene) return [];
  const here = me.transform.position;
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  return foes.filter(
    (foe) => foe.sp?.active && !foe.stateSystem.isOut && foe.transform.position.distanceTo(here) < FAR && sees(me, foe),
  );
}
