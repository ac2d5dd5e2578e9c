import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { cry } from "../systems/cry.ts";

/** ms for which it clings to a computer catcher whatever that does: who called it needs a start. */
const CLINGS = 3000;

/** A called robot takes one blow, and is gone; but not by the one that was meant for who has just called it. */
export function strikeRobot(robot: GameEntity, { isMainRole, stateSystem }: GameEntity): void {
  if (!isMainRole && (robot.stateSystem.isRising || matchTimer.now - stateSystem.seizedAt < CLINGS)) return;
  cry(robot);
  robot.stateSystem.toStandby();
}
