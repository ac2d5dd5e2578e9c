import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import { timer } from "../../src/engine/time/timer.ts";
import type { GameView } from "../../src/script/GameView.ts";
import type { HudOperation, MachineGame, PlayedHud } from "../standIns/PlayedHud.ts";
import type { Gesture } from "./Gesture.ts";
import { isSeen } from "./isSeen.ts";
import { placeToTouch } from "./placeToTouch.ts";
import type { Steering } from "./Steering.ts";
import { TouchedMachineGame } from "./TouchedMachineGame.ts";

/** Shortest time between two touches of a button, in ms of the game's clock. */
const TOUCH_INTERVAL = 350;

type Parts = Partial<Record<HudOperation, (view: GameView) => Node2D>>;

/** Show operation → its part of the match screen. */
const SHOWN_PARTS: Parts = {
  showRocker: (view) => view.rocker,
  showHideBtn: (view) => view.hide_btn,
  showExHideBtn: (view) => view.exhide_btn,
  showInstallBtn: (view) => view.install_btn,
  showTreatBtn: (view) => view.treat_btn,
  showPickBtn: (view) => view.pick_btn,
  showSneakBtn: (view) => view.sneak_box,
  showSkillBtn: (view) => view.skill_btn,
  showroleSelfSkillBtn: (view) => view.selfSkill_btn,
  showAttkBtn: (view) => view.attk_btn,
  showPropBox: (view) => view.propBox,
  showGameFailView: (view) => view.box_fail,
  showStrugleView: (view) => view.strugleView,
  showControlMachineView: (view) => view.gamePuzzleView,
};
/** Bind operation → its button. */
const BOUND_BUTTONS: Parts = {
  setHideBtnClick: (view) => view.hide_btn,
  setExHideBtnClick: (view) => view.exhide_btn,
  setInstallBtnClick: (view) => view.install_btn,
  setTreatBtnClick: (view) => view.treat_btn,
  setPickBtnClick: (view) => view.pick_btn,
  setSneakBtnClick: (view) => view.sneak_btn,
  setSkillBtnClick: (view) => view.skill_btn,
  setroleSelfSkillBtnClick: (view) => view.selfSkill_btn,
  setAttkBtnClick: (view) => view.attk_btn,
  setCallBtnClick: (view) => view.call_btn,
  setTransferBtnClick: (view) => view.transfer_btn,
  setTractionBtnClick: (view) => view.traction_btn,
  setGameFailBtnClick: (view) => view.box_fail.btn_ok,
  onceCameraAreaDown: (view) => view.touchArea,
};

/** The real match screen for stand-ins: each press becomes a gesture. */
export class TouchedHud implements PlayedHud {
  /** Button → time of the last touch. */
  private readonly touched = new Map<Node2D, number>();

  constructor(
    private readonly view: GameView,
    private readonly steering: Steering,
    private readonly gesture: (next: Gesture) => void,
  ) {}

  isShown(show: HudOperation): boolean {
    const { bloodView, propBox } = this.view;
    if (show === "showRedScreenEffect") return isSeen(bloodView) && bloodView.ani1.isPlaying;
    if (show === "showPropBtnAllMask") return [propBox.mask1, propBox.mask2, propBox.mask3].some(isSeen);
    return isSeen(SHOWN_PARTS[show]!(this.view));
  }

  isReady(bind: HudOperation): boolean {
    const button = BOUND_BUTTONS[bind]!(this.view) as Node2D & { lastUseTime?: number; coolTime?: number };
    // The timing game covers all buttons.
    return (
      isSeen(button) &&
      !isSeen(this.view.gamePuzzleView) &&
      timer.now - (button.lastUseTime ?? -Infinity) >= (button.coolTime ?? 0)
    );
  }

  press(bind: HudOperation, ...args: unknown[]): void {
    if (bind === "addRockerControl") this.steering.steer(args[0] as number, args[1] as number);
    else if (bind === "setPropBtnClick")
      this.touch(this.view.propBox[`icon${(args[0] as number) + 1}` as "icon1"], bind);
    else if (this.isReady(bind)) this.touch(BOUND_BUTTONS[bind]!(this.view), bind);
  }

  getGuideTxtVisible(index: number): boolean {
    const caption = this.view.guideView.caption(index);
    // With a keyboard some captions are transparent, and keys beside the stick replace them.
    const isReplaced = (node: Node2D) => node.visible && node.alpha === 0 && isSeen(this.view.rocker);
    return caption !== undefined && (isSeen(caption) || isReplaced(caption));
  }

  struggle(): void {
    this.touch(this.view.strugleView.right_btn, "struggle", 0);
  }

  machineGame(clumsiness: number): MachineGame {
    return new TouchedMachineGame(this.view.gamePuzzleView, clumsiness, (button) => this.touch(button, "machine"));
  }

  private touch(button: Node2D, name: string, again = TOUCH_INTERVAL): void {
    if (!isSeen(button) || timer.now - (this.touched.get(button) ?? -Infinity) < again) return;
    const at = placeToTouch(button, name);
    if (!at) return;
    this.touched.set(button, timer.now);
    this.gesture({ kind: "tap", at });
  }
}
