import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

interface Disc {
  /** Centre of the head. */
  x: number;
  y: number;
  width: number;
  height: number;
}

interface HeadSlot {
  head: Disc;
  ring: Disc & { skin: string };
  /** Centre of the pie that cuts the ring to the remaining health. */
  pie: { x: number; y: number; width: number; height: number; pivotX: number; pivotY: number };
  backing: Disc;
  state: Disc;
  name: { x: number; y: number };
}

const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Plate under a head, which is visible in empty slots, too. */
export const plate = (skin: string, disc: Disc) =>
  ({ type: "Image", props: { name: "plate", skin, ...disc, ...centred } }) as const satisfies LayoutNode;

/** A hider's head with a health ring, the hider's state and name. */
export function headSlot<Slot extends 1 | 2 | 3 | 4>(slot: Slot, { head, ring, pie, backing, state, name }: HeadSlot) {
  return [
    { type: "Image", props: { var: `icon${slot}`, ...head, ...centred } },
    {
      type: "Image",
      props: { var: `proImg${slot}`, ...ring, ...centred },
      child: [{ type: "Sprite", props: { var: `maskSp${slot}`, renderType: "mask", ...pie, rotation: -180 } }],
    },
    {
      type: "Image",
      props: { var: `stateIconMask${slot}`, skin: "gameiii/game_jineng_zhe.png", ...backing, ...centred },
    },
    { type: "Image", props: { var: `stateIcon${slot}`, ...state, ...centred } },
    {
      type: "Label",
      props: {
        var: `lab_playerName${slot}`,
        ...name, width: 92, height: 18, ...centred,
        fontSize: 18, color: "#e1d5ff", bold: true, stroke: 4, strokeColor: "#12181c", align: "center", valign: "middle",
      },
    },
  ] as const satisfies readonly LayoutNode[];
}
