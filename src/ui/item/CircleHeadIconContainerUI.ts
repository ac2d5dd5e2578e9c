import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { headSlot, plate } from "../parts/headSlot.ts";

const disc = (x: number, y: number, size: number) => ({ x, y, width: size, height: size });
const PIE = { x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5 };

/** Four small marks under a head. */
function marks<Slot extends 1 | 2 | 3 | 4>(slot: Slot, x: number, y: number) {
  const mark = { width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5, visible: false };
  return {
    type: "Box",
    props: { var: `box_haveJ${slot}`, x, y, width: 54, height: 14, anchorX: 0.5, anchorY: 0.5 },
    child: [1, 2, 3, 4].map(() => ({ type: "Image", props: mark })),
  } as const satisfies LayoutNode;
}

/** The player and the other hiders, with their health as rings. The player's own is the first and largest. */
export const CircleHeadIconContainerUI = defineLayout("ui.item.CircleHeadIconContainerUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CircleHeadIconContainer", width: 401, height: 100 },
  child: [
    {
      type: "Image",
      props: {
        var: "headbg1", sizeGrid: "20,40,20,40",
        x: -383, width: 488, height: 80, top: 0, scaleX: 1.5, scaleY: 1.5,
      },
    },
    plate("game/game_avatar_base_plate_1.png", { x: 36, y: 54, width: 71, height: 72 }),
    plate("game/game_avatar_base_plate_2.png", disc(141, 55, 62)),
    plate("game/game_avatar_base_plate_2.png", disc(245, 53, 62)),
    plate("game/game_avatar_base_plate_2.png", disc(349, 54, 62)),
    marks(1, 36, 104),
    marks(2, 140, 105),
    marks(3, 244, 105),
    marks(4, 348, 105),
    ...headSlot(1, {
      head: disc(36, 53, 64),
      ring: { skin: "gameiii/game_avatar_blood_bar_lv.png", x: 36, y: 52, width: 77, height: 72 },
      pie: { x: 38.5, y: 36, width: 77, height: 72, pivotX: 38.5, pivotY: 36 },
      backing: disc(36, 53, 63),
      state: disc(36, 52, 62),
      name: { x: 35, y: 96 },
    }),
    ...headSlot(2, {
      head: disc(140, 52, 60),
      ring: { skin: "gameiii/game_head_floor_2.png", ...disc(140, 52, 63) },
      pie: PIE,
      backing: disc(140, 52, 60),
      state: disc(140, 52, 43),
      name: { x: 140, y: 96 },
    }),
    ...headSlot(3, {
      head: disc(244, 52, 60),
      ring: { skin: "gameiii/game_head_floor_2.png", ...disc(244, 52, 63) },
      pie: PIE,
      backing: disc(244, 53, 60),
      state: disc(244, 52, 43),
      name: { x: 244, y: 96 },
    }),
    ...headSlot(4, {
      head: disc(348, 52, 60),
      ring: { skin: "gameiii/game_avatar_blood_bar_2_lv.png", ...disc(348, 52, 63) },
      pie: PIE,
      backing: disc(348, 52, 60),
      state: disc(348, 52, 43),
      name: { x: 348, y: 96 },
    }),
  ],
});
export type CircleHeadIconContainerUI = InstanceType<typeof CircleHeadIconContainerUI>;
