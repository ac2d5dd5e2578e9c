import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { cry } from "../systems/cry.ts";

/** A called robot takes one blow, and is gone. */
export function strikeRobot(robot: GameEntity): void {
  cry(robot);
  robot.stateSystem.toStandby();
}
