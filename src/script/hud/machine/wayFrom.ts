import { fixedVector } from "../../../engine/space/fixedVector.ts";
import { Vector3 } from "../../../engine/space/Vector3.ts";
import { shortTurn } from "../../../framework/geometry/shortTurn.ts";
import type { CameraService } from "../../../framework/match/CameraService.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";
import { MachineState } from "../../../framework/match/MachineState.ts";
import { freeWay } from "../../../world/camera/freeWay.ts";
import { yawOf } from "../../../world/camera/yawOf.ts";

const UP = fixedVector(0, 1, 0);
const DEGREES = 180 / Math.PI;
/** Degrees to the left of the way at which one may look: its light stays in the picture. */
const ASIDES = [0, -8, 8, -16, 16, -24, 24, -34, 34, -44, 44];
/** Metres behind the player where the camera ends, and shares of the way there at which its picture is judged. */
const BACK = 2.8;
const PARTS = [0.15, 0.3, 0.45, 0.6, 0.75, 0.9, 1];
/** Metres from the middle of a machine to its edge, degrees from the picture's middle to its edge, and the share of it that a machine may fill. */
const MACHINE = 0.8;
const EDGE = 46;
const FILLS = 0.33;
/** Metres to the player from which on that one doesn't fill the picture, and beside the line to that one within which a machine is between. */
const ROOM = 2;
const BETWEEN = 0.9;
/** Metres to the player that walls have to leave all the way: else its head fills the picture. */
const TIGHT = 1.7;
/** Degrees aside up to which the light is plainly in the picture. */
const PLAIN = 24;
/** Degrees from which on one loses one's bearings. */
const FAR = 140;
/** Metres from the player at which light has to be seen, and degrees from the middle up to which it is. */
const LIGHT = [1, 7] as const;
const SIGHT = 36;
/** Metres from the player's own middle to its outline. */
const BODY = 0.35;
const HERE = fixedVector(0, 0, 0);
/** What it costs: each degree aside, and most beyond what is plainly seen, or to the left: then the light is under the buttons; each degree that the picture turns, since nobody likes to be spun round, least of all so far; a machine that fills it meanwhile; each metre less of room; the machine between camera and player in the end; light that isn't seen then; and each metre that a wall on the way takes from what the player needs. */
const COST = { aside: 0.3, far: 2, left: 0.3, turn: 0.5, spun: 1.5, fills: 400, room: 25, between: 100, unseen: 90, tight: 400 } as const;

/** The view after work: where one looks, and how many degrees to the left the camera goes round the player to get there. */
interface Return {
  way: Vector3;
  round: number;
}

/** Share of the picture that the machine fills, seen from there by who looks at the player in the middle. */
function shareOf(machine: Vector3, eye: Vector3): number {
  const way = machine.clone().sub(eye);
  const off = Math.abs(shortTurn(yawOf(way) - yawOf(eye) - 180));
  const half = Math.atan(MACHINE / Math.max(MACHINE, way.length())) * DEGREES;
  return Math.max(0, Math.min(EDGE, off + half) - Math.max(-EDGE, off - half)) / EDGE / 2;
}

/** Share of the light that isn't seen from there: it lies outside the picture, or is hidden by the machine or the player. All places are seen from the player. */
function unseenShare(light: readonly Vector3[], eye: Vector3, machine: Vector3): number {
  const yaw = yawOf(eye) + 180;
  const headingTo = (place: Vector3): number => shortTurn(yawOf(place.clone().sub(eye)) - yaw);
  const isBefore = (point: Vector3, middle: Vector3, metres: number): boolean => {
    const length = middle.distanceTo(eye);
    return length < point.distanceTo(eye) && Math.abs(shortTurn(headingTo(point) - headingTo(middle))) < Math.atan(metres / length) * DEGREES;
  };
  const unseen = light.filter((point) => Math.abs(headingTo(point)) > SIGHT || isBefore(point, machine, MACHINE) || isBefore(point, HERE, BODY));
  return unseen.length / (light.length || 1);
}

/** Where who has worked at a machine looks next: along the light that leads on from a full one, and on as before from another; rather a little aside, or the longer way round, than past the machine. `eye`: where the camera is. */
export function wayFrom({ sp, state }: MachineObject, player: Vector3, eye: Vector3, { ledAlong, viewWay }: Pick<CameraService, "ledAlong" | "viewWay">): Return {
  const machine = sp.transform.position.sub(player).setY(0);
  const places = state === MachineState.triggered ? ledAlong.map((place) => place.clone().sub(player).setY(0)) : [];
  const light = places.filter((place) => place.length() > LIGHT[0] && place.length() < LIGHT[1]);
  const middle = light.reduce((sum, place) => sum.addScaledVector(place, 1 / place.length()), new Vector3());
  const ahead = light.length ? middle.normalize() : viewWay;
  const from = eye.clone().sub(player).setY(0);
  const neck = player.clone().setY(eye.y);
  const costOfPicture = (arm: Vector3) => Math.max(0, shareOf(machine, arm) - FILLS) * COST.fills + Math.max(0, ROOM - freeWay(neck, arm)) * COST.room;
  const costOfRound = (round: number) => {
    const seats = PARTS.map((part) => from.clone().applyAxisAngle(UP, (round * part) / DEGREES).setLength(from.length() + (BACK - from.length()) * part));
    return Math.abs(round) * COST.turn + Math.max(0, Math.abs(round) - FAR) * COST.spun + seats.reduce((sum, arm) => sum + costOfPicture(arm), 0) / PARTS.length + Math.max(0, TIGHT - Math.min(...seats.map((arm) => freeWay(neck, arm)))) * COST.tight;
  };
  const returns = ASIDES.flatMap((aside) => {
    const way = ahead.clone().applyAxisAngle(UP, aside / DEGREES);
    const back = way.clone().negate();
    const isBetween = back.dot(machine) > 0 && back.clone().cross(machine).length() < BETWEEN;
    const size = Math.abs(aside);
    const unseen = unseenShare(light, back.clone().multiplyScalar(BACK), machine);
    const cost = size * COST.aside + Math.max(0, size - PLAIN) * COST.far + Math.max(0, aside) * COST.left + (isBetween ? COST.between : 0) + unseen * COST.unseen;
    const short = shortTurn(yawOf(back) - yawOf(from));
    return [short, short - Math.sign(short) * 360].map((round) => ({ way, round, cost: cost + costOfRound(round) }));
  });
  return returns.reduce((best, other) => (other.cost < best.cost ? other : best));
}
