import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { Gesture } from "./Gesture.ts";
import { isSeen } from "./isSeen.ts";
import type { Steering } from "./Steering.ts";

/** Keys by where they lead, each an eighth of a turn after the last, as the stick counts: from down through right. */
const WAYS = [["KeyS"], ["KeyS", "KeyD"], ["KeyD"], ["KeyW", "KeyD"], ["KeyW"], ["KeyW", "KeyA"], ["KeyA"], ["KeyS", "KeyA"]];
/** Degrees. */
const EIGHTH = 45;
const FORWARD = 180;
/** Degrees by which keys may lead aside until others are pressed, and the way from the view until the mouse turns that. */
const LOOSE = 28;
const AHEAD = 20;
/** Pixels of the longest drag. */
const LONGEST = 400;
/** ms until the view has followed the mouse. */
const TURNING = 400;

/** Steers as on a computer: keys lead the way at once, and the mouse turns the view to where one wants to go. */
export class KeysAndMouse implements Steering {
  /** Of `WAYS`; undefined while no key is held. */
  private way: number | undefined;
  private nextTurn = 0;

  constructor(
    /** Where the mouse drags. */
    private readonly area: Node2D,
    private readonly gesture: (next: Gesture) => void,
  ) {}

  steer(degrees: number, strength: number): void {
    if (!strength || !isSeen(this.area)) return this.walk(undefined);
    const aside = shortTurn(degrees - FORWARD);
    if (Math.abs(aside) > AHEAD) this.turn(aside);
    if (this.way === undefined || Math.abs(shortTurn(degrees - this.way * EIGHTH)) > LOOSE) this.walk(Math.round(degrees / EIGHTH) & 7);
  }

  private walk(way: number | undefined): void {
    if (way === this.way) return;
    this.way = way;
    this.gesture({ kind: "keys", held: way === undefined ? [] : WAYS[way] });
  }

  private turn(degrees: number): void {
    if (matchTimer.now < this.nextTurn) return;
    this.nextTurn = matchTimer.now + TURNING;
    const { area } = this;
    const by = Math.max(-LONGEST, Math.min(LONGEST, -degrees * fingerPixels.yaw));
    this.gesture({ kind: "drag", at: area.localToStage({ x: area.width / 2, y: area.height / 3 }), by });
  }
}
