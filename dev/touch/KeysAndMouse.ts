import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import type { Gesture } from "./Gesture.ts";
import { isSeen } from "./isSeen.ts";
import type { Steering } from "./Steering.ts";

/** Heading of the key for forward, as the stick has it. */
const FORWARD = 180;
/** Degrees: what one doesn't correct, and what one corrects before one walks on. */
const STRAIGHT = 4;
const ASIDE = 40;
/** Pixels of the stage that turn the view by a degree, and the longest drag. */
const PIXELS = 4;
const LONGEST = 400;
/** ms until the view has followed the mouse. */
const TURNING = 400;

/** Steers as on a computer: the key for forward is held, and the mouse turns the view to where one wants to go. */
export class KeysAndMouse implements Steering {
  private isWalking = false;
  private nextTurn = 0;

  constructor(
    /** Where the mouse drags. */
    private readonly area: Node2D,
    private readonly gesture: (next: Gesture) => void,
  ) {}

  steer(degrees: number, strength: number): void {
    if (!strength || !isSeen(this.area)) return this.walk(false);
    const aside = shortTurn(degrees - FORWARD);
    if (Math.abs(aside) > STRAIGHT) this.turn(aside);
    this.walk(Math.abs(aside) < ASIDE);
  }

  private walk(on: boolean): void {
    if (on === this.isWalking) return;
    this.isWalking = on;
    this.gesture({ kind: "keys", held: on ? ["KeyW"] : [] });
  }

  private turn(degrees: number): void {
    if (matchTimer.now < this.nextTurn) return;
    this.nextTurn = matchTimer.now + TURNING;
    const { area } = this;
    const by = Math.max(-LONGEST, Math.min(LONGEST, -degrees * PIXELS));
    this.gesture({ kind: "drag", at: area.localToStage({ x: area.width / 2, y: area.height / 3 }), by });
  }
}
