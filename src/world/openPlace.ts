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
/** ms that a screen waits for its pictures; later ones appear in it. */
const PATIENCE = 1000;

/** Whether the game has this screen yet. */
export function isPlaceOpen(entry: ScreenEntry): boolean {
  return classRegistry.get(entry.class) !== undefined;
}

interface ScreenClass {
  uiView?: LayoutNode;
  /** What it shows beside its layout's pictures, as the save stands now. */
  morePictures?(): readonly string[];
}

/** Fetches what a screen shows, so that it opens whole. */
export async function fetchPlace(entry: ScreenEntry): Promise<void> {
  const screen = classRegistry.get(entry.class) as ScreenClass | undefined;
  if (screen) await Promise.all([fetchPicturesOf(screen), ...(screen.morePictures?.() ?? []).map(fetchPicture)]);
}

const rehearsed = new Set<ScreenEntry>();

/** Makes ready what somebody may open soon: while a screen is new, it takes long to draw. */
export async function preparePlace(entry: ScreenEntry): Promise<void> {
  await fetchPlace(entry);
  if (rehearsed.has(entry)) return;
  rehearsed.add(entry);
  rehearsal.take(createView<View>(classRegistry.get(entry.class)!));
}

/** Opens a screen with its pictures, or says that this part of the castle isn't open yet. */
export async function openPlace<View extends UIBaseView>(
  entry: ScreenEntry<View>,
  data?: View["dataSource"],
): Promise<void> {
  if (!isPlaceOpen(entry)) return UIManager.showTips(NOT_OPEN);
  stage.blockInput(entry);
  await Promise.race([fetchPlace(entry), runningTimer.wait(PATIENCE, entry)]);
  stage.allowInput(entry);
  UIManager.openUI(entry, data);
}

/** The same, while everything is dark. */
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
