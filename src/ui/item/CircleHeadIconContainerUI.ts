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

/** Heads of the hiders, with their health as rings. The player's is the first and largest. */
export const CircleHeadIconContainerUI = defineLayout("ui.item.CircleHeadIconContainerUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CircleHeadIconContainer", width: 296, height: 100 },
  child: [
    {
      type: "Image",
      props: {
        var: "headbg1", sizeGrid: "20,40,20,40",
        x: -383, width: 488, height: 80, top: 0, scaleX: 1.5, scaleY: 1.5,
      },
    },
    plate("game/game_avatar_base_plate_1.png", { x: 36, y: 39, width: 71, height: 72 }),
    plate("game/game_avatar_base_plate_2.png", disc(110, 39, 62)),
    plate("game/game_avatar_base_plate_2.png", disc(179, 39, 62)),
    plate("game/game_avatar_base_plate_2.png", disc(248, 39, 62)),
    marks(1, 36, 90),
    marks(2, 110, 90),
    marks(3, 179, 90),
    marks(4, 248, 90),
    ...headSlot(1, {
      head: disc(36, 38, 64),
      ring: { skin: "gameiii/game_avatar_blood_bar_lv.png", x: 36, y: 37, width: 77, height: 72 },
      pie: { x: 38.5, y: 36, width: 77, height: 72, pivotX: 38.5, pivotY: 36 },
      backing: disc(36, 38, 63),
      state: disc(36, 37, 62),
      name: { x: 46, y: 84 },
    }),
    ...headSlot(2, {
      head: disc(110, 37, 60),
      ring: { skin: "gameiii/game_head_floor_2.png", ...disc(110, 37, 63) },
      pie: PIE,
      backing: disc(110, 37, 60),
      state: disc(110, 37, 43),
      name: { x: 110, y: 84 },
    }),
    ...headSlot(3, {
      head: disc(179, 37, 60),
      ring: { skin: "gameiii/game_head_floor_2.png", ...disc(179, 37, 63) },
      pie: PIE,
      backing: disc(179, 37, 60),
      state: disc(179, 37, 43),
      name: { x: 179, y: 84 },
    }),
    ...headSlot(4, {
      head: disc(248, 37, 60),
      ring: { skin: "gameiii/game_avatar_blood_bar_2_lv.png", ...disc(248, 37, 63) },
      pie: PIE,
      backing: disc(248, 37, 60),
      state: disc(248, 37, 43),
      name: { x: 248, y: 84 },
    }),
  ],
});
export type CircleHeadIconContainerUI = InstanceType<typeof CircleHeadIconContainerUI>;
