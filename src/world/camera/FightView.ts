import type { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";
import { leastTurn } from "./leastTurn.ts";
import { turnToBoth } from "./turnToBoth.ts";
import { turnToRoom } from "./turnToRoom.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Metres up to the heads of a hunter and its prey. */
const HUNTER = 2;
const PREY = 1.5;
/** Degrees above and below the middle of the picture between which they are seen. */
const UPRIGHT = [-20, 25] as const;
/** Degrees below the middle at which the own feet are at most: who is struck, or waits beside its prey, stands clear of texts; who runs after it looks ahead. */
const LOWEST = { struck: 17, rests: 17, chases: 27, tends: 27 } as const;
/** Degrees by which the picture looks down at most in a chase, and beside who lies there. */
const LEVEL = { struck: Infinity, rests: Infinity, chases: 20, tends: 30 } as const;
/** Degrees beside its middle at which the player is who has been struck, since beyond are stick and buttons; and at most whoever struck. */
const OWN = 8;
const STRIKER = 36;
/** The same of the player while whoever struck is so far beside it that the picture can't hold both. */
const KEPT = 24;
/** Metres from the camera that somebody counts at least: beyond its lower edge nothing helps. */
const CLOSEST = 1;
/** How quickly the picture turns to them, and to a fight and away from it, as shares of a tick. */
const TURNS = 0.3;
const BEGINS = 0.12;
/** Ticks from one look for walls beside who lies there to the next, and how quickly the picture turns away from them. */
const PAUSE = 8;
const OPENS = 0.15;

/** The number that is next to `value` within so much of `middle`. */
const keepNear = (value: number, middle: number, most: number): number => Math.max(middle - most, Math.min(middle + most, value));

/** Turns the picture until it shows a hunter and its prey from head to foot, and no more. */
export class FightView {
  private readonly aside = new Glide(0, TURNS);
  private readonly down = new Glide(0, TURNS);
  private readonly weight = new Glide(0, BEGINS);
  private count = 0;
  /** Degrees: where the picture shows who lies there, and most of the room. */
  private open = 0;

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

  /** Called in each tick. `yaw` and `tilt`: where the view looks, in degrees; `prey`: its feet, if somebody fights; `pace`: whether the hunter waits, runs after it, or stands beside whom it has felled; or whether the player is its prey. */
  step(eye: Vector3, feet: Vector3, prey: Vector3 | undefined, yaw: number, tilt: number, pace: keyof typeof LOWEST): void {
    this.weight.to(prey ? 1 : 0);
    if (!prey) return;
    const below = ({ x, y, z }: Vector3, height: number): number => Math.atan2(eye.y - y - height, Math.max(CLOSEST, Math.hypot(x - eye.x, z - eye.z))) / RADIANS - tilt;
    const both = leastTurn([below(feet, 0), below(feet, HUNTER), below(prey, 0), below(prey, PREY)], ...UPRIGHT);
    const down = Math.max(both, below(feet, 0) - LOWEST[pace]);
    this.down.to(Math.min(down, Math.max(0, LEVEL[pace] - tilt)));
    if (pace === "tends") {
      if (this.count++ % PAUSE === 0) this.open = yaw + turnToRoom(eye, yaw, [feet, prey]);
      this.aside.to(shortTurn(this.open - yaw), OPENS);
      return;
    }
    this.count = 0;
    const turn = turnToBoth(eye, yaw, [feet, prey]);
    const aside = (place: Vector3): number => shortTurn(yawOf(place.clone().sub(eye)) - yaw);
    this.aside.to(pace === "struck" ? keepNear(keepNear(keepNear(turn, aside(feet), OWN), aside(prey), STRIKER), aside(feet), KEPT) : turn);
  }

  /** The view has turned, and the picture stays. */
  viewTurned(degrees: number): void {
    this.aside.shift(-degrees);
  }
}
