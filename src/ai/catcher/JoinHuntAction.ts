import type { Vector3 } from "../../engine/space/Vector3.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { lurkBeside } from "./lurkBeside.ts";
import { MonsterMoveAction } from "./MonsterMoveAction.ts";

/** How much faster than usual it comes: else it would only ever arrive after the hunt. */
const HASTE = 1.35;

/** Comes to help the player who hunts, to where the prey is, and leaves him the door of a hide point. */
export class JoinHuntAction extends MonsterMoveAction {
  protected override goal(): Vector3 | undefined {
    const { prey, roleEntity, hidePoints } = this.match.gameMgr;
    const hidePoint = prey?.stateSystem.isHide ? hidePoints.find((point) => occupantOf(this.match.gameMgr, point) === prey) : undefined;
    return hidePoint ? lurkBeside(hidePoint, roleEntity.transform.position, this.entity.transform.position) : prey?.transform.position;
  }

  protected override style(): WalkStyle {
    const speed = this.entity.getSpeed() * HASTE;
    return { speed, aniSpeed: this.entity.getBossActAnimatorSpeed(speed, true), facing: this.match.gameMgr.prey?.transform.position };
  }
}
