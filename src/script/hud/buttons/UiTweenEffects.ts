import { CommonUtils } from "../../../core/CommonUtils.ts";
import { TweenTimeline } from "../../../core/TweenTimeline.ts";
import { assign } from "../../../engine/base/assign.ts";
import { Node2D } from "../../../engine/stage/Node2D.ts";

/** How far the light reaches beyond its node, in pixels; how strong it is; and its ms for each pixel of the way. */
const OVERHANG = 10;
const STRENGTH = 0.3;
const PACE = 4;

const hasMask = (node: Node2D) => node.children.some(({ renderType }) => renderType === "mask");

/** Draw the eye to a part of the match screen, again and again, until its timelines are cleared. Times are ms. */
export const UiTweenEffects = {
  shake(node: Node2D, pause?: number, unit?: number): void {
    TweenTimeline.clear(node);
    CommonUtils.shakeLoop(node, pause, unit);
  },

  breathe(node: Node2D, pause?: number, duration?: number): TweenTimeline {
    TweenTimeline.clear(node);
    return CommonUtils.breatheLoop(node, pause, duration);
  },

  /** A slanted band of light, so many pixels wide, runs over the node. It has the timeline, and is returned. */
  sweep(node: Node2D, band = 30, pause = 2000): Node2D {
    const { width, height } = node;
    const light = node.addChild(assign(new Node2D(), { x: -width, alpha: STRENGTH }));
    const [top, bottom] = [-OVERHANG, height + OVERHANG];
    light.graphics.fillPolygon([top, top, top + band, top, bottom, bottom, bottom - band, bottom], "#ffffff");
    if (!hasMask(node)) node.addChild(assign(new Node2D(), { renderType: "mask", width, height, bgColor: "#000000" }));
    TweenTimeline.get(light, { loop: true }).wait(pause).to({ x: width }, width * PACE);
    return light;
  },
};
