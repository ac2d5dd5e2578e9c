/*
 * Puts six animation players and a return button on one view, with the players hidden until code
 * shows them. The bare imports load the animation modules, because the record names their classes
 * only as strings in `runtime` and nothing else here refers to them.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/cg01_aniUI.ts";
import "../ani/cg02_aniUI.ts";
import "../ani/cg03_aniUI.ts";
import "../ani/cg04_aniUI.ts";
import "../ani/cg05_aniUI.ts";
import "../ani/cg06_aniUI.ts";

/**
 * x 667 and y 375 are the middle of 1334 by 750. The `cg02_ani` node doesn't spread this object
 * and sets its own place, so it has to repeat `visible: false`.
 */
const player = { x: 667, y: 375, width: 1920, height: 960, visible: false } as const;

/** Picture story at the end of a match. */
export const CGViewUI = defineLayout("ui.view.CGViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/CGView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        { type: "cg01_ani", props: { var: "cg1", runtime: "ui.ani.cg01_aniUI", ...player } },
        { type: "cg03_ani", props: { var: "cg03Player", runtime: "ui.ani.cg03_aniUI", ...player } },
        { type: "cg04_ani", props: { var: "cg04Player", runtime: "ui.ani.cg04_aniUI", ...player } },
        { type: "cg05_ani", props: { var: "cg05Player", runtime: "ui.ani.cg05_aniUI", ...player } },
        { type: "cg06_ani", props: { var: "cg06Player", runtime: "ui.ani.cg06_aniUI", ...player } },
        {
          type: "cg02_ani",
          props: { var: "cg02Player", runtime: "ui.ani.cg02_aniUI", y: 354, centerX: 960, visible: false },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "returnBtn", skin: "commercializeiii/cg_return.png",
        width: 254, height: 75, right: 104, bottom: 57, anchorX: 0.5, anchorY: 0.5,
      },
    },
  ],
});
/**
 * The first player is `cg1` while the others end in `Player`, so a member name can't be built from
 * the number alone.
 */
export type CGViewUI = InstanceType<typeof CGViewUI>;
