/*
 * Makes an exhibit of each entry in `ScreenTable`. Showing one prepares the save and then opens
 * the screen through `UIManager`.
 */
import { type ScreenEntry, ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import type { Exhibit } from "./Exhibit.ts";
import { fromAddress, openSave } from "./openSave.ts";

async function show(entry: ScreenEntry): Promise<() => void> {
  await openSave();
  // Without `data` in the address the screen gets an empty object, not `undefined`.
  UIManager.openUI(entry, fromAddress("data"));
  return () => UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
}

/** Any screen, with any save and opening data: `/dev/?save={"gold":5}&data={"isguide":true}#screen/IndexView`. */
export const screens: Exhibit[] = Object.entries(ScreenTable).map(([name, entry]) => ({
  name: `screen/${name}`,
  show: () => show(entry),
}));
