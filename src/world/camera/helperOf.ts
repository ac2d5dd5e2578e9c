import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../Match.ts";

/** Metres from which a friend helps somebody up. */
const BESIDE = 2;

/** The friend who kneels beside the player and helps it up. */
export function helperOf({ roleEntity: me, hiderEntities }: Match): GameEntity | undefined {
  if (!me.stateSystem.isBeTreat) return undefined;
  const here = me.transform.position;
  return hiderEntities.find((friend) => friend !== me && friend.stateSystem.isUp && friend.transform.position.distanceTo(here) < BESIDE);
}
