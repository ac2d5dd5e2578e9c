import type { Vector3 } from "../../engine/space/Vector3.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** How much faster than usual it comes: else it would only ever arrive after the hunt. */
const HASTE = 1.35;

/** Comes to help the player who hunts, to where the prey is. */
export class JoinHuntAction extends CatcherWalkAction {
  protected override readonly renewal = 40;

  protected override goal(): Vector3 | undefined {
    return this.match.gameMgr.prey?.transform.position;
  }

  protected override arrive(): BTStatus {
    this.checkPath();
    return BTStatus.Running;
  }

  protected override style(): WalkStyle {
    const speed = this.entity.getSpeed() * HASTE;
    return { speed, aniSpeed: this.entity.getBossActAnimatorSpeed(speed, true) };
  }
}
