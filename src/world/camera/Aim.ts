import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { SteadyStick } from "./SteadyStick.ts";

/** Whom the view shows, and what that one does. */
export interface Runner {
  feet: Vector3;
  /** Metres a tick; none while a blow throws that one. */
  speed: Vector3;
  /** Its legs move, if only on the spot: nothing else holds it, like a skill that it uses. */
  strides: boolean;
  /** Degrees: where the view looks. */
  yaw: number;
  stick: SteadyStick;
  /** Degrees: where the thumb leads; undefined while it rests. A wall may lead that one aside. */
  wish: number | undefined;
  /** A hider, felled. */
  lies: boolean;
  /** The next place on a hunter's way to its prey, and whether that one has just slipped past. */
  prey: Vector3 | undefined;
  slips: boolean;
  /** A hunter has somebody before it. */
  fights: boolean;
  /** The open gate. */
  wayOut: Vector3 | undefined;
}

/** A reason for the view to turn by itself. */
export interface Aim {
  /** Degrees by which "forward" bends there at most; none for what one isn't to run into. */
  readonly bends: number;
  /** Degrees beside it up to which a thumb to one side, or back, means it, and leads there, too. */
  readonly pulls?: number;
  /** Degrees by which that bends its way at most: whom one hunts may be anywhere. */
  readonly pullsBy?: number;
  /** Degrees to the left of the heading to which "forward" bends, if it isn't that: one looks round a corner before one gets there. */
  readonly before?: number;
  /** Called in each tick. Answers the heading to which the view should turn, in degrees; undefined without a reason. */
  look(runner: Runner): number | undefined;
  /** A finger has turned the view. */
  forget?(): void;
}

/** Metres a tick from which somebody runs. */
export const RUNS = 0.03;
