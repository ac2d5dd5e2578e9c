import { BuffTraction } from "./BuffTraction.ts";

/** ms for which a called robot has strength, and what it leaves of a catcher's speed. */
const STRENGTH = 4000;
const SLOWED = -0.6;

/** A called robot clings to a catcher, who hardly gets on, until that one strikes it or its strength is spent. */
export class RobotGrip extends BuffTraction {
  override enter(): void {
    super.enter();
    this.changeSpeed(SLOWED);
  }

  override update(): void {
    super.update();
    if (this.passed < STRENGTH) return;
    this.breakOff();
    this.originEntity.stateSystem.toStandby();
  }
}
