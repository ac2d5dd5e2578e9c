import { matchTimer } from "../../engine/time/matchTimer.ts";

/** ms for which it stays see-through, lest it flicker beside somebody who runs, and in which it comes back. */
export const STAY = 1000;
const RETURN = 500;

/** What can be see-through as a whole. */
export interface Thing {
  opacity: number;
}

/** Share of the pace at which goes what hides nobody: it isn't to pop. */
const CALM = 0.6;

/** When it begins to come back, whether that is later than for others, how much is left of it until then, and how fast it goes. */
interface Thinned {
  until: number;
  lasts: boolean;
  least: number;
  pace: number;
}

/** Lets things thin out and come back softly. */
export class ThinThings {
  /** What isn't there in full. */
  private readonly thin = new Map<Thing, Thinned>();
  /** What the present look has found so far. It counts when everything has been looked at: else things would flicker. */
  private readonly found = new Map<Thing, Thinned>();

  has(thing: Thing): boolean {
    return this.thin.has(thing);
  }

  /** Of two wishes for the same thing the one that leaves less of it wins, and the hastier one. `hides`: it is in somebody's way. */
  add(thing: Thing, least: number, stay = STAY, hides = true): void {
    const before = this.found.get(thing);
    const [until, pace] = [matchTimer.now + stay, hides ? 1 : CALM];
    this.found.set(thing, { until: Math.max(before?.until ?? 0, until), lasts: before?.lasts || stay > STAY, least: Math.min(before?.least ?? 1, least), pace: Math.max(before?.pace ?? 0, pace) });
  }

  endLook(): void {
    for (const [thing, thinned] of this.found) this.thin.set(thing, thinned);
    this.found.clear();
  }

  /** Lets come back what isn't found again: the camera looks elsewhere. What lasts stays away: the camera may swing back. */
  release(): void {
    for (const thinned of this.thin.values()) if (!thinned.lasts) thinned.until = matchTimer.now;
  }

  /** Everything is there again at once: another camera looks. */
  restore(): void {
    for (const thing of this.thin.keys()) thing.opacity = 1;
    this.thin.clear();
    this.found.clear();
  }

  /** Is gone in this very tick, as far as it goes. */
  open(thing: Thing, least: number): void {
    this.thin.set(thing, { until: matchTimer.now + STAY, lasts: false, least, pace: 1 });
    thing.opacity = Math.min(thing.opacity, least);
  }

  /** Called in each tick. `time`: ms in which things go; 0: at once. */
  fade(time: number): void {
    const [down, up] = [time ? matchTimer.delta / time : Infinity, matchTimer.delta / RETURN];
    for (const [thing, { until, least, pace }] of this.thin) {
      const isFree = matchTimer.now >= until;
      const aim = isFree ? 1 : least;
      thing.opacity = thing.opacity < aim ? Math.min(aim, thing.opacity + up) : Math.max(aim, thing.opacity - down * pace);
      if (isFree && thing.opacity === 1) this.thin.delete(thing);
    }
  }
}
