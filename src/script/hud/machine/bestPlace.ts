import { fixedVector } from "../../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../../framework/rays/CollisionGroups.ts";
import { shortTurn } from "../../../framework/geometry/shortTurn.ts";
import { wallHit } from "../../../world/camera/wallHit.ts";
import { yawOf } from "../../../world/camera/yawOf.ts";

const { Wall1_3 } = CollisionGroups;

/** Metres from the middle between player and crystal at best and at least, from walls, and above the floor. */
const AWAY = 3;
const LEAST = 1.7;
const OFF_WALLS = 0.4;
const ABOVE = 2;
const CHEST = 1;
const UP = fixedVector(0, 1, 0);
/** Degrees from the player's back, to either side: from there one sees hands, face and crystal. */
const WAYS = [42, 50, 58, 66, 74, 82, 90, 98, 106, 114].flatMap((degrees) => [degrees, -degrees]);
/** Degrees from the middle of the picture, to the left, at which one sees who comes: the dial covers the right. Metres up to which more of the room is better. */
const SEES = [-35, -20, 15, 30, 42];
const DEPTH = 12;
/** What each of these costs: a metre less between camera and player; the picture's turn, in radians squared, since nobody likes to be spun round; a metre less of the room behind them. */
const NEAR = 2;
const TURN = 3;
const ROOM = 1;
/** What it costs that the camera passes beyond the crystal on its way: that would fill the picture. */
const BEYOND = 6;
/** Degrees from player and crystal, who stand left of the middle, to the picture's left edge, and to the dial; and what it is worth to see the door between by which a hunter would come. */
const ASIDE = 28;
const DOOR = 8;
/** Degrees between two places of the way there at which its room is measured, and what a metre less costs: past the player's body one would see nothing of that. */
const STEP = 12;
const PASSES = 4;

const turned = (way: Vector3, degrees: number): Vector3 => way.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180);

/** Metres that one sees of the room, on the average. */
function depthOf(from: Vector3, way: Vector3): number {
  const metres = SEES.map((degrees) => {
    const { succeeded, point } = wallHit(from, turned(way, degrees), DEPTH, Wall1_3);
    return succeeded ? point.distanceTo(from) : DEPTH;
  });
  return metres.reduce((sum, depth) => sum + depth, 0) / SEES.length;
}

/** Metres that walls leave a camera on that side of the middle. */
function roomOn(middle: Vector3, way: Vector3): number {
  const { succeeded, point } = wallHit(middle, way, AWAY + OFF_WALLS);
  return succeeded ? point.distanceTo(middle) - OFF_WALLS : AWAY;
}

/** The same, at the narrowest, while it goes round from one side to another. */
function roomBetween(middle: Vector3, from: Vector3, to: Vector3): number {
  const turn = shortTurn(yawOf(to) - yawOf(from));
  const steps = Math.ceil(Math.abs(turn) / STEP);
  return Math.min(AWAY, ...Array.from({ length: steps }, (_, i) => roomOn(middle, turned(from, (turn * i) / steps))));
}

/** Whether the camera passes beyond the crystal on its way round; `back`: from there to the player. */
function passesBeyond(back: Vector3, from: Vector3, to: Vector3): boolean {
  const [turn, crystal] = [to, back.clone().negate()].map((way) => shortTurn(yawOf(way) - yawOf(from)));
  return turn * crystal > 0 && Math.abs(crystal) < Math.abs(turn);
}

/** Whether a camera there that looks that way shows a place on the floor. */
function shows(from: Vector3, way: Vector3, place: Vector3): boolean {
  const there = place.clone().setY(place.y + CHEST).sub(from);
  return Math.abs(shortTurn(yawOf(there) - yawOf(way))) < ASIDE && !wallHit(from, there, there.length(), Wall1_3).succeeded;
}

/** Beside player and crystal, where there is room, and from where one sees who comes. `view`: where one looks now; `door`: by which a hunter would come, and what it is worth to see that. */
export function bestPlace(player: Vector3, view: Vector3, crystal: Vector3, door?: Vector3, sight = DOOR): Vector3 {
  const middle = player.clone().lerp(crystal, 0.5).setY(player.y + CHEST);
  const back = player.clone().sub(crystal).setY(0).normalize();
  const places = WAYS.map((degrees) => {
    const way = turned(back, degrees);
    const room = roomOn(middle, way);
    const from = view.clone().negate();
    const passage = roomBetween(middle, from, way);
    const place = way.clone().multiplyScalar(Math.max(LEAST, room)).add(middle).setY(player.y + ABOVE);
    const isBeyond = passesBeyond(back, from, way);
    const ahead = way.negate();
    return { place, worth: room * NEAR + passage * PASSES - ahead.angleTo(view) ** 2 * TURN - (isBeyond ? BEYOND : 0) + depthOf(place, ahead) * ROOM + (door && shows(place, ahead, door) ? sight : 0) };
  });
  return places.reduce((best, other) => (other.worth > best.worth ? other : best)).place;
}
