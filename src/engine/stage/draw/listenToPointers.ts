import { assign } from "../../base/assign.ts";
import { device } from "../../device/device.ts";
import { ticks } from "../../time/ticks.ts";
import { hitTest } from "../hitTest.ts";
import type { Node2D } from "../Node2D.ts";
import { Panel } from "../Panel.ts";
import type { Point } from "../Point.ts";
import { stage } from "../stage.ts";
import type { PointerKind } from "../Touches.ts";
import { lostFingers } from "./lostFingers.ts";

interface Input {
  kind: PointerKind;
  id: number;
  x: number;
  y: number;
}

/** The page numbers pointers as it likes; the game's mouse is 0 and its fingers count from 1. */
function touchIdOf(event: PointerEvent): number {
  return event.pointerType === "mouse" ? 0 : event.pointerId;
}

/** From the page to the stage, also when the stage is turned. */
export function toStage(frame: HTMLElement, clientX: number, clientY: number): { x: number; y: number } {
  const box = frame.getBoundingClientRect();
  const upright = box.height > box.width;
  const [x, y] = upright
    ? [(clientY - box.top) / box.height, (box.right - clientX) / box.width]
    : [(clientX - box.left) / box.width, (clientY - box.top) / box.height];
  return { x: x * stage.width, y: y * stage.height };
}

/** The wheel scrolls the panel under the mouse. */
function scroll(x: number, y: number, distance: number): void {
  let node: Node2D | undefined = stage.inputEnabled ? hitTest(stage, x, y) : undefined;
  while (node && !(node instanceof Panel)) node = node.parent;
  node?.turnWheel(distance);
}

/** Keeps what happens on the page until the next tick takes it. */
export function listenToPointers(frame: HTMLElement): void {
  let inputs: Input[] = [];
  /** Where each finger is on the page. */
  const fingers = new Map<number, Point>();
  const note = (kind: PointerKind, event: PointerEvent) => {
    const id = touchIdOf(event);
    if (kind === "up" || kind === "cancel") fingers.delete(id);
    else if (event.pointerType === "touch" && (kind === "down" || fingers.has(id)))
      fingers.set(id, { x: event.clientX, y: event.clientY });
    const input = { kind, id, ...toStage(frame, event.clientX, event.clientY) };
    // Only the latest of several movements in a row matters.
    const last = [...inputs].reverse().find((other) => other.id === id);
    if (kind === "move" && last?.kind === "move") assign(last, input);
    else inputs.push(input);
  };
  const listen = (
    name: "pointerdown" | "pointermove" | "pointerup" | "pointercancel" | "pointerleave",
    kind: PointerKind,
  ) => frame.addEventListener(name, (event) => note(kind, event));

  frame.addEventListener("pointerdown", (event) => {
    // The text field keeps its own pointer, to move the caret.
    if (!(event.target instanceof HTMLTextAreaElement)) frame.setPointerCapture(event.pointerId);
  });
  listen("pointerdown", "down");
  listen("pointermove", "move");
  listen("pointerup", "up");
  listen("pointercancel", "cancel");
  // A finger is gone once it's lifted; a mouse is gone when it leaves the page.
  listen("pointerleave", "cancel");
  // A call, a notification or the edge of the screen may swallow a finger's end: the next touch shows who is still there.
  const forgetLost = ({ touches }: TouchEvent) => {
    const there = Array.from(touches, ({ clientX: x, clientY: y }) => ({ x, y }));
    for (const id of lostFingers(fingers, there)) {
      inputs.push({ kind: "cancel", id, ...toStage(frame, fingers.get(id)!.x, fingers.get(id)!.y) });
      fingers.delete(id);
    }
  };
  for (const name of ["touchstart", "touchend", "touchcancel"] as const)
    frame.addEventListener(name, forgetLost, { passive: true });
  const noteWheel = ({ clientX, clientY, deltaY }: WheelEvent) => {
    const { x, y } = toStage(frame, clientX, clientY);
    scroll(x, y, deltaY);
  };
  frame.addEventListener("wheel", noteWheel, { passive: true });
  frame.addEventListener("contextmenu", (event) => event.preventDefault());

  // Out of sight nobody hears of fingers that lift.
  const letGo = () => {
    fingers.clear();
    stage.cancelTouches();
  };
  device.onHide(letGo);
  addEventListener("blur", letGo);

  ticks.add("input", frame, () => {
    const now = inputs;
    inputs = [];
    for (const { kind, id, x, y } of now) stage.pointer(kind, id, x, y);
  });
}
