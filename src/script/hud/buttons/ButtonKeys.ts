import { assign } from "../../../engine/base/assign.ts";
import { keyboard } from "../../../engine/device/keyboard.ts";
import { Label } from "../../../engine/stage/Label.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import { stage } from "../../../engine/stage/stage.ts";
import { timer } from "../../../engine/time/timer.ts";
import { GuideCaption } from "../../../framework/match/GuideCaption.ts";
import type { GameView } from "../../GameView.ts";

/** Keys that steer. */
const STEERING = ["W", "A", "S", "D"];
const LOOK = { fontSize: 28, bold: true, color: "#f3e1a1", stroke: 3, strokeColor: "#1c252a", centerX: -36, centerY: -36, zOrder: 9, mouseEnabled: false } as const;

/** Buttons are pressed by keys: small ones hide less of who stands in that corner. */
const SMALL = 0.7;

/** Stands over the stick, and below it: pixels from its middle. */
const STICK = [["WASD 走动", -146], ["按住鼠标看四周", 146]] as const;

const codeOf = (key: string): number => key.charCodeAt(0);
/** What springs up when it appears: its key comes with it. */
const faceOf = (button: Node2D & { btn?: Node2D }): Node2D => button.btn ?? button;
const isSeen = (node: Node2D): boolean => node.visible && node.alpha > 0 && (!node.parent || isSeen(node.parent));

/** On a computer a key does what a tap on its button does, as soon as it goes down: that button shows which. */
export class ButtonKeys {
  private readonly buttons: readonly (readonly [key: string, button: Node2D])[];

  constructor(private readonly view: GameView) {
    const { hide_btn, exhide_btn, install_btn, treat_btn, pick_btn, attk_btn, skill_btn, selfSkill_btn } = view;
    const { call_btn, transfer_btn, traction_btn, sneak_btn, propBox, gamePuzzleView, strugleView } = view;
    this.buttons = [
      ...[gamePuzzleView.btn_speed, strugleView.right_btn, treat_btn, hide_btn, exhide_btn, install_btn, pick_btn, attk_btn].map((button) => ["E", button] as const),
      ["Q", gamePuzzleView.btn_exit],
      ["Q", skill_btn],
      ["R", selfSkill_btn],
      ["R", traction_btn],
      ["F", call_btn],
      ["C", transfer_btn],
      ["C", sneak_btn],
      ["1", propBox.icon1],
      ["2", propBox.icon2],
      ["3", propBox.icon3],
    ];
    for (const box of [view.btnBox, view.propBox]) assign(box, { scaleX: SMALL, scaleY: SMALL });
    for (const [key, button] of this.buttons) faceOf(button).addChild(assign(new Label(), { ...LOOK, text: key }));
    // Whoever steers by keys knows them, and sees no stick any more.
    for (const [text, centerY] of STICK) view.rocker.addChild(assign(new Label(), { ...LOOK, text, centerX: 0, centerY }));
    // What hands show to fingers, words and keys tell here.
    const { guideView } = view;
    const hands = [guideView.caption(GuideCaption.look)!, guideView.caption(GuideCaption.walk)!, guideView.cAni4, guideView.cAni17, guideView.cAni18];
    for (const hand of hands) hand.alpha = 0;
    view.rocker.on("mousedown", this, () => (view.rocker.alpha = 1));
    // Those that were pressed before the match.
    for (const [key] of this.buttons) keyboard.takePress(codeOf(key));
    timer.frameLoop(1, this, this.look);
  }

  stop(): void {
    timer.clearAll(this);
  }

  private look(): void {
    // Whoever steers by keys needs no stick.
    if (STEERING.some((key) => keyboard.isDown(codeOf(key)))) this.view.rocker.alpha = 0;
    for (const key of new Set(this.buttons.map(([name]) => name))) {
      if (keyboard.takePress(codeOf(key))) this.tap(key);
    }
  }

  /** At once: who strikes doesn't wait for its own finger to rise. */
  private tap(key: string): void {
    const button = this.buttons.find(([name, node]) => name === key && isSeen(node))?.[1];
    if (!button) return;
    const { x, y } = button.localToStage({ x: button.width / 2, y: button.height / 2 });
    stage.pointer("down", codeOf(key), x, y);
    stage.pointer("up", codeOf(key), x, y);
  }
}
