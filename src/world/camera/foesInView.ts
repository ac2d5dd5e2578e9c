import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";
import { wallHit } from "./wallHit.ts";

/** Greatest distance to a foe, in metres. */
const FAR = 10;
/** Distance within which only walls hide a foe, in metres. */
const NEAR = 3;

/** Whether one character sees another one. Those who lie on the floor are marked anyway: pillars and furniture don't hide them. */
function sees(me: GameEntity, other: GameEntity): boolean {
  const eyes = eyesOf(me);
  const way = eyesOf(other).sub(eyes);
  const length = way.length();
  return length < NEAR || other.stateSystem.isFall ? !wallHit(eyes, way, length).succeeded : hasFreeView(eyes, other);
}

/** Whom the player hunts, or who hunts it, near and without a wall between: also those whom it has felled, and whom it finds in a hide point. */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match): GameEntity[] {
  if (!me.inScene) return [];
  const here = me.transform.position;
  const foes = monsterCampEntities.includes(me) ? hiderEntities : monsterCampEntities;
  return foes.filter(
    (foe) => foe.sp?.active && !foe.stateSystem.isOut && foe.transform.position.distanceTo(here) < FAR && sees(me, foe),
  );
}
