import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** Angle from the first view to the limits above and below, in degrees. */
const PITCH_RANGE = 10;
/** Angle by which a finger can pull the view beyond a limit, in degrees. */
const OVERSHOOT = 5;
/** Beyond a limit a finger's movement counts for the angle beyond it, divided by this. */
const RESISTANCE = 30;
/** Distance by which a finger turns the view by a degree, in pixels of the stage. */
const PIXELS_PER_DEGREE = 10;
/** Time in which the view returns to its limits, in ms. */
const RETURN_TIME = 1000;

type Range = readonly [min: number, max: number];

const clamp = (value: number, [min, max]: Range, beyond = 0): number =>
  Math.min(max + beyond, Math.max(min - beyond, value));

function pull(angle: number, step: number, range: Range): number {
  const outside = angle - clamp(angle, range);
  const eased = outside * step > 0 ? (step * Math.abs(outside)) / RESISTANCE : step;
  return clamp(angle + eased, range, OVERSHOOT);
}

/**
 * Looks round from a fixed place, as from within a hide point. The view turns only so far, and returns to its limits
 * when the finger lifts.
 */
export class LookAround {
  /** Degrees. */
  private readonly view: Vector3;
  private readonly pitches: Range;
  private readonly yaws: Range;

  /** `yawRange`: limits to both sides of the present view, in degrees. */
  constructor(
    private readonly camera: Node3D,
    yawRange: Range,
  ) {
    const { x, y } = (this.view = camera.transform.rotationEuler);
    this.pitches = [x - PITCH_RANGE, x + PITCH_RANGE];
    this.yaws = [y + yawRange[0], y + yawRange[1]];
  }

  onDown(): void {
    matchTweens.stopAll(this.view);
  }

  /** Turns the view by a finger's movement, in pixels of the stage. */
  onMove(dx: number, dy: number): void {
    this.view.x = pull(this.view.x, -dy / PIXELS_PER_DEGREE, this.pitches);
    this.view.y = pull(this.view.y, -dx / PIXELS_PER_DEGREE, this.yaws);
    this.turn();
  }

  onUp(): void {
    const { x, y } = this.view;
    const inside = { x: clamp(x, this.pitches), y: clamp(y, this.yaws) };
    matchTweens.to(this.view, inside, RETURN_TIME, { ease: Ease.cubicOut, onStep: () => this.turn() });
  }

  /** Called when something else moves the camera. */
  end(): void {
    matchTweens.stopAll(this.view);
  }

  private turn(): void {
    this.camera.transform.rotationEuler = this.view;
  }
}
