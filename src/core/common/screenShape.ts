import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { services, type SystemInfo } from "../services.ts";

const info = () => services.platform.getSystemInfoSync();

/** Size of the window: from the shell of a mini-game channel, else the stage's. */
function size({ windowWidth = 0, windowHeight = 0, screenWidth = 0, screenHeight = 0 }: SystemInfo): [number, number] {
  const { isNone, isFerrun, isOskel } = services.platform;
  if (isNone || isFerrun) return [stage.width, stage.height];
  return isOskel ? [screenWidth, screenHeight] : [windowWidth, windowHeight];
}

/** Shape of the screen, and parts covered by notches or buttons. */
export const screenShape = {
  /** Whether the screen is more than twice as wide as high, as phones with a notch are. */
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

  /** Moves a node below the shell's menu button. @agreed */
  fitBelowMenuButton(node: Node2D): void {
    const button = services.platform.getMenuButtonBoundingClientRect();
    if (info() && button) node.y += screenShape.screenToStage(button.bottom) + 2;
  },

  /** Converts CSS pixels to units of the stage. */
  screenToStage(length: number): number {
    return (length * stage.height) / (info()?.windowHeight ?? 1334);
  },
};
