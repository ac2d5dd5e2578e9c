import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import type { Match } from "../../world/Match.ts";
import type { PreyAround } from "./PreyAround.ts";

/** Metres that a blow reaches, and the cosine of the angle from where the hunter faces. */
const REACH = 3.2;
const AHEAD = 0.6;

/** Whether the player's catcher would meet somebody now: on its feet, or in a hide point. */
export function blowWouldLand(match: Match, prey: PreyAround): boolean {
  const hunter = match.roleEntity;
  if (!hunter.skillSystem.canPlaySkill(SkillKind.Attack)) return false;
  const { position, forward } = hunter.transform;
  // Characters walk against it.
  const isAhead = ({ transform }: GameEntity) => transform.position.sub(position).setY(0).normalize().dot(forward) < -AHEAD;
  if (prey.sees(REACH, isAhead)) return true;
  const hidePoint = hidePointAhead(hunter);
  return hidePoint !== undefined && occupantOf(match, hidePoint) !== undefined;
}
