import type { Camera3D } from "../../../engine/space/Camera3D.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import { Vector4 } from "../../../engine/space/Vector4.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Point } from "../../../engine/stage/Point.ts";
import { stage } from "../../../engine/stage/stage.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { besideScreen } from "../../../framework/geometry/besideScreen.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";
import { besideControls, NEWS } from "./besideControls.ts";
import type { Turn } from "./placeOfMark.ts";

/** Pixels from the sides and from the upper edge, and the lowest place of a share of the height: below are stick and buttons. */
const BORDER = 60;
const TOP = 105;
const LOWEST = 0.46;
/** What the hunter's own head takes with its name, in the upper right corner. */
const HEAD = { width: 250, bottom: 175 };
/** Who is behind is marked at the lower edge, so many pixels beside whom one plays, between a hider's stick and buttons. */
const BEHIND = { aside: 260, least: 170, left: 375, right: 420, bottom: 160 } as const;
/** Metres to the side of the camera within which somebody behind it has no side of his own. */
const SWAYS = 0.35;

const projected = new Vector4();

/** Metres to the right of the camera: who is behind comes into the picture past it, and it may stand beside the player. */
function asideOf({ transform: { forward, position } }: Camera3D, { x, z }: Vector3): number {
  return (forward.x * (z - position.z) - forward.z * (x - position.x)) / Math.hypot(forward.x, forward.z);
}

/**
 * Where at the edge of the picture a mark inside `view` tells from which side a hunter comes, with the way it points: degrees clockwise from
 * the right. Never inside the picture, where it would cover something, or seem to belong to it.
 */
export function placeOfDanger(view: Node2D, { match, transform, stateSystem }: GameEntity, foe: Vector3, turn: Turn): Point & { rotation: number } {
  const { width, height } = view.parent ?? stage;
  const { camera } = match.mapMgr;
  const { x, y } = besideScreen(foe, transform.position, camera, { width, height });
  const [right, down] = [x - width / 2, y - height / 2];
  const aside = asideOf(camera, foe);
  if (Math.abs(aside) > SWAYS) turn.side = Math.sign(aside);
  const rotation = (Math.atan2(down, right) * 180) / Math.PI;
  const isAtDial = stateSystem.isControlMachine;
  if (!isAtDial && down > Math.abs(right)) {
    GeometryUtils.worldToScreen(transform.position, camera, projected);
    const body = view.stageToLocal(projected).x;
    const below = Math.min(Math.max(body + turn.side * BEHIND.aside, BEHIND.left), width - BEHIND.right);
    if (Math.abs(below - body) > BEHIND.least) return { x: below, y: height - BEHIND.bottom, rotation };
  }
  const across = Math.min(Math.max(x, BORDER), width - BORDER);
  // Above the dial there is room.
  if (isAtDial && right > 0) return { x: Math.min(across, width - HEAD.width), y: TOP, rotation };
  const side = turn.side < 0 ? BORDER : width - BORDER;
  const top = across > width - HEAD.width ? HEAD.bottom : TOP;
  const place = { x: down > 0 ? side : across, y: Math.min(Math.max(y, top), height * LOWEST) };
  // Below the messages it would stand in the picture.
  if (across < NEWS.width && place.y < NEWS.bottom) {
    return across < NEWS.width / 2 ? { x: BORDER, y: NEWS.bottom, rotation } : { x: NEWS.width, y: place.y, rotation };
  }
  return { ...besideControls(place, { width, height }), rotation };
}
