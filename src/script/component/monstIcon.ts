import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { timer } from "../../engine/time/timer.ts";
import { monstLifeUI } from "../../ui/item/monstLifeUI.ts";
import { tellName } from "../hud/heads/tellName.ts";
import { withCoolDown } from "../hud/buttons/withCoolDown.ts";

/** ms between two updates of the label. */
const LABEL_INTERVAL = 100;

/** Icon of a summoned creature with its remaining lifetime. */
export class monstIcon extends withCoolDown(monstLifeUI, { x: 43, y: 43, radius: 43 }) {
  /** Remaining lifetime in ms. */
  times = 0;
  /** Name label of the neighbouring icon. */
  otherName: Label | undefined;

  /** `life`: lifetime in seconds. */
  initMonst(skinId: number, life: number): void {
    this.headIcon.skin = ConfigMgr.instance.getSkinMonsterGammingIconUrl(skinId);
    this.name_txt.text = ConfigMgr.instance.getSkinMonsterCfgById(skinId)?.name ?? "";
    this.times = this.coolTime = life * 1000;
    this.name_txt.alpha = 0;
    this.skillMask.visible = false;
    this.regEvent(EventName.START_TIMES, this.startTimeOut);
    this.regEvent(EventName.removeThis, this.destroy);
  }

  startTimeOut(): void {
    this.times = this.coolTime;
    this.mbox.visible = false;
    tellName(this.name_txt, this.otherName ? [this.otherName] : []);
    this.playProAni();
    timer.loop(LABEL_INTERVAL, this, this.countDown);
  }

  /** Replaced by `countDown`. */
  override updateTimeTxt(): void {}

  private countDown(): void {
    if (this.times < 0) {
      timer.clearAll(this);
      this.clearTw();
      this.mbox.visible = true;
      return;
    }
    this.times -= LABEL_INTERVAL;
    this.time_txt.text = `${(Math.max(0, this.times) / 1000).toFixed(1)}s`;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/monstIcon": monstIcon;
  }
}
