/*
 * Shows what `signProgress` returns for `chipIcon` in a centred box above a dark layer. Only the
 * props of `dimBackground` are copied, so alpha 0.5 applies here without touching the shared part.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dimBackground } from "../parts/dimBackground.ts";
import { signProgress } from "../parts/signProgress.ts";

/** Fragments of the star sign's character, when the player returns to the cards. */
export const DrawConstellationViewUI = defineLayout("ui.view.DrawConstellationViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/DrawContinueView", width: 1334, height: 750, centerX: 0, centerY: 0 },
  child: [
    { type: "Box", props: { ...dimBackground.props, alpha: 0.5 } },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [...signProgress("chipIcon")],
    },
  ],
});
/**
 * The script behind this view has a different name, `script/DrawContinueView`.
 */
export type DrawConstellationViewUI = InstanceType<typeof DrawConstellationViewUI>;
