import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { marker } from "../parts/marker.ts";

const PLATE_PICTURE = "gameiii/game_gemstone_hearing_floor.png";

/** Marks that show fallen hiders to the catcher. */
export const FallBossindicationViewUI = defineLayout("ui.item.FallBossindicationViewUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/FallBossindicationView", width: 1334, height: 750, mouseEnabled: false },
  child: [marker(1, PLATE_PICTURE, 41, true), marker(2, PLATE_PICTURE, 42, true), marker(3, PLATE_PICTURE, 42, true), marker(4, PLATE_PICTURE, 42, true)],
});
export type FallBossindicationViewUI = InstanceType<typeof FallBossindicationViewUI>;
