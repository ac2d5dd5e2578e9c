import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { MonsterMoveAction } from "./MonsterMoveAction.ts";

/** How much faster than usual it comes: else it would only ever arrive after the hunt. */
const HASTE = 1.35;

/** Comes to help the player who hunts, to where the prey is. */
export class JoinHuntAction extends MonsterMoveAction {
  protected override goal(): Vector3 | undefined {
    return this.match.gameMgr.prey?.transform.position;
  }

  protected override style(): WalkStyle {
    const speed = this.entity.getSpeed() * HASTE;
    return { speed, aniSpeed: this.entity.getBossActAnimatorSpeed(speed, true) };
  }
}
