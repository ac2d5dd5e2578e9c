import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** Degrees from the first view to the borders above and below. */
const PITCH = 10;
/** Degrees that a view can be pulled beyond a border. */
const BEYOND = 5;
/** The larger, the harder it goes beyond. */
const RESISTANCE = 30;
/** Pixels of the stage for each degree. */
const PIXELS = 10;
/** ms in which a view springs back. */
const SPRING = 1000;

type Range = readonly [min: number, max: number];

const clamp = (value: number, [min, max]: Range, beyond = 0): number => Math.min(max + beyond, Math.max(min - beyond, value));

function pull(angle: number, step: number, range: Range): number {
  const outside = angle - clamp(angle, range);
  const eased = outside * step > 0 ? (step * Math.abs(outside)) / RESISTANCE : step;
  return clamp(angle + eased, range, BEYOND);
}

/** The eyes of somebody who stands still, as in a hide point. They turn only so far, and spring back when let go. */
export class LookAround {
  /** Degrees. */
  private readonly view: Vector3;
  private readonly pitches: Range;
  private readonly yaws: Range;

  /** `yawRange`: degrees to both sides of the present view. */
  constructor(
    private readonly camera: Node3D,
    yawRange: Range,
  ) {
    const { x, y } = (this.view = camera.transform.rotationEuler);
    this.pitches = [x - PITCH, x + PITCH];
    this.yaws = [y + yawRange[0], y + yawRange[1]];
  }

  onDown(): void {
    matchTweens.stopAll(this.view);
  }

  /** Pixels of the stage. */
  onMove(dx: number, dy: number): void {
    this.view.x = pull(this.view.x, -dy / PIXELS, this.pitches);
    this.view.y = pull(this.view.y, -dx / PIXELS, this.yaws);
    this.turn();
  }

  onUp(): void {
    const { x, y } = this.view;
    const inside = { x: clamp(x, this.pitches), y: clamp(y, this.yaws) };
    matchTweens.to(this.view, inside, SPRING, { ease: Ease.cubicOut, onStep: () => this.turn() });
  }

  /** The camera belongs to somebody else now. */
  end(): void {
    matchTweens.stopAll(this.view);
  }

  private turn(): void {
    this.camera.transform.rotationEuler = this.view;
  }
}
