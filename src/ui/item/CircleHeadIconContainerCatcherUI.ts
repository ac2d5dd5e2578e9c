import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { headSlot, plate } from "../parts/headSlot.ts";

const disc = (x: number, y: number, size: number) => ({ x, y, width: size, height: size });
const PIE = { x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5 };
const PLATE_PICTURE = "game/game_avatar_base_plate_2.png";
const RING_PICTURE = "gameiii/game_avatar_blood_bar_2_lv.png";

/** Heads of the four hiders, for a player who hunts. */
export const CircleHeadIconContainerCatcherUI = defineLayout("ui.item.CircleHeadIconContainerCatcherUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CircleHeadIconContainerCatcher", width: 275, height: 84, right: 0 },
  child: [
    {
      type: "Image",
      props: {
        var: "headbg", sizeGrid: "20,40,20,40",
        x: 33, width: 588, height: 74, top: 0, scaleX: 1.5, scaleY: 1.5,
      },
    },
    plate(PLATE_PICTURE, disc(34, 36.5, 62)),
    plate(PLATE_PICTURE, disc(103, 36.5, 62)),
    plate(PLATE_PICTURE, disc(172, 36.5, 62)),
    plate(PLATE_PICTURE, disc(241, 36.5, 62)),
    ...headSlot(1, {
      head: disc(34, 35, 60),
      ring: { skin: RING_PICTURE, ...disc(34, 35, 63) },
      pie: PIE,
      backing: disc(34, 35, 60),
      state: disc(34, 35, 43),
      name: { x: 34, y: 82 },
    }),
    ...headSlot(2, {
      head: disc(103, 35, 60),
      ring: { skin: RING_PICTURE, ...disc(103, 35, 63) },
      pie: PIE,
      backing: disc(103, 35, 60),
      state: disc(103, 35, 43),
      name: { x: 103, y: 82 },
    }),
    ...headSlot(3, {
      head: disc(172, 35, 60),
      ring: { skin: RING_PICTURE, ...disc(172, 35, 63) },
      pie: PIE,
      backing: disc(172, 35, 60),
      state: disc(172, 35, 43),
      name: { x: 172, y: 82 },
    }),
    ...headSlot(4, {
      head: disc(241, 35, 60),
      ring: { skin: RING_PICTURE, ...disc(241, 35, 63) },
      pie: PIE,
      backing: disc(241, 35, 60),
      state: disc(241, 35, 43),
      name: { x: 227, y: 82 },
    }),
  ],
});
export type CircleHeadIconContainerCatcherUI = InstanceType<typeof CircleHeadIconContainerCatcherUI>;
