/*
 * Pulses a glow twice over a still artifact, then lets a ring spread and fade. Glow and ring share
 * the centre y -128, above the artifact's origin near its foot, so the burst seems to come out of
 * the glow.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The artifact of the alchemist's shop: its glow pulses, then a ring bursts from it. */
export const shop_artifact_aniUI = defineLayout("ui.ani.shop_artifact_aniUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          props: {
            name: "shop_artifact", skin: "commercializeIV/shop_artifact.png",
            anchorX: 0.5, anchorY: 0.95,
          },
        },
        {
          type: "Image",
          compId: 3,
          props: {
            name: "glow", skin: "game/glow_02.png",
            y: -128, anchorX: 0.5, anchorY: 0.5, scaleX: 3, scaleY: 4,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            name: "ring", skin: "game/Ring_02.png",
            y: -128, anchorX: 0.5, anchorY: 0.5, scaleX: 0, scaleY: 0,
            blendMode: "lighter",
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 3, keyframes: { alpha: [[0, 0], [5, 0.6], [10, 0.2], [15, 0.6], [20, 0]] } },
        {
          target: 4,
          keyframes: {
            scaleX: [[0, 1], [20, 1], [26, 3.8], [35, 4.5]],
            scaleY: [[0, 1], [20, 1], [26, 3.8], [35, 4.5]],
            alpha: [[0, 0], [20, 0], [26, 1], [35, 0]],
          },
        },
      ],
    },
  ],
});
/**
 * The glow peaks at 0.6 on frames 5 and 15 and is out at 20, just when the ring starts. The ring
 * needs its level keys from 0 to 20 to wait its turn; it then grows from 1 to 4.5 by 35. Before
 * playback its scale of 0 hides it, since its props set no alpha.
 */
export type shop_artifact_aniUI = InstanceType<typeof shop_artifact_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.shop_artifact_aniUI": shop_artifact_aniUI;
  }
}
