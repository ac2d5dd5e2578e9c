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

/** The mouse is 0, fingers count from 1. */
function touchIdOf(event: PointerEvent): number {
  return event.pointerType === "mouse" ? 0 : event.pointerId;
}

/** Converts a position on the page to the stage, which may be rotated. */
export function toStage(frame: HTMLElement, clientX: number, clientY: number): { x: number; y: number } {
  const box = frame.getBoundingClientRect();
  const upright = box.height > box.width;
  const [x, y] = upright
    ? [(clientY - box.top) / box.height, (box.right - clientX) / box.width]
    : [(clientX - box.left) / box.width, (clientY - box.top) / box.height];
  return { x: x * stage.width, y: y * stage.height };
}

/** Scrolls the panel below the mouse. */
function scroll(x: number, y: number, distance: number): void {
  let node: Node2D | undefined = stage.inputEnabled ? hitTest(stage, x, y) : undefined;
  while (node && !(node instanceof Panel)) node = node.parent;
  node?.turnWheel(distance);
}

/** Collects pointer events and passes them to the stage at the next tick. */
export function listenToPointers(frame: HTMLElement): void {
  let inputs: Input[] = [];
  /** Positions of the fingers on the page. */
  const fingers = new Map<number, Point>();
  const record = (kind: PointerKind, event: PointerEvent) => {
    const id = touchIdOf(event);
    if (kind === "up" || kind === "cancel") fingers.delete(id);
    else if (event.pointerType === "touch" && (kind === "down" || fingers.has(id)))
      fingers.set(id, { x: event.clientX, y: event.clientY });
    const input = { kind, id, ...toStage(frame, event.clientX, event.clientY) };
    // Of successive movements only the last one counts.
    const last = [...inputs].reverse().find((other) => other.id === id);
    if (kind === "move" && last?.kind === "move") assign(last, input);
    else inputs.push(input);
  };
  const listen = (
    name: "pointerdown" | "pointermove" | "pointerup" | "pointercancel" | "pointerleave",
    kind: PointerKind,
  ) => frame.addEventListener(name, (event) => record(kind, event));

  frame.addEventListener("pointerdown", (event) => {
    // The text field needs its own pointer events.
    if (!(event.target instanceof HTMLTextAreaElement)) frame.setPointerCapture(event.pointerId);
  });
  listen("pointerdown", "down");
  listen("pointermove", "move");
  listen("pointerup", "up");
  listen("pointercancel", "cancel");
  listen("pointerleave", "cancel");
  // The system may end a touch without an event; the next touch event shows which ones remain.
  const cancelLost = ({ touches }: TouchEvent) => {
    const there = Array.from(touches, ({ clientX: x, clientY: y }) => ({ x, y }));
    for (const id of lostFingers(fingers, there)) {
      inputs.push({ kind: "cancel", id, ...toStage(frame, fingers.get(id)!.x, fingers.get(id)!.y) });
      fingers.delete(id);
    }
  };
  for (const name of ["touchstart", "touchend", "touchcancel"] as const)
    frame.addEventListener(name, cancelLost, { passive: true });
  const noteWheel = ({ clientX, clientY, deltaY }: WheelEvent) => {
    const { x, y } = toStage(frame, clientX, clientY);
    scroll(x, y, deltaY);
  };
  frame.addEventListener("wheel", noteWheel, { passive: true });
  frame.addEventListener("contextmenu", (event) => event.preventDefault());

  // Hidden pages miss the ends of touches.
  const releaseAll = () => {
    fingers.clear();
    stage.cancelTouches();
  };
  device.onHide(releaseAll);
  addEventListener("blur", releaseAll);

  ticks.add("input", frame, () => {
    const now = inputs;
    inputs = [];
    for (const { kind, id, x, y } of now) stage.pointer(kind, id, x, y);
  });
}
