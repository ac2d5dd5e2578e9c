import { matchTimer } from "../../engine/time/matchTimer.ts";

/** What a beginner is told when it is first of use. */
export interface Lesson {
  text: string;
  isOfUse(): boolean;
  /** Until when it's read, if it isn't for as long as it takes. */
  isTrue?(): boolean;
  /** It may take the place of other words. */
  isUrgent?: boolean;
  /** ms for which it must have been of use: other words come first. */
  patience?: number;
  /** How often it is told: once, if nothing else is said. */
  times?: number;
}

/** Of use as long as it is true. */
export function during(isTrue: () => boolean): Pick<Lesson, "isOfUse" | "isTrue"> {
  return { isOfUse: isTrue, isTrue };
}

/** What a beginner hasn't been told yet. What stands first comes first. */
export class Lessons<Kind extends Lesson> {
  private readonly left: { lesson: Kind; times: number; since?: number }[];

  constructor(lessons: readonly Kind[]) {
    this.left = lessons.map((lesson) => ({ lesson, times: lesson.times ?? 1 }));
  }

  /** Takes the first that is of use. None as long as that one may not be told. */
  next(mayTell: (lesson: Kind) => boolean): Kind | undefined {
    const { now } = matchTimer;
    for (const entry of this.left) entry.since = entry.lesson.isOfUse() ? (entry.since ?? now) : undefined;
    const next = this.left.find(({ lesson, since = Infinity }) => now - since >= (lesson.patience ?? 0));
    if (!next || !mayTell(next.lesson)) return undefined;
    // What is said again waits anew.
    next.since = undefined;
    if (--next.times === 0) this.left.splice(this.left.indexOf(next), 1);
    return next.lesson;
  }
}
