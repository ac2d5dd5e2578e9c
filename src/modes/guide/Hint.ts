import type { HudService } from "../../framework/match/HudService.ts";
import type { Course } from "./Course.ts";

/** Numbers of a caption, of the timeline that moves its arrow, and of its tapping finger. */
interface Parts {
  caption: number;
  arrow: number;
  finger: number;
}

/** Points at a button. */
export class Hint {
  private isShown = false;

  constructor(
    private readonly hud: HudService,
    private readonly parts: Parts,
    /** Called when the hint comes or goes. */
    private readonly onShow?: (isShown: boolean) => void,
  ) {}

  /** It comes and goes as it is of use. */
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
