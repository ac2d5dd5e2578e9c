import { EventName } from "../../core/EventName.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { GameMsgBoxUI } from "../../ui/item/GameMsgBoxUI.ts";
import { GameMsgItem } from "../item/GameMsgItem.ts";

/** Times are ms. */
const FADE = 200;
const SCROLL_DELAY = 100;
/** A line that hasn't changed for so long is no news any more. */
const NEWS = 4500;

/** Pixels of a line. */
const LINE = 34;
/** More would cover the castle. Older news makes room, but not what still goes on. */
const MOST_LINES = 3;

/** What somebody does or suffers, whatever came of it; numbers grow and shrink. */
const topicOf = ({ desc, hasName, name1 }: PlayerBehaviorMsg): string => (hasName && name1 ? `${desc} ${name1}` : desc.replace(/\d+/, ""));

/** What happens in the match, one line for each message, the newest in sight. */
export class GameMsgBox extends GameMsgBoxUI {
  curMsgItem: GameMsgItem[] = [];
  /** Pixels from the panel's upper edge to the first line. */
  startY = 20;
  /** Lines that change, such as how far somebody is. */
  private readonly going = new Set<GameMsgItem>();

  /** A message that has a line already changes it. What is newer about the same, such as the next blow for somebody, takes the old line's place. */
  showTips(message: PlayerBehaviorMsg): void {
    const present = this.lineOf(message);
    if (present) {
      this.going.add(present);
      present.setMsg(message);
      this.keepWhileNew(present);
      return;
    }
    const said = this.curMsgItem.find((line) => line.msg && !this.going.has(line) && topicOf(line.msg) === topicOf(message));
    if (said) this.removeOne(said.msg!);
    const old = this.curMsgItem.length >= MOST_LINES ? this.curMsgItem.find((line) => !this.going.has(line)) : undefined;
    if (old) this.removeOne(old.msg!);
    const line = GameMsgItem.create();
    line.setMsg(message);
    line.alpha = 0.5;
    tweens.to(line, { alpha: 1 }, FADE);
    this.curMsgItem.push(this.panel.addChild(line));
    this.keepWhileNew(line);
    this.arrange();
  }

  removeOne(message: PlayerBehaviorMsg): void {
    const line = this.lineOf(message);
    if (!line) return;
    this.curMsgItem.splice(this.curMsgItem.indexOf(line), 1);
    this.going.delete(line);
    line.recover();
    this.arrange();
  }

  clearView(): void {
    for (const line of this.curMsgItem) line.recover();
    this.going.clear();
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

  private keepWhileNew(line: GameMsgItem): void {
    timer.clearAll(line);
    timer.once(NEWS, line, () => this.removeOne(line.msg!));
  }

  private lineOf({ id }: PlayerBehaviorMsg): GameMsgItem | undefined {
    return this.curMsgItem.find((line) => line.msg?.id === id);
  }

  private arrange(): void {
    this.curMsgItem.forEach((line, i) => (line.y = this.startY + LINE * i));
    this.bg.visible = this.curMsgItem.length > 0;
    this.bg.height = Math.min(this.panel.height, this.startY + LINE * this.curMsgItem.length);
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
