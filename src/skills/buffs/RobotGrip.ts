import { matchTimer } from "../../engine/time/matchTimer.ts";
import { BuffTraction } from "./BuffTraction.ts";

/** ms for which a called robot has strength, against the player's catcher and against others, and what it leaves of a catcher's speed. */
const STRENGTH = { player: 4000, other: 5000 };
const SLOWED = -0.6;

/** A called robot clings to a catcher, who hardly gets on, until that one strikes it or its strength is spent. */
export class RobotGrip extends BuffTraction {
  override enter(): void {
    super.enter();
    this.changeSpeed(SLOWED);
    const { stateSystem } = this.targetEntity;
    stateSystem.seizedAt = matchTimer.now;
    this.undo(() => (stateSystem.seizedAt = -Infinity));
  }

  override update(): void {
    super.update();
    if (this.passed < STRENGTH[this.targetEntity.isMainRole ? "player" : "other"]) return;
    this.breakOff();
    this.originEntity.stateSystem.toStandby();
  }
}
