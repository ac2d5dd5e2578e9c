import { CommonUtils } from "../core/CommonUtils.ts";
import { TweenTimeline } from "../core/TweenTimeline.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Timeline } from "../engine/stage/Timeline.ts";
import type { View } from "../engine/stage/View.ts";
import { GuideViewUI } from "../ui/view/GuideViewUI.ts";
import { drawPie } from "./hud/drawPie.ts";
import { ringOf } from "./hud/heads/ringOf.ts";
import { UiTweenEffects } from "./hud/buttons/UiTweenEffects.ts";

type Finger = View & { ani1: Timeline };
type Numbered = Record<`guide_txt${number}`, Node2D | undefined> &
  Record<`ani${number}`, Timeline | undefined> &
  Record<`cAni${number}`, Finger | undefined>;

const HEALTH_RING = { x: 38, y: 36, radius: 38 };
const LAST_CAPTION = 19;
/** The caption that explains the joystick. Its arrows move while it is visible. */
const STICK_CAPTION = 2;

function run(timeline: Timeline | undefined, play: boolean, loop: boolean): void {
  if (!play) timeline?.stop();
  else if (!timeline?.isPlaying) timeline?.play(0, loop);
}

/** Captions, arrows and fingers of the tutorial match. Their numbers begin at 1; missing numbers are ignored. */
export class GuideView extends GuideViewUI {
  showBackground(show: boolean): void {
    this.bg.visible = show;
    this.visible = true;
  }

  caption(index: number): Node2D | undefined {
    return this.numbered[`guide_txt${index}`];
  }

  showCaption(index: number, show: boolean): void {
    const caption = this.caption(index);
    if (!caption) return;
    caption.visible = show;
    if (show) this.visible = true;
    if (index === STICK_CAPTION) run(this.ani7, show, true);
  }

  /** Moves a caption so that its finger points at a button, whose position depends on the device. */
  aim(index: number, finger: Node2D, button: Node2D): void {
    const caption = this.caption(index);
    if (!caption) return;
    const from = this.stageToLocal(finger.localToStage({ x: 0, y: 0 }));
    const to = this.stageToLocal(button.localToStage({ x: button.width / 2, y: button.height / 2 }));
    caption.right += from.x - to.x;
    caption.y += to.y - from.y;
  }

  hideCaptions(): void {
    for (let index = 1; index <= LAST_CAPTION; index++) this.showCaption(index, false);
  }

  breathe(index: number, on: boolean): void {
    const caption = this.caption(index);
    if (!caption) return;
    TweenTimeline.clear(caption);
    caption.scaleX = caption.scaleY = 1;
    if (on) UiTweenEffects.breathe(caption);
  }

  playHint(index: number, play: boolean, loop = true): void {
    run(this.numbered[`ani${index}`], play, loop);
  }

  /** Plays or stops the animation of a tapping finger. */
  playFinger(index: number, play: boolean, loop = true): void {
    run(this.numbered[`cAni${index}`]?.ani1, play, loop);
  }

  showHead(picture: string, name: string): void {
    this.guideHeadIcon.skin = picture;
    this.lab_playerName1.text = name;
    this.guideHeadBox.visible = this.visible = true;
  }

  drawHealth(share: number): void {
    drawPie(this.maskSp1, HEALTH_RING, 0, share * 360);
    this.proImg1.skin = ringOf(share, "gameiii/game_avatar_blood_bar_lv.png");
  }

  /** Plays the opening title. Resolves when it has ended or was skipped. */
  playTitle(): Promise<void> {
    const { ani1 } = this.titleAni;
    this.showBackground(true);
    this.titleAni.visible = this.skipBox.visible = true;
    return new Promise((resolve) => {
      const end = () => {
        this.skipBox.visible = false;
        resolve();
      };
      ani1.offAll("complete");
      ani1.once("complete", this, end);
      CommonUtils.addClick(this.skipBtn, end, this);
      ani1.play(0, false);
    });
  }

  endTitle(): void {
    this.titleAni.ani1.offAll("complete");
    this.titleAni.ani1.stop();
    this.bg.visible = this.titleAni.visible = this.skipBox.visible = false;
  }

  resetView(): void {
    this.endTitle();
    this.hideCaptions();
    for (let index = 1; index <= LAST_CAPTION; index++) {
      this.breathe(index, false);
      this.playHint(index, false);
      this.playFinger(index, false);
    }
    this.guideHeadBox.visible = this.visible = false;
  }

  private get numbered(): Numbered {
    return this as unknown as Numbered;
  }
}

declare module "../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/GuideView": GuideView;
  }
}
