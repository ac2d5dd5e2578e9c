import { assign } from "../../../engine/base/assign.ts";
import { keyboard } from "../../../engine/device/keyboard.ts";
import { Label } from "../../../engine/stage/Label.ts";
import { Node2D } from "../../../engine/stage/Node2D.ts";
import { stage } from "../../../engine/stage/stage.ts";
import { timer } from "../../../engine/time/timer.ts";
import { GuideCaption } from "../../../framework/match/GuideCaption.ts";
import type { GameView } from "../../GameView.ts";

const WALK_KEYS = ["W", "A", "S", "D"];
const KEY_LABEL = {
  fontSize: 28,
  bold: true,
  color: "#f3e1a1",
  stroke: 3,
  strokeColor: "#1c252a",
  centerX: -36,
  centerY: -36,
  zOrder: 9,
  mouseEnabled: false,
} as const;

/** Buttons are smaller than on a phone, since they are pressed by keys. */
const BOX_SCALE = 0.7;

/** Texts above and below the walk keys, with their distance from the middle in pixels. */
const WALK_HINTS = [
  ["走动", -112],
  ["按住鼠标看四周", 112],
] as const;

/** Replace the tutorial's texts about tapping. */
const TUTORIAL_TEXTS = [
  [GuideCaption.work, "按E键，启动水晶机关"],
  [GuideCaption.prop, "按1键，戴上就隐形"],
  [GuideCaption.skill, "按Q键，施展技能"],
] as const;
const TUTORIAL_LABEL = { fontSize: 32, bold: true, color: "#fff3d0", stroke: 4, strokeColor: "#000000" } as const;

const codeOf = (key: string): number => key.charCodeAt(0);
/** The part of a button that is animated; the key label belongs to it. */
const faceOf = (button: Node2D & { btn?: Node2D }): Node2D => button.btn ?? button;
const isSeen = (node: Node2D): boolean => node.visible && node.alpha > 0 && (!node.parent || isSeen(node.parent));

/** Column and row of each key, counted from S. */
const KEY_PLACES = { W: [0, -1], A: [-1, 0], S: [0, 0], D: [1, 0] } as const;
/** Pixels. */
const KEY_DISTANCE = 70;
const KEY_SIZE = 60;
const LETTER = { fontSize: 30, bold: true, color: "#f3e1a1", centerX: 0, centerY: 0 } as const;

/** Draws the four walk keys as they lie on a keyboard. `middle`: centre of the group, in pixels. */
function walkKeys(middle: number): Node2D {
  const keys = assign(new Node2D(), { x: middle, y: middle + KEY_DISTANCE / 2, mouseEnabled: false });
  for (const [text, [column, row]] of Object.entries(KEY_PLACES)) {
    const key = assign(new Node2D(), {
      x: column * KEY_DISTANCE - KEY_SIZE / 2,
      y: row * KEY_DISTANCE - KEY_SIZE / 2,
      width: KEY_SIZE,
      height: KEY_SIZE,
      alpha: 0.85,
    });
    key.graphics.fillRect(0, 0, KEY_SIZE, KEY_SIZE, "#1c252a");
    key.graphics.strokeRect(0, 0, KEY_SIZE, KEY_SIZE, "#f3e1a1", 3);
    key.addChild(assign(new Label(), { ...LETTER, text }));
    keys.addChild(key);
  }
  return keys;
}

/** Keyboard control of the match buttons on a computer. Each button shows its key. */
export class ButtonKeys {
  private readonly buttons: readonly (readonly [key: string, button: Node2D])[];

  constructor(private readonly view: GameView) {
    const { hide_btn, exhide_btn, install_btn, treat_btn, pick_btn, attk_btn, skill_btn, selfSkill_btn } = view;
    const { call_btn, transfer_btn, traction_btn, sneak_btn, propBox, gamePuzzleView, strugleView } = view;
    this.buttons = [
      ...[
        gamePuzzleView.btn_speed,
        strugleView.right_btn,
        treat_btn,
        hide_btn,
        exhide_btn,
        install_btn,
        pick_btn,
        attk_btn,
      ].map((button) => ["E", button] as const),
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
    for (const box of [view.btnBox, view.propBox]) assign(box, { scaleX: BOX_SCALE, scaleY: BOX_SCALE });
    for (const [key, button] of this.buttons) faceOf(button).addChild(assign(new Label(), { ...KEY_LABEL, text: key }));
    this.showKeysForStick();
    // The hands of the tutorial show touches: hide them.
    const { guideView } = view;
    const hands = [
      guideView.caption(GuideCaption.look)!,
      guideView.caption(GuideCaption.walk)!,
      guideView.cAni4,
      guideView.cAni17,
      guideView.cAni18,
    ];
    for (const hand of hands) hand.alpha = 0;
    for (const [index, text] of TUTORIAL_TEXTS) {
      const caption = guideView.caption(index)!;
      const words = caption.getChildByName("words")!;
      words.visible = false;
      caption.addChild(assign(new Label(), { ...TUTORIAL_LABEL, text, x: words.x, y: words.y }));
    }
    // Forget keys that were pressed before the match.
    for (const [key] of this.buttons) keyboard.takePress(codeOf(key));
    timer.frameLoop(1, this, this.look);
  }

  stop(): void {
    timer.clearAll(this);
  }

  /** Shows the walk keys in place of the joystick, until the player uses them or drags the joystick with the mouse. */
  private showKeysForStick(): void {
    const { rocker } = this.view;
    const keys = rocker.addChild(walkKeys(rocker.radius));
    for (const [text, centerY] of WALK_HINTS)
      rocker.addChild(assign(new Label(), { ...KEY_LABEL, text, centerX: 0, centerY }));
    const stick = [rocker.roker, rocker.stick];
    for (const part of stick) part.alpha = 0;
    rocker.on("mousedown", this, () => {
      for (const part of [rocker, ...stick]) part.alpha = 1;
      keys.visible = false;
    });
  }

  private look(): void {
    // Hide the joystick as soon as the player walks with keys.
    if (WALK_KEYS.some((key) => keyboard.isDown(codeOf(key)))) this.view.rocker.alpha = 0;
    for (const key of new Set(this.buttons.map(([name]) => name))) {
      if (keyboard.takePress(codeOf(key))) this.tap(key);
    }
  }

  /** Presses and releases the button of this key. */
  private tap(key: string): void {
    const button = this.buttons.find(([name, node]) => name === key && isSeen(node))?.[1];
    if (!button) return;
    const { x, y } = button.localToStage({ x: button.width / 2, y: button.height / 2 });
    stage.pointer("down", codeOf(key), x, y);
    stage.pointer("up", codeOf(key), x, y);
  }
}
