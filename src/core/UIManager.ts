import { advertRules } from "./screens/advertRules.ts";
import { blur } from "./screens/blur.ts";
import { ButtonSaoGuangAni } from "./screens/buttonShine.ts";
import { cutPages } from "./screens/cutPages.ts";
import { darkBox } from "./screens/darkBox.ts";
import { dimming } from "./screens/dimming.ts";
import { popTween } from "./screens/popTween.ts";
import { screenStack } from "./screens/screenStack.ts";
import { tips } from "./screens/tips.ts";
import { TweenTo } from "./screens/TweenTo.ts";

/** Manages the open screens, and everything drawn over or behind them. */
export const UIManager = {
  ...screenStack,
  ...darkBox,
  ...cutPages,
  ...dimming,
  ...popTween,
  ...blur,
  ...tips,
  ...advertRules,
  ButtonSaoGuangAni,
  TweenTo,
};
