import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { marker } from "../parts/marker.ts";

const ARROW = "gameiii/game_sound.png";

/** Arrows towards who is heard behind the walls. */
export const indicationViewUI = defineLayout("ui.item.indicationViewUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/indicationView", width: 1334, height: 750, mouseEnabled: false },
  child: [marker(1, ARROW, 42, false), marker(2, ARROW, 42, false), marker(3, ARROW, 42, false), marker(4, ARROW, 42, false)],
});
export type indicationViewUI = InstanceType<typeof indicationViewUI>;
