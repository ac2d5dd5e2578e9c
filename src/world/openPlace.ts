import { fetchPicture } from "../core/fetchPicture.ts";
import { fetchPicturesOf } from "../core/fetchPicturesOf.ts";
import { inTheDark } from "../core/inTheDark.ts";
import type { ScreenEntry } from "../core/ScreenTable.ts";
import type { UIBaseView } from "../core/UIBaseView.ts";
import { UIManager } from "../core/UIManager.ts";
import { classRegistry } from "../engine/base/classRegistry.ts";
import { createView } from "../engine/stage/createView.ts";
import type { LayoutNode } from "../engine/stage/LayoutRecord.ts";
import { rehearsal } from "../engine/stage/rehearsal.ts";
import { stage } from "../engine/stage/stage.ts";
import type { View } from "../engine/stage/View.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";

const NOT_OPEN = "这里还没有开放，敬请期待！";
/** Time for which a screen waits for its pictures, in ms. */
const PICTURE_TIMEOUT = 1000;

/** Whether the game has this screen. */
export function isPlaceOpen(entry: ScreenEntry): boolean {
  return classRegistry.get(entry.class) !== undefined;
}

interface ScreenClass {
  uiView?: LayoutNode;
  /** Pictures that depend on the player's save. */
  morePictures?(): readonly string[];
}

/** Loads the pictures of a screen. */
export async function fetchPlace(entry: ScreenEntry): Promise<void> {
  const screen = classRegistry.get(entry.class) as ScreenClass | undefined;
  if (screen) await Promise.all([fetchPicturesOf(screen), ...(screen.morePictures?.() ?? []).map(fetchPicture)]);
}

const rehearsed = new Set<ScreenEntry>();

/** Prepares a screen, because drawing it for the first time takes long. */
export async function preparePlace(entry: ScreenEntry): Promise<void> {
  await fetchPlace(entry);
  if (rehearsed.has(entry)) return;
  rehearsed.add(entry);
  rehearsal.take(createView<View>(classRegistry.get(entry.class)!));
}

/** Opens a screen with its pictures, or tells the player that it doesn't exist yet. */
export async function openPlace<View extends UIBaseView>(
  entry: ScreenEntry<View>,
  data?: View["dataSource"],
): Promise<void> {
  if (!isPlaceOpen(entry)) return UIManager.showTips(NOT_OPEN);
  stage.blockInput(entry);
  await Promise.race([fetchPlace(entry), runningTimer.wait(PICTURE_TIMEOUT, entry)]);
  stage.allowInput(entry);
  UIManager.openUI(entry, data);
}

/** Opens a screen while everything is dark. */
export async function openPlaceInTheDark<View extends UIBaseView>(
  entry: ScreenEntry<View>,
  data?: View["dataSource"],
  fadeIn?: number,
  delay?: number,
): Promise<void> {
  if (!isPlaceOpen(entry)) return openPlace(entry);
  void fetchPlace(entry);
  await inTheDark(() => openPlace(entry, data), { dark: [fadeIn, delay] });
}
