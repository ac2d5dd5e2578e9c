import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import type { Rocker } from "../../src/script/component/Rocker.ts";
import type { Gesture } from "./Gesture.ts";
import { isSeen } from "./isSeen.ts";
import type { Steering } from "./Steering.ts";

/** A thumb isn't moved for less, in degrees. */
const LEAST = 10;
/** Share of the stick's radius to which it is pushed. */
const FAR = 0.9;

/** Steers by a thumb on the stick. */
export class ThumbOnStick implements Steering {
  /** Degrees to which the thumb pushes; undefined while it is up. */
  private pushed: number | undefined;

  constructor(
    private readonly stick: Rocker,
    private readonly gesture: (next: Gesture) => void,
  ) {}

  steer(degrees: number, strength: number): void {
    const { stick, pushed } = this;
    // The stick was taken away under the thumb: only a new touch takes it again.
    const isLost = pushed !== undefined && stick.per === 0;
    if (pushed !== undefined && (!strength || isLost)) this.lift();
    if (!strength || !isSeen(stick)) return;
    if (this.pushed !== undefined && Math.abs(shortTurn(degrees - this.pushed)) < LEAST) return;
    const way = (degrees * Math.PI) / 180;
    const [x, y] = [Math.sin(way), Math.cos(way)].map((share) => stick.radius * (1 + FAR * share));
    this.pushed = degrees;
    this.gesture({ kind: "push", at: stick.localToStage({ x, y }) });
  }

  private lift(): void {
    this.pushed = undefined;
    this.gesture({ kind: "lift" });
  }
}
