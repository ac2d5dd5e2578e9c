import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { headSlot, plate } from "../parts/headSlot.ts";

const disc = (x: number, y: number, size: number) => ({ x, y, width: size, height: size });
const PIE = { x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5 };
const PLATE = "game/game_avatar_base_plate_2.png";
const RING = "gameiii/game_avatar_blood_bar_2_lv.png";

/** The four hiders as the catcher sees them. */
export const CircleHeadIconContainerCatcherUI = defineLayout("ui.item.CircleHeadIconContainerCatcherUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CircleHeadIconContainerCatcher", width: 410, height: 84, right: 0 },
  child: [
    {
      type: "Image",
      props: {
        var: "headbg", sizeGrid: "20,40,20,40",
        x: 33, width: 588, height: 74, top: 0, scaleX: 1.5, scaleY: 1.5,
      },
    },
    plate(PLATE, disc(46, 50.5, 62)),
    plate(PLATE, disc(150, 50.5, 62)),
    plate(PLATE, disc(254, 48.5, 62)),
    plate(PLATE, disc(358, 49.5, 62)),
    ...headSlot(1, {
      head: disc(46, 47.5, 60),
      ring: { skin: RING, ...disc(46, 47.5, 63) },
      pie: PIE,
      backing: disc(46, 47.5, 60),
      state: disc(46, 47.5, 43),
      name: { x: 46, y: 96 },
    }),
    ...headSlot(2, {
      head: disc(150, 47.5, 60),
      ring: { skin: RING, ...disc(150, 47.5, 63) },
      pie: PIE,
      backing: disc(150, 47.5, 60),
      state: disc(150, 47.5, 43),
      name: { x: 150, y: 96 },
    }),
    ...headSlot(3, {
      head: disc(254, 47.5, 60),
      ring: { skin: RING, ...disc(254, 47.5, 63) },
      pie: PIE,
      backing: disc(254, 48.5, 60),
      state: disc(254, 47.5, 43),
      name: { x: 254, y: 96 },
    }),
    ...headSlot(4, {
      head: disc(358, 47.5, 60),
      ring: { skin: RING, ...disc(358, 47.5, 63) },
      pie: PIE,
      backing: disc(358, 47.5, 60),
      state: disc(358, 47.5, 43),
      name: { x: 358, y: 96 },
    }),
  ],
});
export type CircleHeadIconContainerCatcherUI = InstanceType<typeof CircleHeadIconContainerCatcherUI>;
