import { Blur } from "../../engine/stage/Blur.ts";
import type { ScreenEntry } from "../ScreenTable.ts";
import { openScreens, topUI } from "./openScreens.ts";

const BLUR_STRENGTH = 7.5;

export const blur = {
  /** Blurs the screen below a new dialog. Called while the dialog opens, when that screen is still on top. */
  blurTopUI(entry: ScreenEntry): void {
    const top = topUI();
    if (openScreens.length > 1 && top?.$uiConfig === entry) top.filters = [new Blur(BLUR_STRENGTH)];
  },

  removeBlurfliter(): void {
    for (const screen of openScreens) screen.filters = [];
  },
};
