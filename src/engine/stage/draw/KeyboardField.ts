/*
 * Moves one textarea over the text field being edited and passes text both ways. Editing starts
 * with a touch on an editable field, or when `update` notices a new `TextField.focused`. It
 * usually ends by blurring the area, whose listener calls `close`. `field` is undefined while
 * nothing is edited.
 */
import { hitTest } from "../hitTest.ts";
import { stage } from "../stage.ts";
import { TextField } from "../TextField.ts";
import { toStage } from "./listenToPointers.ts";

/** A text area over the edited text field, which opens the keyboard on phones. */
export class KeyboardField {
  private readonly frame: HTMLElement;
  private readonly area = document.createElement("textarea");
  private field: TextField | undefined;

  constructor(frame: HTMLElement) {
    this.frame = frame;
    this.area.style.display = "none";
    // Ignores unfinished input of an input method.
    this.area.addEventListener("input", ({ isComposing }) => isComposing || this.typed());
    // Takes over the finished text, which the listener above skipped while it was being composed.
    this.area.addEventListener("compositionend", () => this.typed());
    this.area.addEventListener("blur", () => this.close());
    this.area.addEventListener("keydown", (event) => {
      event.stopPropagation();
      // The key belongs to the input method then.
      if (event.isComposing) return;
      // In a multiline field, Enter keeps its usual effect and inserts a line break.
      if (event.key === "Escape" || (event.key === "Enter" && !this.field?.multiline)) this.area.blur();
    });
    frame.append(this.area);
    // Phones open the keyboard only in response to the touch itself, not in the next tick.
    frame.addEventListener("pointerup", (event) => {
      // Touches on the area are left to the browser, for example to move the caret.
      if (event.target === this.area) return;
      const { x, y } = toStage(frame, event.clientX, event.clientY);
      const hit = stage.inputEnabled ? hitTest(stage, x, y) : undefined;
      if (hit instanceof TextField && hit.editable) this.open(hit);
      else this.area.blur();
    });
  }

  /** Follows the text field, which may move, disappear or request the keyboard. */
  update(): void {
    const asked = TextField.focused;
    if (asked !== this.field) {
      if (asked) this.open(asked);
      else this.area.blur();
    }
    if (!this.field) return;
    if (!this.field.displayedInStage) this.area.blur();
    else this.place(this.field);
  }

  private open(field: TextField): void {
    // Touching the same field again mustn't reset the text and the caret.
    if (this.field === field) return;
    // Takes the focus from the previous field while `field` still refers to it.
    this.close();
    this.field = field;
    field.focus = true;
    this.area.value = field.text;
    // Must come before `focus`, as a hidden element can't be focused. Setting `cssText` in `place`
    // also removes `display: none`.
    this.place(field);
    this.area.focus({ preventScroll: true });
  }

  private close(): void {
    const field = this.field;
    // Cleared first, so that a blur caused by hiding the area finds nothing left to close.
    this.field = undefined;
    this.area.style.display = "none";
    if (field) field.focus = false;
  }

  private typed(): void {
    const field = this.field;
    if (!field) return;
    field.type(this.area.value);
    // The field may have changed the input. Equal text isn't written back, because that could move
    // the caret.
    if (field.text !== this.area.value) this.area.value = field.text;
  }

  private place(field: TextField): void {
    // CSS pixels per unit of the stage: a frame 375 high and a stage 750 high give 0.5.
    const scale = this.frame.clientHeight / stage.height;
    const from = field.localToStage({ x: 0, y: 0 });
    const to = field.localToStage({ x: field.width, y: field.height });
    // Includes the field's own scaling. If a field 200 wide spans 300 on the stage, a scale of 0.5
    // gives 1.5 × 0.5 = 0.75. Sizes below can thus stay in the field's units.
    const zoom = ((to.x - from.x) / field.width) * scale;
    const [top, right, bottom, left] = field.margins;
    // Centres a single line: with a height of 40 and a line height of 24, 8 are added above.
    const above = field.multiline ? 0 : Math.max(0, (field.height - field.lineHeight) / 2);
    this.area.style.cssText =
      `position:absolute;left:${from.x * scale}px;top:${from.y * scale}px;box-sizing:border-box;resize:none;` +
      `width:${field.width}px;height:${field.height}px;transform-origin:0 0;transform:scale(${zoom});` +
      `padding:${top + above}px ${right}px ${bottom}px ${left}px;margin:0;border:0;outline:0;background:none;overflow:hidden;` +
      `font:${field.cssFont};line-height:${field.lineHeight}px;text-align:${field.align};color:${field.color};` +
      `white-space:${field.multiline ? "pre-wrap" : "pre"};user-select:text;-webkit-user-select:text`;
  }
}
