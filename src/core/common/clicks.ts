import type { Handler } from "../../engine/base/EventDispatcher.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { PointerEvent2D } from "../../engine/stage/PointerEvent2D.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { timer } from "../../engine/time/timer.ts";
import { EventName } from "../EventName.ts";
import { GlobalEvents } from "../GlobalEvents.ts";
import { TweenTimeline } from "../TweenTimeline.ts";
import { centreAnchor } from "./centreAnchor.ts";

/** Minimum time between two clicks of a button, in ms. */
const CLICK_INTERVAL = 300;
/** Change of the scale while pressed. */
const PRESS_GROWTH = 0.05;
const PRESS_TIME = 200; // ms

interface Binding {
  /** Called for each accepted click before the handler. */
  sound?: () => void;
  passThrough?: boolean;
}

export const clickSound = { skipNext: false };

const playSound = () => GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);

/** Handlers with a sound of their own set `skipNext`. */
function playSoundUnlessSkipped(): void {
  if (clickSound.skipNext) clickSound.skipNext = false;
  else playSound();
}

/** Original scales of nodes that are pressed or being released. */
const restingScales = new WeakMap<Node2D, { scaleX: number; scaleY: number }>();

/** Restores the scale of a pressed node before it is bound again. */
function endPress(node: Node2D): void {
  const resting = restingScales.get(node);
  if (!resting) return;
  TweenTimeline.clear(node);
  assign(node, resting);
  restingScales.delete(node);
}

function growWhilePressed(node: Node2D, stop: (event: PointerEvent2D) => void): void {
  endPress(node);
  const { scaleX, scaleY } = node;
  const grown = (scale: number) => scale + (scale > 0 ? PRESS_GROWTH : -PRESS_GROWTH);
  const scaleTo = (x: number, y: number) => TweenTimeline.once(node).to({ scaleX: x, scaleY: y }, PRESS_TIME);
  /** The finger that presses the button; others are ignored. */
  let finger: number | undefined;
  const release = (event: PointerEvent2D) => {
    if (event.touchId !== finger) return;
    finger = undefined;
    stop(event);
    scaleTo(scaleX, scaleY).call(() => restingScales.delete(node));
  };
  node.on("mousedown", node, (event: PointerEvent2D) => {
    finger = event.touchId;
    stop(event);
    restingScales.set(node, { scaleX, scaleY });
    scaleTo(grown(scaleX), grown(scaleY));
  });
  node.on("mouseup", node, release);
  node.on("mouseout", node, release);
}

function bind({ sound, passThrough }: Binding) {
  const stop = (event: PointerEvent2D) => {
    if (!passThrough) event.stopPropagation();
  };
  return (
    node: Node2D,
    handler: Handler,
    caller: unknown,
    once = false,
    interval = CLICK_INTERVAL,
    args: readonly unknown[] = [],
  ): void => {
    let last = 0;
    const click = (event: PointerEvent2D) => {
      const now = runningClock.now();
      stop(event);
      if (Math.abs(now - last) < interval) return;
      last = now;
      if (once) node.off("click", caller, click);
      sound?.();
      handler.apply(caller, [...args, event]);
    };
    node.offAll();
    node.on("click", caller, click);
    centreAnchor(node);
    growWhilePressed(node, stop);
  };
}

/**
 * Bind a node's click and remove its other listeners. Handlers receive `args`, then the event. `once`: accepts a single
 * click. Clicks in quick succession are ignored.
 */
export const clicks = {
  /** Plays the common click sound after the handler. */
  addClick: bind({ sound: () => timer.callLater(clickSound, playSoundUnlessSkipped) }),
  addClickNoSound: bind({}),
  /** For cells of lists: the node's parents receive the events, too. */
  addClickPassThrough: bind({ sound: playSound, passThrough: true }),
};
