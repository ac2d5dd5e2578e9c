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

/** ms that must lie between two clicks on one button */
const INTERVAL = 300;
/** How much a pressed node grows, and how long that takes in ms. */
const PRESS_GROWTH = 0.05;
const PRESS_TIME = 200;

interface Binding {
  /** Called for each accepted click, before the handler. */
  sound?: () => void;
  passThrough?: boolean;
}

export const clickSound = { skipNext: false };

const playSound = () => GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);

/** A handler that plays a sound of its own sets `skipNext` before it returns. */
function playSoundUnlessSkipped(): void {
  if (clickSound.skipNext) clickSound.skipNext = false;
  else playSound();
}

/** Scales of nodes that are pressed, or just let go. */
const restingScales = new WeakMap<Node2D, { scaleX: number; scaleY: number }>();

/** A node that is bound again while it is pressed must not take its grown scale for its own. */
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
  /** Another finger that is let go here belongs to somebody else. */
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
    interval = INTERVAL,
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
 * Bind a node's click; whatever else listened to the node is gone. Clicks that follow too fast are ignored.
 * The handler gets `args` and then the event. `once`: only the first accepted click counts.
 */
export const clicks = {
  /** The common button sound follows the handler. */
  addClick: bind({ sound: () => timer.callLater(clickSound, playSoundUnlessSkipped) }),
  addClickNoSound: bind({}),
  /** For cells of lists: what lies around the node hears of the touch too. */
  addClickPassThrough: bind({ sound: playSound, passThrough: true }),
};
