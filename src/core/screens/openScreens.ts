import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { ScreenEntry } from "../ScreenTable.ts";
import type { UIBaseView } from "../UIBaseView.ts";

export interface Screen extends UIBaseView {
  $uiConfig?: ScreenEntry;
  /** Node that is scaled down on narrow stages. */
  contentRoot?: Node2D;
}

/** The open screens from bottom to top. */
export const openScreens: Screen[] = [];

export function topUI(): Screen | undefined {
  return openScreens.at(-1);
}

export function findUI<View extends UIBaseView>(entry: ScreenEntry<View>): (View & Screen) | null {
  return (
    ([...openScreens].reverse().find((screen) => screen.$uiConfig === entry) as (View & Screen) | undefined) ?? null
  );
}
