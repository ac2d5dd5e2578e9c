/*
 * Lays out a joystick as a round floor with a stick on it, both centred at (130, 130) of a 260
 * square. ani1 moves only the stick, found by its compId 3, around a closed path of straight
 * stretches.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The joystick. Its animation shows new players how to use it. */
export const RockerUI = defineLayout("ui.item.RockerUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/Rocker", width: 260, height: 260 },
  child: [
    {
      type: "Image",
      props: {
        var: "roker", skin: "gameiii/rocker_floor.png",
        x: 130, y: 130, width: 228, height: 228, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      compId: 3,
      props: {
        var: "stick", skin: "gameiii/rocker_stick.png",
        x: 130, y: 130, width: 108, height: 108, anchorX: 0.5, anchorY: 0.5,
      },
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            x: [
              [0, 112, "linearNone"], [7, 171, "linearNone"], [14, 186, "linearNone"],
              [21, 79.5, "linearNone"], [28, 59, "linearNone"], [35, 112],
            ],
            y: [
              [0, 112, "linearNone"], [7, 79.5, "linearNone"], [14, 159, "linearNone"],
              [21, 191, "linearNone"], [28, 89, "linearNone"], [35, 112],
            ],
          },
        },
      ],
    },
  ],
});
/**
 * ani1 runs 35 frames at 30 a second, about 1.2 s, and ends where it began, so it can repeat
 * without a jump. That point is (112, 112), not the resting centre (130, 130).
 */
export type RockerUI = InstanceType<typeof RockerUI>;
