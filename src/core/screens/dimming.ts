/*
 * Keeps a single dark picture and moves it directly below the screen that needs it. The picture is
 * created on first use and only taken off the stage when hidden, so it can be shown again.
 */
import { assign } from "../../engine/base/assign.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import type { PointerEvent2D } from "../../engine/stage/PointerEvent2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { Screen } from "./openScreens.ts";

/** Width by which it exceeds the stage on each side. */
const OVERLAP = 10;

let picture: Picture | undefined;

function createPicture(): Picture {
  const created = new Picture();
  assign(created, {
    skin: "game/black.png",
    alpha: 0.7,
    left: -OVERLAP,
    right: -OVERLAP,
    top: -OVERLAP,
    bottom: -OVERLAP,
  });
  created.on("mousedown", created, (event: PointerEvent2D) => event.stopPropagation());
  return created;
}

/** Darkens everything below a screen. */
export const dimming = {
  showMaskBg(screen: Screen): void {
    picture ??= createPicture();
    // Taken out first, so that it doesn't count in the screen's index. With the picture at 2 and
    // the screen at 3, the screen moves down to 2, the picture goes in there and the screen is at
    // 3 again.
    picture.removeSelf();
    picture.zOrder = screen.zOrder;
    stage.addChildAt(picture, stage.getChildIndex(screen));
  },

  hideMaskBg(): void {
    picture?.removeSelf();
  },

  checkMaskBg(screen: Screen): void {
    if (screen.$uiConfig?.mask) dimming.showMaskBg(screen);
    else dimming.hideMaskBg();
  },
};
