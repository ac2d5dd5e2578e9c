import { UserData } from "../../account/UserData.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import type { UIBaseView } from "../../core/UIBaseView.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { bindMainButton } from "../buttons/bindMainButton.ts";
import { watchVideo } from "../rewards/watchVideo.ts";

interface TrialParts {
  /** Start button, grey for a character that can't be played. */
  start: Node2D;
  button: Node2D;
  /** Hint that a trial gives fragments. */
  bubble: Node2D;
  caption: Label;
  value: Label;
}

/** Length of a trial without a trial card in s, and ms by which videos may extend one. */
const DEFAULT_TRIAL = 180;
const VIDEO_ALLOWANCE = 30_000;
const SECOND = 1000;

function secondsOf(skinId: number): number {
  const card = ConfigMgr.instance.getGoodsCfgById(skinId)?.probationCardId[0];
  return (card && ConfigMgr.instance.getProbationCfgById(card)?.timingTry) || DEFAULT_TRIAL;
}

/** Trial of a character that the player doesn't own: a video starts it, and the screen shows the time left. */
export class SkinTrial {
  private skin: SkinRow | undefined;

  constructor(
    screen: UIBaseView,
    private readonly parts: TrialParts,
  ) {
    parts.caption.text = "免费试用剩余 ";
    bindMainButton(screen, parts.button, () => this.tryByVideo());
    timer.loop(SECOND, screen, () => this.refresh());
  }

  show(skin: SkinRow): void {
    this.skin = skin;
    this.refresh();
  }

  /** Whether the player owns the selected character or has a trial of it. */
  get mayPlay(): boolean {
    return this.skin !== undefined && (UserData.instance.hasSkin(this.skin.id) || this.timeLeft() > 0);
  }

  private refresh(): void {
    const { start, button, bubble, caption, value } = this.parts;
    const { skin } = this;
    const owned = !skin || UserData.instance.hasSkin(skin.id);
    const left = owned ? -1 : this.timeLeft();
    button.visible = !owned && left < 0;
    bubble.visible = button.visible && skin!.adTryOutRewardNum > 0;
    caption.visible = left > 0;
    start.gray = !owned && left < 0;
    if (left > 0) value.text = CommonUtils.formatClock(left / SECOND);
  }

  /** Remaining trial in ms, or -1. A trial that is too long is ended: the device's clock was set back. */
  private timeLeft(): number {
    const { id } = this.skin!;
    const left = UserData.instance.getFreeToPlayRoleLimitTime(id);
    if (left <= secondsOf(id) * SECOND + VIDEO_ALLOWANCE) return left;
    UserData.instance.setFreeToPlayRoleLimitTime(id, 0);
    return -1;
  }

  private async tryByVideo(): Promise<void> {
    const { id, name } = this.skin!;
    if (!(await watchVideo())) return UIManager.showTips("视频观看失败，暂未获得奖励");
    UserData.instance.setFreeToPlayRoleLimitTime(id, secondsOf(id));
    UIManager.showTips(`${name}可以试用了`);
    this.refresh();
  }
}
