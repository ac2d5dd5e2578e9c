import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Glide } from "./Glide.ts";
import { leastTurn } from "./leastTurn.ts";
import { turnToBoth } from "./turnToBoth.ts";

const RADIANS = Math.PI / 180;
/** Metres up to the heads of a hunter and its prey. */
const HUNTER = 2;
const PREY = 1.5;
/** Degrees above and below the middle of the picture between which they are seen. */
const UPRIGHT = [-20, 25] as const;
/** Degrees below the middle at which the own feet are at most: who is struck, or waits beside its prey, stands clear of texts; who runs after it looks ahead. */
const LOWEST = { rests: 17, chases: 27, tends: 27 } as const;
/** Degrees by which the picture looks down at most in a chase, and beside who lies there. */
const LEVEL = { chases: 20, tends: 23 } as const;
/** Metres from the camera that somebody counts at least: beyond its lower edge nothing helps. */
const CLOSEST = 1;
/** How quickly the picture turns to them, and to a fight and away from it, as shares of a tick. */
const TURNS = 0.3;
const BEGINS = 0.12;

/** Turns the picture until it shows a hunter and its prey from head to foot, and no more. */
export class FightView {
  private readonly aside = new Glide(0, TURNS);
  private readonly down = new Glide(0, TURNS);
  private readonly weight = new Glide(0, BEGINS);

  /** From 0 to 1 while a fight takes the picture. */
  get share(): number {
    return this.weight.value;
  }

  /** Degrees to the left, and down. */
  get turn(): number {
    return this.aside.value;
  }

  get tilt(): number {
    return this.down.value;
  }

  /** Called in each tick. `yaw` and `tilt`: where the view looks, in degrees; `prey`: its feet, if somebody fights; `pace`: whether the hunter waits, runs after it, or stands beside whom it has felled. */
  step(eye: Vector3, feet: Vector3, prey: Vector3 | undefined, yaw: number, tilt: number, pace: keyof typeof LOWEST): void {
    this.weight.to(prey ? 1 : 0);
    if (!prey) return;
    const below = ({ x, y, z }: Vector3, height: number): number => Math.atan2(eye.y - y - height, Math.max(CLOSEST, Math.hypot(x - eye.x, z - eye.z))) / RADIANS - tilt;
    const both = leastTurn([below(feet, 0), below(feet, HUNTER), below(prey, 0), below(prey, PREY)], ...UPRIGHT);
    const down = Math.max(both, below(feet, 0) - LOWEST[pace]);
    this.down.to(pace === "rests" ? down : Math.min(down, Math.max(0, LEVEL[pace] - tilt)));
    this.aside.to(turnToBoth(eye, yaw, [feet, prey]));
  }

  /** The view has turned, and the picture stays. */
  viewTurned(degrees: number): void {
    this.aside.shift(-degrees);
  }
}
