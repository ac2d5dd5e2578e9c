import { CommonUtils } from "../../../core/CommonUtils.ts";
import { TweenTimeline } from "../../../core/TweenTimeline.ts";
import { assign } from "../../../engine/base/assign.ts";
import { Node2D } from "../../../engine/stage/Node2D.ts";

/** The sweeping light: pixels beyond the node, opacity, and ms per pixel. */
const BAND_OVERHANG = 10;
const BAND_ALPHA = 0.3;
const BAND_PACE = 4;

const hasMask = (node: Node2D) => node.children.some(({ renderType }) => renderType === "mask");

/** Looping effects that attract attention. They run until the timelines of the node are cleared. Times in ms. */
export const UiTweenEffects = {
  shake(node: Node2D, pause?: number, unit?: number): void {
    TweenTimeline.clear(node);
    CommonUtils.shakeLoop(node, pause, unit);
  },

  breathe(node: Node2D, pause?: number, duration?: number): TweenTimeline {
    TweenTimeline.clear(node);
    return CommonUtils.breatheLoop(node, pause, duration);
  },

  /** Moves a slanted band of light over the node. Returns the band, which owns the timeline. `band`: width in pixels. */
  sweep(node: Node2D, band = 30, pause = 2000): Node2D {
    const { width, height } = node;
    const light = node.addChild(assign(new Node2D(), { x: -width, alpha: BAND_ALPHA }));
    const [top, bottom] = [-BAND_OVERHANG, height + BAND_OVERHANG];
    light.graphics.fillPolygon([top, top, top + band, top, bottom, bottom, bottom - band, bottom], "#ffffff");
    if (!hasMask(node)) node.addChild(assign(new Node2D(), { renderType: "mask", width, height, bgColor: "#000000" }));
    TweenTimeline.get(light, { loop: true })
      .wait(pause)
      .to({ x: width }, width * BAND_PACE);
    return light;
  },
};
