import { AppConfig } from "../../core/AppConfig.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { timer } from "../../engine/time/timer.ts";
import type { GameService } from "../../framework/match/GameService.ts";
import type { HudDebugService } from "../../framework/match/HudDebugService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { GameView } from "../GameView.ts";
import { skillDebugTexts } from "./skillDebugTexts.ts";

/** News of these kinds stays readable for a while after its end. */
const LINGERING = new Set([7, 12]);
const LINGER = 2000;

/** Pixels around somebody whom a red line points at. */
const FRAME = { x: -30, y: -100, width: 50, height: 100 };
const RED = "#ff0400";

const hatredText = (id: number, total: number, parts: readonly number[]) => {
  const [hearing, sight, attribute, machine] = parts;
  return `id:${id}\n总仇恨值:${total} 听觉:${hearing} 视觉:${sight}\n属性仇恨值:${attribute} 机关:${machine}`;
};

/** Players never have these labels, so they shouldn't cost them anything. */
function write(label: Label, text: string): void {
  label.text = text;
  label.visible = text !== "";
}

/** What developers see and press in a match. */
export class HudDebug implements HudDebugService {
  constructor(
    protected readonly match: Pick<GameService, "isPattern" | "roleEntity">,
    readonly view: GameView,
  ) {
    const { hatredDebugText, hatredDebugText2, monster_survivalTime } = view;
    for (const label of [hatredDebugText, hatredDebugText2, monster_survivalTime]) label.visible = AppConfig.debug_VisionHatreds;
  }

  /** Also the bar beside the catcher's head. */
  showHatred(id: number, total: number, hearing: number, sight: number, attribute: number, machine: number, most: number): void {
    const { view } = this;
    view.hatredDebugText.text = hatredText(id, total, [hearing, sight, attribute, machine]);
    const lit = (5 * total) / (most || 1);
    [view.hatredSeg1, view.hatred2, view.hatred3, view.hatredSeg4, view.hatredSeg5].forEach((segment, i) => {
      segment.skin = lit > 0 && lit >= i ? "gameiii/game_floor_5.png" : "gameiii/game_floor_6.png";
    });
  }

  showHatred2(id: number, total: number, hearing: number, sight: number, attribute: number, machine: number, _most: number): void {
    this.view.hatredDebugText2.text = hatredText(id, total, [hearing, sight, attribute, machine]);
  }

  showMonsterSurvivalTime(total: number, used: number): void {
    this.view.monster_survivalTime.text = `生存时间:${total} 已过:${used}\n`;
  }

  showSkillDebug(show: boolean, kind: number, ...values: unknown[]): void {
    if (show) {
      timer.clear(this, this.clearSkillTexts);
      this.view.showBox.visible = true;
    } else if (LINGERING.has(kind)) timer.once(LINGER, this, this.clearSkillTexts);
    else this.clearSkillTexts();
    const texts = (show && skillDebugTexts[kind]?.(...values.map(String))) || {};
    for (const [name, text] of Object.entries(texts)) {
      const label = (this.view as unknown as Record<string, Label | undefined>)[name];
      if (label) label.text = text;
    }
  }

  showPreDis(text: string): void {
    write(this.view.disWithBoss, text);
  }

  showFallTarget(text: string): void {
    write(this.view.debugInfoText, text);
  }

  showTranTarget(text: string): void {
    write(this.view.transTargets, text);
  }

  showCurAction(text: string): void {
    write(this.view.curAction, text);
  }

  showMachineState(text: string, index: number): void {
    const label = (this.view as unknown as Record<string, Label | undefined>)[`cunMachineState${index}`];
    if (label) write(label, text);
  }

  showCheckPlayer(text: string): void {
    const { checkplayer } = this.view;
    checkplayer.visible = text !== "";
    checkplayer.getChildByName<Label>("lab")!.text = text;
  }

  setCheckPlayerClick(onPress: () => void): void {
    CommonUtils.addClick(this.view.checkplayer, onPress, this);
  }

  drawLine3(x1: number, y1: number, x2: number, y2: number, width = 2): void {
    const { guideLine, guide_p, line0 } = this.view;
    const end = guideLine.stageToLocal({ x: x2, y: y2 });
    guide_p.x = end.x;
    guide_p.y = end.y;
    guideLine.graphics.clear();
    guideLine.graphics.line(x1, y1, end.x, end.y, RED, width);
    line0.graphics.clear();
    line0.graphics.strokeRect(end.x + FRAME.x, end.y + FRAME.y, FRAME.width, FRAME.height, RED, width);
  }

  showLine3(show: boolean): void {
    const { guideLine, guide_p, line0 } = this.view;
    guideLine.visible = guide_p.visible = line0.visible = show;
  }

  showGuaBtn(show: boolean): void {
    const { gameToolView } = this.view;
    gameToolView.visible = show;
    if (this.match.isPattern(PatternType.CatcherIII)) gameToolView.showSelfonCatch(show);
    else gameToolView.showSelfonHide(show);
  }

  setGuideLineBtnClick(onPress: () => void): void {
    this.view.gameToolView.onGuide = onPress;
  }

  setCheckBtnClick(onPress: () => void): void {
    this.view.gameToolView.onGuide = onPress;
  }

  setGetClick(onPress: () => void): void {
    this.view.gameToolView.onGet = onPress;
  }

  setChangeClick(onPress: () => void): void {
    this.view.gameToolView.onChange = onPress;
  }

  setSpeedClick(onPress: () => void): void {
    this.view.gameToolView.onSpeed = onPress;
  }

  setSprintClick(onHold: () => void): void {
    this.view.gameToolView.onSprint = onHold;
  }

  setaiPauseClick(onPress: (index: number, paused: boolean) => void): void {
    this.view.gameToolView.onPauseAi = onPress;
  }

  setBossaiPauseClick(onPress: () => void): void {
    this.view.gameToolView.onPauseBoss = onPress;
  }

  setreviveHpClick(onPress: () => void): void {
    this.view.gameToolView.onRevive = onPress;
  }

  private clearSkillTexts(): void {
    this.view.showBox.visible = false;
    for (const label of this.view.showBox.children) (label as Label).text = "";
  }
}
