import type { ScreenEntry } from "../core/ScreenTable.ts";
import type { UIBaseView } from "../core/UIBaseView.ts";
import { UIManager } from "../core/UIManager.ts";
import { classRegistry } from "../engine/base/classRegistry.ts";

const NOT_OPEN = "这里还没有开放，敬请期待！";

/** Whether the game has this screen yet. */
export function isPlaceOpen(entry: ScreenEntry): boolean {
  return classRegistry.get(entry.class) !== undefined;
}

/** Opens a screen, or says that this part of the castle isn't open yet. */
export function openPlace(entry: ScreenEntry, data?: unknown): UIBaseView | undefined {
  if (isPlaceOpen(entry)) return UIManager.openUI(entry, data);
  UIManager.showTips(NOT_OPEN);
  return undefined;
}

/** The same, while everything is dark. */
export async function openPlaceInTheDark(entry: ScreenEntry, data?: unknown, fadeIn?: number, delay?: number): Promise<void> {
  if (!isPlaceOpen(entry)) return void openPlace(entry);
  await UIManager.playDarkPageAni(true, fadeIn, delay);
  UIManager.openUI(entry, data);
  await UIManager.playDarkPageAni(false);
}
