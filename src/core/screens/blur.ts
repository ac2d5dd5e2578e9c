import { Blur } from "../../engine/stage/Blur.ts";
import type { ScreenEntry } from "../ScreenTable.ts";
import { openScreens, topUI } from "./openScreens.ts";

const STRENGTH = 7.5;

export const blur = {
  /** A dialog calls it while it wakes: the screen that it covers is still the top one then. */
  blurTopUI(entry: ScreenEntry): void {
    const top = topUI();
    if (openScreens.length > 1 && top?.$uiConfig === entry) top.filters = [new Blur(STRENGTH)];
  },

  removeBlurfliter(): void {
    for (const screen of openScreens) screen.filters = [];
  },
};
