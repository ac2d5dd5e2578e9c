import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";

/** Degrees by which a thumb that stays may correct its way, and by which the stick catches up with the view for each degree beyond: half to one side, and wholly. */
const CORRECTS = { half: 8, whole: 25 } as const;
const CATCH_UP = { half: 5, whole: 2.5 } as const;
/** Degrees by which a thumb or other keys jump that are a new wish: they lead where the picture shows. */
const ANEW = 20;
/** The thumb's angle that is up, and degrees beside it that still lead ahead: soon into the picture again; what is left of the rest in each tick. */
const UP = 180;
const AHEAD = 30;
const FADES = 0.92;
/** The same from which on it leads back, and so to neither side. */
const BACK = 150;
/** Degrees from up to which a thumb that stays half to one side goes on curving there, once it has led straight to something for so many ms; and degrees a tick. */
const HALF = 70;
const STRAIGHT = 1200;
const CURVES = 0.45;

const isHalf = (thumb: number | undefined): boolean => thumb !== undefined && Math.abs(shortTurn(thumb - UP)) < HALF;

/**
 * What "up" means on the player's stick: where the view looks. When that turns by itself, who runs ahead goes along with it; a thumb that
 * stays to one side still leads the same way; where it stays half to one side for long, it goes on curving there.
 */
export class SteadyStick {
  /** Degrees from the view to what "up" means. */
  private lag = 0;
  /** Where the thumb was, in degrees; undefined while it rests. */
  private thumb: number | undefined;
  /** And where it was when the view began to turn. */
  private held = UP;
  /** Nobody hunts or is hunted: one would run past the prey, or in a circle round the hunter. */
  mayCurve = true;
  /** ms when it last wished to go elsewhere. */
  pushedAt = -Infinity;

  /** Degrees to the left of the view to which it leads; undefined while it rests. */
  get way(): number | undefined {
    return this.thumb === undefined ? undefined : shortTurn(this.thumb - UP + this.lag);
  }

  /** Where the view looks, more or less. */
  get leadsAhead(): boolean {
    return this.thumb !== undefined && Math.abs(shortTurn(this.thumb - UP)) < AHEAD;
  }

  /** From 0 for a thumb that leads elsewhere to 1 for one that pushes straight up. */
  get straightness(): number {
    return this.thumb === undefined ? 0 : Math.max(0, 1 - Math.abs(shortTurn(this.thumb - UP)) / AHEAD);
  }

  /** Whether that is a new wish: players choose by what the picture shows. */
  isAnew(thumb: number | undefined): boolean {
    return thumb !== undefined && (this.thumb === undefined || Math.abs(shortTurn(thumb - this.thumb)) > ANEW);
  }

  /** The view has turned by itself. A thumb on one side never leads to the other: from straight ahead on, or back, its way turns along. */
  viewTurned(degrees: number): void {
    if (this.thumb === undefined || this.leadsAhead) return;
    const side = shortTurn(this.thumb - UP);
    const [least, most] = Math.abs(side) > BACK ? [-Infinity, Infinity] : side < 0 ? [-180, 0] : [0, 180];
    this.lag = Math.max(least - side, Math.min(most - side, this.lag - degrees));
  }

  /** Called in each tick, with the thumb's angle while it pushes. Answers the yaw of "up". */
  up(view: number, thumb: number | undefined): number {
    const isAnew = this.isAnew(thumb);
    if (isAnew) this.pushedAt = matchTimer.now;
    const strayed = thumb === undefined || isAnew ? Infinity : Math.max(0, this.strays(thumb) - this.strays(this.thumb!));
    this.lag = Math.sign(this.lag) * Math.max(0, Math.abs(this.lag) - strayed * CATCH_UP[isHalf(thumb) ? "half" : "whole"]) || 0;
    this.thumb = thumb;
    if (this.leadsAhead) this.lag *= FADES;
    else if (this.mayCurve && isHalf(thumb) && matchTimer.now - this.pushedAt > STRAIGHT) this.lag = Math.sign(this.lag) * Math.max(0, Math.abs(this.lag) - CURVES) || 0;
    if (thumb !== undefined && !this.lag) this.held = thumb;
    return view + this.lag;
  }

  /** Degrees by which it is no correction any more. */
  private strays(thumb: number): number {
    return Math.max(0, Math.abs(shortTurn(thumb - this.held)) - CORRECTS[isHalf(thumb) ? "half" : "whole"]);
  }
}
