import { matchTimer } from "../../engine/time/matchTimer.ts";

/** ms for which it stays see-through, lest it flicker beside somebody who runs, and in which it comes back. */
const STAY = 1000;
const RETURN = 500;

/** What can be see-through as a whole. */
export interface Thing {
  opacity: number;
}

/** When it begins to come back, and how much is left of it until then. */
interface Thinned {
  until: number;
  least: number;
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

  /** Of two wishes for the same thing the one that leaves less of it wins. */
  add(thing: Thing, least: number, stay = STAY): void {
    const before = this.found.get(thing);
    this.found.set(thing, { until: Math.max(before?.until ?? 0, matchTimer.now + stay), least: Math.min(before?.least ?? 1, least) });
  }

  endLook(): void {
    for (const [thing, thinned] of this.found) this.thin.set(thing, thinned);
    this.found.clear();
  }

  /** Lets come back what isn't found again: the camera looks elsewhere. */
  release(): void {
    for (const thinned of this.thin.values()) thinned.until = matchTimer.now;
  }

  /** Called in each tick. `time`: ms in which things go. */
  fade(time: number): void {
    const [down, up] = [matchTimer.delta / time, matchTimer.delta / RETURN];
    for (const [thing, { until, least }] of this.thin) {
      const isFree = matchTimer.now >= until;
      const aim = isFree ? 1 : least;
      thing.opacity = thing.opacity < aim ? Math.min(aim, thing.opacity + up) : Math.max(aim, thing.opacity - down);
      if (isFree && thing.opacity === 1) this.thin.delete(thing);
    }
  }
}
