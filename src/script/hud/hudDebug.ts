import { AppConfig } from "../../core/AppConfig.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { timer } from "../../engine/time/timer.ts";
import type { HudDebugService } from "../../framework/match/HudDebugService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { Hud } from "./Hud.ts";
import { skillDebugTexts } from "./skillDebugTexts.ts";

/** Debug texts of these kinds stay visible for some ms after their end. */
const LINGERING_KINDS = new Set([7, 12]);
const LINGER_TIME = 2000;

/** End of the debug line and frame of its target, in pixels from the target's feet. */
const LINE_END = { x: -20, y: -100 };
const TARGET_FRAME = { x: -30, y: -100, width: 50, height: 100 };
const LINE_COLOUR = "#ff0400";

const hatredText = (id: number, total: number, parts: readonly number[]) => {
  const [hearing, sight, attribute, machine] = parts;
  return `id:${id}\n总仇恨值:${total} 听觉:${hearing} 视觉:${sight}\n属性仇恨值:${attribute} 机关:${machine}`;
};

/** For texts that change in nearly every tick. */
function writeIfSeen(label: Label, text: () => string): void {
  if (label.visible) label.text = text();
}

/** Empty labels are hidden, so that they cost nothing. */
function write(label: Label, text: string): void {
  label.text = text;
  label.visible = text !== "";
}

/** HUD operations for debugging. */
export function hudDebug(hud: Hud): HudDebugService {
  const { match, view } = hud;
  const labels = view as unknown as Record<string, Label | undefined>;
  const tools = view.gameToolView;
  const clearSkillTexts = () => {
    view.showBox.visible = false;
    for (const label of view.showBox.children) (label as Label).text = "";
  };
  for (const label of [view.hatredDebugText, view.hatredDebugText2, view.monster_survivalTime]) {
    label.visible = AppConfig.debug_VisionHatreds;
  }

  return {
    /** Also updates the bar beside the hunter's head. */
    showHatred(id, total, hearing, sight, attribute, machine, most) {
      writeIfSeen(view.hatredDebugText, () => hatredText(id, total, [hearing, sight, attribute, machine]));
      const lit = (5 * total) / (most || 1);
      [view.hatredSeg1, view.hatred2, view.hatred3, view.hatredSeg4, view.hatredSeg5].forEach((segment, i) => {
        segment.skin = lit > 0 && lit >= i ? "gameiii/game_floor_5.png" : "gameiii/game_floor_6.png";
      });
    },
    showHatred2: (id, total, ...parts) => writeIfSeen(view.hatredDebugText2, () => hatredText(id, total, parts)),
    showMonsterSurvivalTime: (total, used) =>
      writeIfSeen(view.monster_survivalTime, () => `生存时间:${total} 已过:${used}\n`),

    showSkillDebug(show, kind, ...values) {
      if (show) {
        timer.clear(hud, clearSkillTexts);
        view.showBox.visible = true;
      } else if (LINGERING_KINDS.has(kind)) timer.once(LINGER_TIME, hud, clearSkillTexts);
      else clearSkillTexts();
      const texts = (show && skillDebugTexts[kind]?.(...values.map(String))) || {};
      for (const [name, text] of Object.entries(texts)) {
        const label = labels[name];
        if (label) label.text = text;
      }
    },

    showPreDis: (text) => write(view.disWithBoss, text),
    showFallTarget: (text) => write(view.debugInfoText, text),
    showTranTarget: (text) => write(view.transTargets, text),
    showCurAction: (text) => write(view.curAction, text),
    showMachineState(text, index) {
      const label = labels[`cunMachineState${index}`];
      if (label) write(label, text);
    },
    showCheckPlayer(text) {
      view.checkplayer.visible = text !== "";
      view.checkplayer.getChildByName<Label>("lab")!.text = text;
    },
    setCheckPlayerClick: (onPress) => CommonUtils.addClick(view.checkplayer, onPress, hud),

    drawLine3(x1, y1, x2, y2, width = 2) {
      const { guideLine, guide_p, line0 } = view;
      const feet = guideLine.stageToLocal({ x: x2, y: y2 });
      const end = { x: feet.x + LINE_END.x, y: feet.y + LINE_END.y };
      assign(guide_p, end);
      guideLine.graphics.clear();
      guideLine.graphics.line(x1, y1, end.x, end.y, LINE_COLOUR, width);
      line0.graphics.clear();
      line0.graphics.strokeRect(
        feet.x + TARGET_FRAME.x,
        feet.y + TARGET_FRAME.y,
        TARGET_FRAME.width,
        TARGET_FRAME.height,
        LINE_COLOUR,
        width,
      );
    },
    showLine3: (show) => (view.guideLine.visible = view.guide_p.visible = view.line0.visible = show),

    showGuaBtn(show) {
      tools.visible = show;
      if (match.isPattern(PatternType.CatcherIII)) tools.showSelfonCatch(show);
      else tools.showSelfonHide(show);
    },
    setGuideLineBtnClick: (onPress) => (tools.onGuide = onPress),
    setCheckBtnClick: (onPress) => (tools.onGuide = onPress),
    setGetClick: (onPress) => (tools.onGet = onPress),
    setChangeClick: (onPress) => (tools.onChange = onPress),
    setSpeedClick: (onPress) => (tools.onSpeed = onPress),
    setSprintClick: (onHold) => (tools.onSprint = onHold),
    setaiPauseClick: (onPress) => (tools.onPauseAi = onPress),
    setBossaiPauseClick: (onPress) => (tools.onPauseBoss = onPress),
    setreviveHpClick: (onPress) => (tools.onRevive = onPress),
  };
}
