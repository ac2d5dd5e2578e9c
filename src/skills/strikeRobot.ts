import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { cry } from "../systems/cry.ts";

/** Sends a called robot away: it stands only one blow. */
export function strikeRobot(robot: GameEntity): void {
  cry(robot);
  robot.stateSystem.toStandby();
}
