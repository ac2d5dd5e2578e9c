import { fixedVector } from "../../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import { shortTurn } from "../../../framework/geometry/shortTurn.ts";
import type { CameraService } from "../../../framework/match/CameraService.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";
import { MachineState } from "../../../framework/match/MachineState.ts";
import { yawOf } from "../../../world/camera/yawOf.ts";

const UP = fixedVector(0, 1, 0);
const DEGREES = 180 / Math.PI;
/** Degrees from straight behind the player within which a machine would hide that one. */
const CLEAR = 42;

/** Where who has worked at a machine looks next: along the light that leads on from a full one, and on as before from another. It isn't to stand between. */
export function wayFrom({ sp, state }: MachineObject, player: Vector3, { ledTo, viewWay }: Pick<CameraService, "ledTo" | "viewWay">): Vector3 {
  const way = state === MachineState.triggered && ledTo ? ledTo.clone().sub(player).setY(0).normalize() : viewWay;
  const off = shortTurn(yawOf(way) - yawOf(player.clone().sub(sp.transform.position)));
  if (Math.abs(off) >= CLEAR) return way;
  const nearer = Math.sign(off) * CLEAR - off;
  return way.clone().applyAxisAngle(UP, nearer / DEGREES);
}
