import { assign } from "../../engine/base/assign.ts";
import { classRegistry } from "../../engine/base/classRegistry.ts";
import { createView } from "../../engine/stage/createView.ts";
import { stage } from "../../engine/stage/stage.ts";
import type { Timeline } from "../../engine/stage/Timeline.ts";
import type { View } from "../../engine/stage/View.ts";
import { debugLog } from "../debugLog.ts";
import { StageConfig } from "../StageConfig.ts";
import { Layer } from "./Layer.ts";

interface CutPage extends View {
  ani1: Timeline;
}

let covering: CutPage | undefined;
let clearing: CutPage | undefined;

/** `letsThrough`: whether touches reach the screen below. */
function createPage(layout: string, letsThrough: boolean): CutPage | undefined {
  const Page: (new () => CutPage) | undefined = classRegistry.get(layout);
  if (!Page) return undefined;
  const page = createView(Page);
  assign(page, { left: 0, right: 0, height: stage.height, visible: false, zOrder: Layer.curtain });
  page.on("mousedown", page, () => debugLog("touch on the page cut"));
  page.mouseEnabled = !letsThrough;
  return stage.addChild(page);
}

function play(page: CutPage): Promise<void> {
  page.visible = true;
  // Scaled up on wide stages, to cover the corners.
  page.scaleX = page.scaleY = Math.max(1, stage.width / StageConfig.width);
  page.ani1.play(0, false);
  return new Promise((resolve) => page.ani1.once("complete", page, resolve));
}

/** Scene transition: a black band that covers the stage and uncovers it again. */
export const cutPages = {
  initDarkCutPageAni(): void {
    covering ??= createPage("ui.ani.CutToA_aniUI", false);
    clearing ??= createPage("ui.ani.CutToB_aniUI", true);
  },

  /** Covers the stage, which stays black, or uncovers it. */
  async playPageAni(cover: boolean): Promise<void> {
    cutPages.initDarkCutPageAni();
    if (!covering || !clearing) return;
    const other = cover ? clearing : covering;
    const played = play(cover ? covering : clearing);
    other.visible = false;
    await played;
    if (!cover) clearing.visible = false;
  },

  /** Removes the transition when the scene is left. */
  endPageAni(): void {
    for (const page of [covering, clearing]) if (page) page.visible = false;
  },
};
