/*
 * Describes the card screen as one static tree and hands it to defineLayout, which gives back a
 * class. The small builders page and turn make the repeated cards and round marks, while shared
 * prop objects are spread into the slots and line segments. The bare imports bind no names: they
 * run the animation modules and the tips module, which the runtime strings in the tree refer to.
 * Coordinates are relative to the parent, on a stage of 1334 by 750, and later siblings are drawn
 * over earlier ones.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import "../ani/e_4007UI.ts";
import "../ani/e_4008UI.ts";
import "../ani/e_4010UI.ts";
import "../ani/e_4011UI.ts";
import "../ani/e_4013UI.ts";
import "../ani/e_4014UI.ts";
import "../item/backTipsUI.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/**
 * Anchors a node at its middle, so that y in turn means the centre of a mark, whatever its size.
 * The fifth mark is 63 high instead of 43, and with y 521 it spans 489.5 to 552.5. That mark has
 * its number hidden. Numbers count from 1 while the var names count from 0, so l4 holds the text
 * 5. At the start n0 is the one mark shown, which is why l0 has the dark colour.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** One of the four cards, with all its animations. */
const page = <Index extends 1 | 2 | 3 | 4, Name extends string>(index: Index, name: Name, x: number) => ({
  type: "Box",
  props: { var: name, x, y: 4, width: 242, height: 344 },
  child: [
    {
      type: "Box",
      props: { width: 1, height: 1, centerX: 0, centerY: 0 },
      child: [
        { type: "e_4011", props: { var: `enter${index}`, runtime: "ui.ani.e_4011UI", visible: false } },
        { type: "e_4008", props: { var: `select${index}`, runtime: "ui.ani.e_4008UI", visible: false } },
        { type: "e_4014", props: { var: `selectGold${index}`, runtime: "ui.ani.e_4014UI", visible: false } },
        { type: "e_4010", props: { var: `other${index}`, runtime: "ui.ani.e_4010UI", visible: false } },
        { type: "e_4013", props: { var: `demon${index}`, runtime: "ui.ani.e_4013UI" } },
      ],
    },
  ],
}) as const satisfies LayoutNode;

/** A round of the track, with its mark. */
const turn = <Row extends 0 | 1 | 2 | 3 | 4 | 5>(row: Row, y: { label: number; mark: number }, size: number) => [
  {
    type: "Image",
    props: {
      var: `n${row}`, skin: "commercializeIV/zb_hdjl_round.png", ...centred,
      y: y.mark, width: size, height: size, centerX: 0,
      visible: row === 0,
    },
  },
  {
    type: "Label",
    props: {
      var: `l${row}`, text: `${row + 1}`, ...centred,
      y: y.label, width: 52, height: 26, centerX: 0,
      fontSize: 23, color: row === 0 ? "#312c21" : "#c3caff", align: "center", valign: "middle", visible: row !== 4,
    },
  },
] as const satisfies readonly LayoutNode[];
/**
 * Frame of a reward slot, hidden until code shows it. The icon and the count are children of the
 * frame without a visible prop, so they appear and disappear with it. Slots are about 88 apart and
 * 77 wide, which leaves a gap of 10 to 12. The 20 pixel borders in sizeGrid keep the corners from
 * being stretched.
 */
const slot = {
  skin: "commercializeIV/zb_hdjl_floor_2.png", sizeGrid: "20,20,20,20",
  width: 77, height: 77,
  visible: false,
} as const;
/**
 * Centred in the slot: 55 in a frame of 77 leaves 11 on each side. The same picture is the initial
 * one in the four slots. The var names aren't uniform: the first slot has firstRewardIcon, the
 * others logo1 to logo3, so a loop over an index can't build the first name.
 */
const icon = { skin: "commercializeiii/home_money_2_1.png", width: 55, height: 55, centerX: 0, centerY: 0 } as const;
/**
 * The y of 77 equals the height of the slot, so the text starts right under the frame: 639 + 77 =
 * 716, and it ends at 736, inside the 750 of the stage. Width is left out because each slot sets
 * its own. The text is an initial value.
 */
const count = {
  text: "x10",
  y: 77, height: 20, centerX: 0,
  fontSize: 18, bold: true, color: "#fff1b7", stroke: 2, strokeColor: "#312c21", align: "center",
} as const;
/**
 * Line between two marks of the track. Spread it first, since later props must win: the first
 * segment replaces the skin and x. That one lies at 252 to 278, between the first mark, which ends
 * at 23 + 201 + 21.5 = 245.5, and the second, which starts at 282.5. Its child with compId 3 is a
 * mask 16 high, which ani1 moves from y -16 to 34 in 30 frames, or 1.25 seconds. Both ends lie
 * outside the 26 of the line, so a white band runs down it.
 */
const segment = { skin: "commercializeIV/zb_hdjl_line.png", x: 58, width: 3, height: 26 } as const;

/** Card game: four cards in each of up to 25 rounds. */
export const DrawStartViewUI = defineLayout("ui.view.DrawStartViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/DrawStartView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    {
      type: "Box",
      props: {
        name: "bg",
        width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0,
        bgColor: "#000000", alpha: 0.68,
      },
    },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0, ...centred },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeIV/zb_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        {
          type: "Box",
          props: { x: 30, y: 23, width: 61, height: 704 },
          child: [
            {
              type: "Image",
              props: {
                skin: "commercializeIV/zb_hdjl_floor_1.png", sizeGrid: "30,0,30,0",
                left: 0, right: 0, top: 0, bottom: 0,
              },
            },
            ...turn(0, { label: 205, mark: 201 }, 43),
            ...turn(1, { label: 285, mark: 281 }, 43),
            ...turn(2, { label: 365, mark: 360 }, 43),
            ...turn(3, { label: 445, mark: 441 }, 43),
            ...turn(4, { label: 525, mark: 521 }, 63),
            ...turn(5, { label: 605, mark: 601 }, 43),
          ],
        },
        {
          type: "Image",
          props: { ...segment, skin: "game/white.png", x: 59, y: 252 },
          child: [
            {
              type: "Box",
              compId: 3,
              props: { renderType: "mask", x: -6, y: 44, width: 64, height: 16, bgColor: "#ffffff" },
            },
          ],
        },
        { type: "Image", props: { ...segment, y: 330 } },
        { type: "Image", props: { ...segment, y: 410 } },
        { type: "Image", props: { ...segment, y: 492 } },
        { type: "Image", props: { ...segment, skin: "commercializeIV/zb_hdjl_drop.png", y: 572 } },
        { type: "Image", props: { skin: "commercializeiii/zb_hdjl_.png", x: 162, y: 594 } },
        {
          type: "Image",
          props: { var: "item0", ...slot, x: 166, y: 639 },
          child: [
            { type: "Image", props: { var: "firstRewardIcon", ...icon } },
            { type: "Label", props: { var: "firstRewardCount", ...count, width: 76 } },
          ],
        },
        {
          type: "Image",
          props: { var: "item1", ...slot, x: 254, y: 639 },
          child: [
            { type: "Image", props: { var: "logo1", ...icon } },
            { type: "Label", props: { var: "itemNum1", ...count, width: 73 } },
          ],
        },
        {
          type: "Image",
          props: { var: "item2", ...slot, x: 341, y: 639 },
          child: [
            { type: "Image", props: { var: "logo2", ...icon } },
            { type: "Label", props: { var: "itemNum2", ...count, width: 77 } },
          ],
        },
        {
          type: "Image",
          props: { var: "item3", ...slot, x: 430, y: 638 },
          child: [
            { type: "Image", props: { var: "logo3", ...icon } },
            { type: "Label", props: { var: "itemNum3", ...count, width: 70 } },
          ],
        },
        { type: "e_4007", props: { var: "welcomeStrip", runtime: "ui.ani.e_4007UI", x: 662, y: 104 } },
        {
          type: "Box",
          props: { x: 152.5, y: 199, width: 1017, height: 348 },
          child: [
            page(1, "page1", 4),
            page(2, "cardPage2", 261),
            page(3, "cardPage3", 518),
            page(4, "cardPage4", 775),
          ],
        },
        {
          type: "Image",
          props: {
            var: "collectBtn", skin: "commercializeiii/money_button.png",
            y: 606, centerX: 27, scaleX: 1.2, scaleY: 1.2,
          },
        },
        { type: "backTips", props: { var: "leaveConfirm", runtime: "ui.item.backTipsUI", visible: false } },
      ],
    },
    {
      type: "Image",
      props: { var: "headBackBtn", skin: "commercializeIV/divine_home_close.png", left: 0, centerY: -316.5 },
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 24,
      action: 2,
      nodes: [{ target: 3, keyframes: { x: [[0, -6.5]], y: [[0, -16], [30, 34]] } }],
    },
  ],
});
/**
 * Instance type under the same name as the class, so one import serves as value and as type.
 * Because page and turn return their nodes as const, var names stay literals such as enter1 in the
 * record's type instead of widening to string. The cards step by 257, and the last ends at 775 +
 * 242 = 1017, the width of their box, so a wider card or step needs a wider box.
 */
export type DrawStartViewUI = InstanceType<typeof DrawStartViewUI>;
