import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../Match.ts";
import { wallHit } from "./wallHit.ts";

/** Metres; and those from which pillars and furniture count for nothing. */
const NEAR = 10;
const AT_HAND = 3;
/** Metres from which a hunter no longer watches how its puppet gets up: it has turned to others. */
const WATCHES = 3.5;

/** Whether nothing between them hides one from the other. */
function sees(me: GameEntity, other: GameEntity): boolean {
  const eyes = eyesOf(me);
  const way = eyesOf(other).sub(eyes);
  return hasFreeView(eyes, other) || (way.length() < AT_HAND && !wallHit(eyes, way, way.length()).succeeded);
}

const becomesPuppet = ({ isAbsorb, isPulledUp }: GameEntity["stateSystem"]): boolean => isAbsorb || isPulledUp;

/** Whom the player hunts, or who hunts it, near and without a wall between; `lying`: also whom it has felled, and who becomes its puppet, whatever stands between. */
export function foesInView({ roleEntity: me, hiderEntities, monsterCampEntities }: Match, lying = false): GameEntity[] {
  if (!me.inScene) return [];
  const hunts = monsterCampEntities.includes(me);
  const here = me.transform.position;
  const puppets = hunts && lying ? monsterCampEntities.filter(({ stateSystem, transform }) => stateSystem.isPulledUp && transform.position.distanceTo(here) < WATCHES) : [];
  const foes = hunts ? [...hiderEntities, ...puppets] : monsterCampEntities;
  return foes.filter(({ sp, transform, stateSystem }, i) => {
    const isThere = stateSystem.isUp ? !stateSystem.isHide : lying && !stateSystem.isOut;
    return sp?.active && isThere && transform.position.distanceTo(here) < NEAR && ((lying && becomesPuppet(stateSystem)) || sees(me, foes[i]));
  });
}
