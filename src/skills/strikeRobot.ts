import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { playFrom } from "../systems/playFrom.ts";

/** A called robot takes one blow, and is gone. */
export function strikeRobot(robot: GameEntity): void {
  playFrom(robot, robot.roleData.skinCfg.hitSound);
  robot.stateSystem.toStandby();
}
