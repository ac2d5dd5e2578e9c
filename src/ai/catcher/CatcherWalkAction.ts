import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Base class for the walks of catchers, creatures and puppets. */
export abstract class CatcherWalkAction extends WalkAction {
  protected override style(): WalkStyle {
    return { aniSpeed: this.entity.getBossActAnimatorSpeed(this.entity.getSpeed(), true) };
  }
}
