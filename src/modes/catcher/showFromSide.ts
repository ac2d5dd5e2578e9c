import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Match } from "../../world/Match.ts";
import { ritualSeat } from "./ritualSeat.ts";

/** Moves the view to where one sees the player's hunter and its victim side by side, if there is such a place nearby. Answers whether there is. `victim`: on the floor. */
export function showFromSide({ mapMgr, roleEntity }: Match, victim: Vector3): boolean {
  const { cameraScript } = mapMgr;
  const seat = ritualSeat(roleEntity.transform.position, victim, cameraScript.viewWay);
  if (seat) void cameraScript.moveToFixedPos(seat.place, seat.lookAt);
  return seat !== undefined;
}
