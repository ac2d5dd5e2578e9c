import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** The way in which catchers, creatures and puppets go. */
export abstract class CatcherWalkAction extends WalkAction {
  protected override style(): WalkStyle {
    return { aniSpeed: this.entity.getBossActAnimatorSpeed(this.entity.getSpeed(), true) };
  }
}
