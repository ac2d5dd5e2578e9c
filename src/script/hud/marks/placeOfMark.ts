import type { Camera3D } from "../../../engine/space/Camera3D.ts";
import { Vector4 } from "../../../engine/space/Vector4.ts";
import { Vector3 } from "../../../engine/space/Vector3.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Point } from "../../../engine/stage/Point.ts";
import { stage } from "../../../engine/stage/stage.ts";
import { besideScreen } from "../../../framework/geometry/besideScreen.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";
import { besideControls } from "./besideControls.ts";

export interface PlaceOfMark extends Point {
  inFront: boolean;
  /** Where it points to lies within the picture, or whom it stands above, be it behind a wall. */
  isInPicture: boolean;
}

/** To which side one turns to somebody behind: -1 or 1. It stays the same while both ways are as long. */
export interface Turn {
  side: number;
}

/** Pixels that a mark keeps from the edges: above stand heads and names, below is what one reads. */
const BORDER = 50;
const TOP = 120;
const BOTTOM = 175;
/** And, when it points behind, from whom one plays: at least, and by how tall that one is to the chest, for arms and skirts. */
const ASIDE = 140;
const WIDE = 0.6;
/** Share of the width within which both ways to turn are as long, and pixels within which a mark keeps its side of whom one plays. */
const BEHIND = 0.15;
const SWAYS = 80;

/** Metres before the camera within which somebody passes through the picture in no time, and counts as behind. */
const LENS = 1.2;
/** Metres from somebody's feet to the chest, and from there to a mark above; and from a hunter's feet to the tip of its hat. */
const BODY = 1.4;
const HAT = 2.4;
/** Half of a hunter's width, as a share of its height, and half a mark in pixels. */
const SHOULDERS = 0.2;
const MARK = 45;

const projected = new Vector4();
const raised = new Vector3();

/**
 * Where a mark inside `view` points at something in the world: on it, or at the edge on its side when it lies behind
 * the player; beside what is pressed there. `view` has the size of what holds it. `turn`: of who wants to go there, and
 * not away from it: then the mark stands where the player turns.
 */
export function placeOfMark(view: Node2D, camera: Camera3D, observer: Vector3, target: Vector3, turn: Turn = { side: 1 }, goesThere = false): PlaceOfMark {
  const { width, height } = view.parent ?? stage;
  const see = (place: Vector3, up = 0): Point | undefined => {
    GeometryUtils.worldToScreen(raised.copy(place).setY(place.y + up), camera, projected);
    return projected.w > LENS ? view.stageToLocal(projected) : undefined;
  };
  const isInside = (point?: Point) => point !== undefined && point.x > 0 && point.x < width && point.y > 0 && point.y < height;
  const within = (value: number, most: number, least = BORDER) => Math.min(Math.max(value, least), most);
  const seen = see(target);
  const isInPicture = isInside(seen) || isInside(see(target, -BODY));
  const { x: body, y: feet } = see(observer) ?? { x: width / 2, y: height };
  const hat = see(observer, HAT)?.y ?? height;
  const aside = goesThere ? MARK + SHOULDERS * (feet - hat) : Math.max(ASIDE, BORDER + WIDE * (feet - (see(observer, BODY)?.y ?? feet)));
  const at = ({ x, y }: Point, inFront: boolean) => {
    const isOnBody = Math.abs(x - body) < aside && y > (goesThere ? hat - MARK : height / 2);
    if (Math.abs(x - body) > SWAYS) turn.side = Math.sign(x - body);
    const place = { x: within(isOnBody ? body + turn.side * aside : x, width - BORDER), y: within(y, height - BOTTOM, TOP) };
    return { ...besideControls(place, { width, height }), inFront, isInPicture };
  };

  const isAhead = target.clone().sub(observer).setY(0).dot(camera.transform.forward) > 0;
  // Who stands between camera and player would be marked on the player's back; for a hunter it stays beside that.
  if (seen && (isAhead || (isInPicture && (goesThere || Math.abs(seen.x - body) > aside)))) return at(seen, true);
  const { x, y } = besideScreen(target, observer, camera, { width, height });
  if (!goesThere) return at({ x, y }, false);
  if (Math.abs(x / width - 0.5) > BEHIND) turn.side = Math.sign(x - width / 2);
  return at({ x: turn.side < 0 ? 0 : width, y }, false);
}
