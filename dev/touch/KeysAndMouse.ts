import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { Gesture } from "./Gesture.ts";
import { isSeen } from "./isSeen.ts";
import type { Steering } from "./Steering.ts";

/** Keys for the eight directions, counted as the stick's angle: from down through right. */
const KEY_SETS = [
  ["KeyS"],
  ["KeyS", "KeyD"],
  ["KeyD"],
  ["KeyW", "KeyD"],
  ["KeyW"],
  ["KeyW", "KeyA"],
  ["KeyA"],
  ["KeyS", "KeyA"],
];
/** Degrees between two directions. */
const KEY_ANGLE = 45;
/** Angle of the stick that leads away from the camera, in degrees. */
const STICK_FORWARD = 180;
/** Degrees between the wanted direction and the held keys from which other keys are pressed. */
const KEY_TOLERANCE = 28;
/** Degrees between the wanted direction and the camera from which the mouse turns it. */
const CAMERA_TOLERANCE = 20;
/** Longest drag in pixels. */
const LONGEST_DRAG = 400;
/** ms in which the camera follows a drag. */
const TURN_TIME = 400;

/** Steers with keys, and turns the camera with the mouse. */
export class KeysAndMouse implements Steering {
  /** Index in `KEY_SETS`; undefined while no key is held. */
  private way: number | undefined;
  private nextTurn = 0;

  constructor(
    /** Area in which the mouse turns the camera. */
    private readonly area: Node2D,
    private readonly gesture: (next: Gesture) => void,
  ) {}

  steer(degrees: number, strength: number): void {
    if (!strength || !isSeen(this.area)) return this.walk(undefined);
    const aside = shortTurn(degrees - STICK_FORWARD);
    if (Math.abs(aside) > CAMERA_TOLERANCE) this.turn(aside);
    if (this.way === undefined || Math.abs(shortTurn(degrees - this.way * KEY_ANGLE)) > KEY_TOLERANCE)
      this.walk(Math.round(degrees / KEY_ANGLE) & 7);
  }

  private walk(way: number | undefined): void {
    if (way === this.way) return;
    this.way = way;
    this.gesture({ kind: "keys", held: way === undefined ? [] : KEY_SETS[way] });
  }

  private turn(degrees: number): void {
    if (matchTimer.now < this.nextTurn) return;
    this.nextTurn = matchTimer.now + TURN_TIME;
    const { area } = this;
    const by = Math.max(-LONGEST_DRAG, Math.min(LONGEST_DRAG, -degrees * fingerPixels.yaw));
    this.gesture({ kind: "drag", at: area.localToStage({ x: area.width / 2, y: area.height / 3 }), by });
  }
}
