/*
 * Paints a black box first and the splash picture over it, scaled by 0.6 from 1800x750 to 1080x450
 * and centred, so black shows around the picture.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** Splash screen. */
export const LogoViewUI = defineLayout("ui.view.LogoViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/LogoView", width: 1334, height: 750 },
  child: [
    { type: "Box", props: { ...wholeStage, bgColor: "#000000" } },
    {
      type: "Image",
      props: {
        skin: "loading/kaipin.png",
        width: 1800, height: 750, centerX: 0, centerY: 0, scaleX: 0.6, scaleY: 0.6,
      },
    },
  ],
});
export type LogoViewUI = InstanceType<typeof LogoViewUI>;
