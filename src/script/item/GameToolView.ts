import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { GameToolViewUI } from "../../ui/item/GameToolViewUI.ts";

type Press = () => void;
type Switch = "debug_god" | "debug_notSkillCd" | "debug_quickStrugleView";

/** ms */
const PRESS_INTERVAL = 500;
const AI_OF_HUNTER = [0, 1, 2, 3];
const AI_OF_HIDER = [1, 2, 3];

/** Debug panel. The match sets most of its handlers; some buttons switch settings. */
export class GameToolView extends GameToolViewUI {
  onGuide: Press | undefined;
  onGet: Press | undefined;
  onChange: Press | undefined;
  onSpeed: Press | undefined;
  /** Called in each tick while the sprint button is held. */
  onSprint: Press | undefined;
  onPauseAi: ((index: number, paused: boolean) => void) | undefined;
  onPauseBoss: Press | undefined;
  onRevive: Press | undefined;
  private paused = new Set<number>();

  /** Shows the buttons for a hunter. */
  showSelfonCatch(show: boolean): void {
    this.show(show, [this.btn_guide, this.btn_get, this.btn_change, this.addSpeed, this.Sprint]);
    this.list(AI_OF_HUNTER);
  }

  showSelfonHide(show: boolean): void {
    this.show(show, [this.btn_guide, this.btn_change, this.addSpeed, this.Sprint]);
    this.show(show, [this.btn_quick, this.btn_god, this.bossPause, this.reviveHp]);
    this.list(AI_OF_HIDER);
  }

  resetBtn(): void {
    this.onSprintClick(false);
    this.show(false, [this.btn_guide, this.btn_get, this.btn_change, this.addSpeed, this.Sprint]);
    this.show(false, [this.btn_quick, this.btn_god, this.bossPause, this.reviveHp]);
  }

  protected override onAwake(): void {
    super.onAwake();
    this.bind(this.btn_guide, () => this.onGuide?.());
    this.bind(this.btn_get, () => this.onGet?.());
    this.bind(this.btn_change, () => this.onChange?.());
    this.bind(this.addSpeed, () => this.onSpeed?.());
    this.bind(this.bossPause, () => this.onPauseBoss?.());
    this.bind(this.reviveHp, () => this.onRevive?.());
    this.bind(this.btn_win, () => GlobalEvents.instance.event(EventName.GAME_END, true));
    this.bindSwitch(this.btn_god, "debug_god", (on) => `${on ? "无" : "有"}扣血`);
    this.bindSwitch(this.btn_skillCd, "debug_notSkillCd", (on) => `技能${on ? "无" : "有"}cd`);
    this.bindSwitch(this.btn_quick, "debug_quickStrugleView", (on) => `${on ? "不" : "能"}挣扎`);
    [this.tab0, this.tab1, this.tab2].forEach((tab, page) => this.bind(tab, () => (this.tabView.selectedIndex = page)));
    this.Sprint.on("mousedown", this, () => this.onSprintClick(true));
    for (const end of ["mouseup", "mouseout"]) this.Sprint.on(end, this, () => this.onSprintClick(false));
    this.selectAIList.renderHandler = this.drawRow;
  }

  private bind(button: Node2D, press: Press): void {
    this.regClick(button, press, false, PRESS_INTERVAL);
  }

  private bindSwitch(button: Node2D, name: Switch, caption: (on: boolean) => string): void {
    this.bind(button, () => {
      AppConfig[name] = !AppConfig[name];
      (button.getChildAt(0) as Label).text = caption(AppConfig[name]);
    });
  }

  private show(show: boolean, buttons: readonly Node2D[]): void {
    for (const button of buttons) button.visible = show;
  }

  private list(characters: readonly number[]): void {
    this.paused.clear();
    this.selectAIList.array = [...characters];
  }

  private readonly drawRow = (row: Node2D, place: number): void => {
    const character = this.selectAIList.array[place] as number;
    row.getChildByName<Label>("lab")!.text = `电脑${character}`;
    row.getChildByName("check")!.getChildByName("tick")!.visible = this.paused.has(character);
    this.bind(row, () => {
      if (!this.paused.delete(character)) this.paused.add(character);
      this.onPauseAi?.(character, this.paused.has(character));
      this.selectAIList.refresh();
    });
  };

  private onSprintClick(held: boolean): void {
    timer.clearAll(this);
    if (held && this.onSprint) timer.frameLoop(1, this, this.onSprint);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/GameToolView": GameToolView;
  }
}
