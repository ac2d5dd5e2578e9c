import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import type { Rocker } from "../../src/script/component/Rocker.ts";
import type { Gesture } from "./Gesture.ts";
import { isSeen } from "./isSeen.ts";
import type { Steering } from "./Steering.ts";

/** Smallest change of direction for which the thumb moves, in degrees. */
const ANGLE_TOLERANCE = 10;
/** Deflection of the stick as a share of its radius. */
const DEFLECTION = 0.9;

/** Steers with a thumb on the stick. */
export class ThumbOnStick implements Steering {
  /** Present angle of the stick in degrees; undefined while the thumb is up. */
  private pushed: number | undefined;

  constructor(
    private readonly stick: Rocker,
    private readonly gesture: (next: Gesture) => void,
  ) {}

  steer(degrees: number, strength: number): void {
    const { stick, pushed } = this;
    // The game has reset the stick, which reacts only to a new touch then.
    const isLost = pushed !== undefined && stick.per === 0;
    if (pushed !== undefined && (!strength || isLost)) this.lift();
    if (!strength || !isSeen(stick)) return;
    if (this.pushed !== undefined && Math.abs(shortTurn(degrees - this.pushed)) < ANGLE_TOLERANCE) return;
    const way = (degrees * Math.PI) / 180;
    const [x, y] = [Math.sin(way), Math.cos(way)].map((share) => stick.radius * (1 + DEFLECTION * share));
    this.pushed = degrees;
    this.gesture({ kind: "push", at: stick.localToStage({ x, y }) });
  }

  private lift(): void {
    this.pushed = undefined;
    this.gesture({ kind: "lift" });
  }
}
