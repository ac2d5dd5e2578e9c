/*
 * Provides four markers with the same picture, told apart by their numbers. The root takes no
 * mouse input, so touches aren't caught by the arrows.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { marker } from "../parts/marker.ts";

/**
 * Shared by all four markers, so they can't drift apart.
 */
const ARROW_PICTURE = "gameiii/game_sound.png";

/** Arrows towards audible characters behind walls. */
export const indicationViewUI = defineLayout("ui.item.indicationViewUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/indicationView", width: 1334, height: 750, mouseEnabled: false },
  child: [marker(1, ARROW_PICTURE, 42, false), marker(2, ARROW_PICTURE, 42, false), marker(3, ARROW_PICTURE, 42, false), marker(4, ARROW_PICTURE, 42, false)],
});
/**
 * Instance type of the arrow view.
 */
export type indicationViewUI = InstanceType<typeof indicationViewUI>;
