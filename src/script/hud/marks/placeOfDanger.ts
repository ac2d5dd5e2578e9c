import type { Camera3D } from "../../../engine/space/Camera3D.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import type { Point } from "../../../engine/stage/Point.ts";
import { besideScreen } from "../../../framework/geometry/besideScreen.ts";
import { besideControls } from "./besideControls.ts";
import type { Turn } from "./placeOfMark.ts";

/** Pixels from the sides and from the upper edge, and the lowest place of a share of the height: below are stick and buttons. */
const BORDER = 50;
const TOP = 105;
const LOWEST = 0.46;
/** Metres to the side of the camera within which somebody behind it has no side of his own. */
const SWAYS = 0.35;

/**
 * Where at the edge of the picture a mark tells from which side a hunter comes, with the way it points: degrees clockwise from
 * the right. Who is behind comes into the picture past the camera, which may stand beside the player. Never inside the picture, where it would cover something, or seem to belong to it. `isAtDial`: the player works at a machine.
 */
export function placeOfDanger(camera: Camera3D, player: Vector3, foe: Vector3, size: { width: number; height: number }, turn: Turn, isAtDial: boolean): Point & { rotation: number } {
  const { width, height } = size;
  const { x, y } = besideScreen(foe, player, camera, size);
  const [right, down] = [x - width / 2, y - height / 2];
  const { forward, position } = camera.transform;
  const aside = (forward.x * (foe.z - position.z) - forward.z * (foe.x - position.x)) / Math.hypot(forward.x, forward.z);
  if (Math.abs(aside) > SWAYS) turn.side = Math.sign(aside);
  const rotation = (Math.atan2(down, right) * 180) / Math.PI;
  const side = turn.side < 0 ? BORDER : width - BORDER;
  // The corner above the dial is free.
  if (isAtDial && right > 0) return { x: Math.min(Math.max(x, BORDER), width - BORDER), y: TOP, rotation };
  const place = { x: down > 0 ? side : Math.min(Math.max(x, BORDER), width - BORDER), y: Math.min(Math.max(y, TOP), height * LOWEST) };
  return { ...besideControls(place, size), rotation };
}
