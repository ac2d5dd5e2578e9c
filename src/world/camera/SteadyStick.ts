import { shortTurn } from "../../framework/geometry/shortTurn.ts";

/** Degrees by which the stick catches up with the view for each degree that the thumb moves. */
const CATCH_UP = 1.5;
/** Degrees by which a thumb or other keys jump that are a new wish: they lead where the picture shows. */
const ANEW = 20;
/** Degrees beside up within which the thumb soon leads into the picture again, and what is left of the rest in each tick. */
const INTO = 50;
const FADES = 0.92;
/** The thumb's angle that is up, and degrees beside it that still lead ahead. */
const UP = 180;
const AHEAD = 30;

/**
 * What "up" means on the player's stick: where the view looks. When that turns by itself, who runs ahead goes along with it; a thumb that
 * stays to one side still leads the same way.
 */
export class SteadyStick {
  /** Degrees from the view to what "up" means. */
  private lag = 0;
  /** Where the thumb was, in degrees; undefined while it rests. */
  private thumb: number | undefined;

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

  /** The view has turned by itself. */
  viewTurned(degrees: number): void {
    if (this.thumb !== undefined && !this.leadsAhead) this.lag -= degrees;
  }

  /** Called in each tick, with the thumb's angle while it pushes. Answers the yaw of "up". */
  up(view: number, thumb: number | undefined): number {
    const moved = thumb === undefined || this.isAnew(thumb) ? Infinity : Math.abs(shortTurn(thumb - this.thumb!));
    this.thumb = thumb;
    this.lag = Math.sign(this.lag) * Math.max(0, Math.abs(this.lag) - moved * CATCH_UP);
    if (thumb !== undefined && Math.abs(shortTurn(thumb - UP)) < INTO) this.lag *= FADES;
    return view + this.lag;
  }
}
