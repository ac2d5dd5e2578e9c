import type { AnyClass } from "./engine/base/classRegistry.ts";
import { SaoGuangBtn } from "./script/item/SaoGuangBtn.ts";

/** Screens and widgets by the path under which layouts and the screen table name them. */
export const scripts: Readonly<Record<string, AnyClass>> = {
  "script/item/SaoGuangBtn": SaoGuangBtn,
};
