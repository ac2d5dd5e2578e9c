import type { HudService } from "../../framework/match/HudService.ts";
import type { Course } from "./Course.ts";

/** Numbers of a hint's caption, of its arrow's timeline and of its finger. */
interface Parts {
  caption: number;
  arrow: number;
  finger: number;
}

/** A hint that points at a button. */
export class Hint {
  private isShown = false;

  constructor(
    private readonly hud: HudService,
    private readonly parts: Parts,
    /** Called when the hint appears or disappears. */
    private readonly onShow?: (isShown: boolean) => void,
  ) {}

  /** Shows the hint whenever it is useful, until it is done. */
  async showUntil(course: Course, isDone: () => boolean, isOfUse: () => boolean): Promise<void> {
    await course.until(() => {
      const done = isDone();
      this.show(!done && isOfUse());
      return done;
    });
  }

  private show(on: boolean): void {
    if (on === this.isShown) return;
    this.isShown = on;
    const { caption, arrow, finger } = this.parts;
    this.hud.showGuideTxt(caption, on);
    this.hud.playGuideAni(arrow, on);
    this.hud.playGuideCustomAni(finger, on);
    this.onShow?.(on);
  }
}
