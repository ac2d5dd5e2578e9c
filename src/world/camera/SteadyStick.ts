import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";

/** The thumb's angle that is up, and degrees beside it within which it pushes ahead, and goes along with the view; what is left in each tick of how far that had turned before. */
const UP = 180;
const AHEAD = 20;
const FADES = 0.92;
/** The same from which on it pushes back, and to neither side. */
const BACK = 150;
/** ms up to which a push to one side is only a step. */
const STEP = 400;
/** Degrees by which a thumb moves that chooses another way: up to there it only corrects. */
const ANEW = 12;
/** Degrees by which the picture turns at most under a thumb to one side, and straight back, until its way turns along. */
const STAYS = { aside: 50, back: 180 } as const;
/** ms for which a thumb to one side leads straight to what it was pushed at; then it goes on turning there, by that share a tick of how far the view has turned before it. The farther back, the less, over so many degrees: nobody is to run in a circle round a hunter. */
const STRAIGHT = 350;
const TURNS = 0.012;
const LESS = 60;

/**
 * What "up" means on the player's stick: where the picture looks when the thumb chooses a way. When that turns by itself, whoever runs ahead goes
 * along with it. A thumb that stays to one side first leads the same way, and then softly on to that side; one that leads back goes on straight.
 */
export class SteadyStick {
  /** Degrees from the view to what "up" means. */
  private lag = 0;
  /** The thumb, in degrees; undefined while it rests. */
  private thumb: number | undefined;
  /** And where it was when it chose its way. */
  private chosen = UP;
  /** ms when it last did. */
  pushedAt = -Infinity;
  /** ms since when it has pushed to the same side, or ahead, or back. */
  private sidedAt = -Infinity;

  /** Degrees to the left of up to which the thumb leans. */
  get aside(): number {
    return this.thumb === undefined ? 0 : shortTurn(this.thumb - UP);
  }

  /** Degrees to the left of the view to which it leads; undefined while it rests. */
  get way(): number | undefined {
    return this.thumb === undefined ? undefined : shortTurn(this.aside + this.lag);
  }

  /** To which side it pushes: 1 to the left, -1 to the right, 0 ahead or back. */
  get side(): number {
    const size = Math.abs(this.aside);
    return size > AHEAD && size < BACK ? Math.sign(this.aside) : 0;
  }

  /** A short push to one side, which is no reason to look there. */
  get isStep(): boolean {
    return this.side !== 0 && matchTimer.now - this.sidedAt < STEP;
  }

  /** Where the view looks, more or less. */
  get leadsAhead(): boolean {
    return this.thumb !== undefined && Math.abs(this.aside) < AHEAD;
  }

  /** From 0 for a thumb that leads elsewhere to 1 for one that pushes straight up. */
  get straightness(): number {
    return this.thumb === undefined ? 0 : Math.max(0, 1 - Math.abs(this.aside) / AHEAD);
  }

  /** A thumb that is still down counts as pushed anew. */
  letGo(): void {
    this.thumb = undefined;
  }

  /** Whether that is a new wish: players choose by what the picture shows. */
  isAnew(thumb: number | undefined): boolean {
    return thumb !== undefined && (this.thumb === undefined || Math.abs(shortTurn(thumb - this.chosen)) > ANEW);
  }

  /** The view has turned by itself. A thumb on one side never leads to the other: from straight ahead on, or back, its way turns along. */
  viewTurned(degrees: number): void {
    if (this.thumb === undefined || this.leadsAhead) return;
    const { aside } = this;
    const size = Math.abs(aside);
    const most = STAYS.aside + (STAYS.back - STAYS.aside) * Math.max(0, size / 90 - 1);
    const [left, right] = size > BACK ? [Infinity, -Infinity] : aside > 0 ? [180 - aside, -aside] : [-aside, -180 - aside];
    this.lag = Math.max(-most, right, Math.min(most, left, this.lag - degrees));
  }

  /** Called in each tick, with the thumb's angle while it pushes. Answers the yaw of "up". */
  up(view: number, thumb: number | undefined): number {
    if (this.isAnew(thumb)) {
      this.pushedAt = matchTimer.now;
      this.chosen = thumb!;
      this.lag = 0;
    } else if (thumb === undefined) this.lag = 0;
    const { side, leadsAhead } = this;
    this.thumb = thumb;
    if (this.side !== side || this.leadsAhead !== leadsAhead) this.sidedAt = matchTimer.now;
    if (this.leadsAhead) this.lag *= FADES;
    else if (matchTimer.now - this.pushedAt > STRAIGHT) this.lag *= 1 - TURNS * this.sideness;
    return view + this.lag;
  }

  /** From 1 for a thumb to one side to 0 for one that leads back. */
  private get sideness(): number {
    return Math.max(0, Math.min(1, (BACK - Math.abs(this.aside)) / LESS));
  }
}
