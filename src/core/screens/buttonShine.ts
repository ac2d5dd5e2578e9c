/*
 * Delays the effect of a button press by a second while an overlay with the button's own picture
 * shines on it. The press starts the sound, adds the overlay as a child of the button and sets a
 * timer, which removes the overlay and then runs the callback. The busy flag is shared by all
 * buttons, so a press on a second button during the shine is dropped along with its callback.
 */
import { assign } from "../../engine/base/assign.ts";
import { classRegistry } from "../../engine/base/classRegistry.ts";
import { createView } from "../../engine/stage/createView.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import type { Timeline } from "../../engine/stage/Timeline.ts";
import type { View } from "../../engine/stage/View.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { CommonUtils } from "../CommonUtils.ts";
import { SoundMgr } from "../SoundMgr.ts";
import { blockInput } from "./blockInput.ts";

interface Shine extends View {
  home_turtle_mode: Picture;
  home_turtle_mask: Picture;
  home_turtle_glow: Picture;
  ani1: Timeline;
}

const SHINE_TIME = 1000; // ms

let busy = false;

/** The node itself or the first picture in it. */
function pictureOf(node: Node2D): Picture | undefined {
  if (node instanceof Picture) return node;
  // Searches depth first, so a picture nested in the first child wins over a second child that is
  // a picture itself.
  for (const child of node.children) {
    const picture = pictureOf(child);
    if (picture) return picture;
  }
  return undefined;
}

function shineOver(button: Node2D): Shine | undefined {
  const Overlay: (new () => Shine) | undefined = classRegistry.get("script/item/SaoGuangBtn");
  // Without the overlay class the press still works: the callback runs after the same second, just
  // without a shine.
  if (!Overlay) return undefined;
  const shine = createView(Overlay);
  const { skin, width, height } = pictureOf(button) ?? { skin: "", width: NaN, height: NaN };
  for (const picture of [shine.home_turtle_mode, shine.home_turtle_mask, shine.home_turtle_glow]) {
    assign(picture, { skin, width, height });
  }
  // The pictures are centred, so the changed size matters.
  shine.home_turtle_mode.parent?.place();
  shine.centerX = shine.centerY = 0;
  button.addChild(shine);
  shine.ani1.play(0, false);
  return shine;
}

/**
 * Plays a shine over a pressed button, then calls `onDone`. Ignores further presses meanwhile. `blocksInput`: blocks
 * all touches, too.
 */
export function ButtonSaoGuangAni(
  button: Node2D,
  onDone?: (() => void) | null,
  _unused?: unknown,
  blocksInput?: boolean,
): void {
  // Flag and sound come before the busy check, so a dropped press still triggers the sound; the
  // timer already running resets the flag.
  CommonUtils.StopPlayclicksound = true;
  SoundMgr.instance.playSoundByName("buttonImpact");
  if (busy) return;
  busy = true;
  if (blocksInput) blockInput(SHINE_TIME);
  const shine = shineOver(button);
  runningTimer.once(SHINE_TIME, ButtonSaoGuangAni, () => {
    // Released before the callback, so that the callback itself can start the next shine.
    busy = false;
    CommonUtils.StopPlayclicksound = false;
    shine?.destroy();
    onDone?.();
  });
}
