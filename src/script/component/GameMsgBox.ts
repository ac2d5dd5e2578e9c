import { EventName } from "../../core/EventName.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { GameMsgBoxUI } from "../../ui/item/GameMsgBoxUI.ts";
import { GameMsgItem } from "../item/GameMsgItem.ts";

/** Times in ms. */
const FADE_IN = 200;
const SCROLL_DELAY = 100;

/** Position of the first line in pixels. */
const FIRST_LINE_Y = 20;

/** List of match messages with one line each. It scrolls to the newest one. */
export class GameMsgBox extends GameMsgBoxUI {
  curMsgItem: GameMsgItem[] = [];

  /** Adds a line for the message, or updates the line that it already has. */
  showTips(message: PlayerBehaviorMsg): void {
    const line = this.lineOf(message) ?? this.addLine();
    line.setMsg(message);
  }

  removeOne(message: PlayerBehaviorMsg): void {
    const line = this.lineOf(message);
    if (!line) return;
    this.curMsgItem.splice(this.curMsgItem.indexOf(line), 1);
    line.recover();
    this.arrange();
  }

  clearView(): void {
    for (const line of this.curMsgItem) line.recover();
    this.curMsgItem = [];
    this.bg.visible = false;
    timer.clearAll(this);
  }

  protected override onAwake(): void {
    super.onAwake();
    this.bg.visible = false;
    this.regEvent(EventName.UpdatePlayerBehaviorMsg, this.showTips);
    this.regEvent(EventName.RemovePlayerBehaviorMsg, this.removeOne);
    this.regEvent(EventName.RemoveAllMsg, this.clearView);
  }

  private addLine(): GameMsgItem {
    const line = GameMsgItem.create();
    line.alpha = 0.5;
    tweens.to(line, { alpha: 1 }, FADE_IN);
    this.curMsgItem.push(this.panel.addChild(line));
    this.arrange();
    return line;
  }

  private lineOf({ id }: PlayerBehaviorMsg): GameMsgItem | undefined {
    return this.curMsgItem.find((line) => line.msg?.id === id);
  }

  private arrange(): void {
    let y = FIRST_LINE_Y;
    for (const line of this.curMsgItem) {
      line.y = y;
      y += line.height;
    }
    this.bg.visible = this.curMsgItem.length > 0;
    this.bg.height = Math.min(this.panel.height, y);
    timer.once(SCROLL_DELAY, this, this.scrollToEnd);
  }

  private scrollToEnd(): void {
    this.panel.scrollTo(0, this.panel.maxScrollY);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/GameMsgBox": GameMsgBox;
  }
}
