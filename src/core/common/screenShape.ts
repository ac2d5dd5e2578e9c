import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { services, type SystemInfo } from "../services.ts";

const info = () => services.platform.getSystemInfoSync();

/** Mini-game shells tell the size of their window; elsewhere the stage has the window's shape. */
function size({ windowWidth = 0, windowHeight = 0, screenWidth = 0, screenHeight = 0 }: SystemInfo): [number, number] {
  const { isNone, isFerrun, isOskel } = services.platform;
  if (isNone || isFerrun) return [stage.width, stage.height];
  return isOskel ? [screenWidth, screenHeight] : [windowWidth, windowHeight];
}

/** Long phones, and notches or buttons that cover a part of the stage. */
export const screenShape = {
  /** More than twice as wide as high: such phones have a notch. */
  isWideScreen(): boolean {
    const system = info();
    if (!system) return false;
    const [width, height] = size(system);
    return width > height * 2;
  },

  /** @agreed */
  isTallWindow(): boolean {
    const { windowWidth, windowHeight } = info() ?? {};
    return windowWidth !== undefined && windowHeight !== undefined && windowHeight >= windowWidth * 2;
  },

  /** Moves a node down, out from under the shell's own button. @agreed */
  fitBelowMenuButton(node: Node2D): void {
    const button = services.platform.getMenuButtonBoundingClientRect();
    if (info() && button) node.y += screenShape.screenToStage(button.bottom) + 2;
  },

  /** Pixels of the page in units of the stage. */
  screenToStage(length: number): number {
    return (length * stage.height) / (info()?.windowHeight ?? 1334);
  },
};
