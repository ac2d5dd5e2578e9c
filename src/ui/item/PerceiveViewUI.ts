import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Sign of a disabled sense. */
const mark = <Name extends string>(name: Name, skin: string, x: number, text: string) =>
  ({
    type: "Box",
    props: { var: name, x, y: 4, visible: false },
    child: [
      { type: "Image", props: { skin, gray: true } },
      { type: "Image", props: { skin: "game/game_prohibit.png", x: 52, y: 42 } },
      { type: "Label", props: { text, x: 92, y: 20, width: 109, height: 53, fontSize: 50, color: "#ffffff", visible: false } },
    ],
  }) as const satisfies LayoutNode;

/** Signs for a player who can't see or hear hiders. */
export const PerceiveViewUI = defineLayout("ui.item.PerceiveViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/PerceiveView", width: 400, height: 100 },
  child: [
    {
      type: "Box",
      props: { left: 0, right: 0, top: 0, bottom: 0 },
      child: [
        mark("blinded", "gameiii/game_look.png", 108, "致盲"),
        mark("deafened", "gameiii/game_hear.png", 195, "致聋"),
      ],
    },
  ],
});
export type PerceiveViewUI = InstanceType<typeof PerceiveViewUI>;
