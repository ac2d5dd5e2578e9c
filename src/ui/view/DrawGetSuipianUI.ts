/*
 * Centres the nodes that `signProgress` returns for `piecesIcon` above the shared dark layer.
 * `dimBackground` goes in as a whole node here, with none of its values changed.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dimBackground } from "../parts/dimBackground.ts";
import { signProgress } from "../parts/signProgress.ts";

/** Fragments of the star sign's character, after the player has drawn some. */
export const DrawGetSuipianUI = defineLayout("ui.view.DrawGetSuipianUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/DrawGetSuiPian", width: 1334, height: 750, centerX: 0, centerY: 0 },
  child: [
    dimBackground,
    {
      type: "Box",
      props: { var: "contentView", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [...signProgress("piecesIcon")],
    },
  ],
});
/**
 * The script is `script/DrawGetSuiPian`, with a capital P that the class name lacks.
 */
export type DrawGetSuipianUI = InstanceType<typeof DrawGetSuipianUI>;
