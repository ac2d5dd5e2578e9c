/*
 * Describes the results screen: a background, a column with the outcome at the left and a board
 * with five rows at the right. The row builder makes four rows for box_humanInfo and a fifth for
 * box_bossInfo, and takes extra nodes for the corner tag. Nodes with a var carry the row's index,
 * as frame1 does, but those with a name, such as userName, repeat in each row and are unique only
 * inside their own row. The ani1 timeline finds its nodes by compId and slides the heading and the
 * buttons in. Texts and portraits in the tree are initial values.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/**
 * Anchors a node at its middle, so that rotation and scale turn around the centre. The outcome
 * picture is tilted by -4 around x 240, the middle of its box of 480, and the mvp picture is
 * scaled to 0.54 around x 917. Both begin with alpha 0, not with visible false, so code that
 * reveals them must raise alpha. In a row, iconbg gets the same effect from a pivot of 35: with y
 * 37 and height 70 it spans 2 to 72 in a row of 74. The mark nodes come before badgeBox, so the
 * badges are drawn over them.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Row of a participant. `y`: positions of the row and its badges. `mark`: a tag at its corner. */
const row = <Index extends 1 | 2 | 3 | 4 | 5, const Mark extends readonly LayoutNode[]>(
  index: Index,
  y: { row: number; badges: number },
  mark: Mark,
) => ({
  type: "Box",
  props: { name: `Player${index}`, y: y.row, width: 810, height: 74 },
  child: [
    {
      type: "Image",
      props: {
        var: `frame${index}`, skin: "commercializeiii/js_floor_select.png", sizeGrid: "5,5,5,5",
        width: 800, left: 0, top: 0, bottom: 0,
        visible: false,
      },
    },
    {
      type: "Image",
      props: {
        var: `iconbg${index}`,
        skin: index === 1 ? "commercializeiii/settlement_ring_self.png" : "commercializeiii/settlement_ring.png",
        x: 46, y: 37, width: 70, height: 70, pivotX: 35, pivotY: 35,
      },
    },
    {
      type: "Image",
      props: {
        name: "imgRole", skin: "headIconiii/r_1001.png",
        width: 413, height: 413, left: 22, top: 11, scaleX: 0.12, scaleY: 0.12,
      },
    },
    {
      type: "Label",
      props: {
        name: "userName", text: "阎王要你三根四",
        x: 100, width: 186, height: 75,
        fontSize: 22, bold: true, color: "#d7da79", align: "left", valign: "middle",
      },
    },
    {
      type: "Label",
      props: {
        name: "allScore", text: "4",
        x: 286, y: 0, width: 100, height: 75,
        fontSize: 27, color: index === 1 ? "#f9ff59" : "#d7da79", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: {
        name: "imgUser", skin: "headIconiii/r_1001.png",
        width: 309, height: 309, left: 97, top: 19, scaleX: 0.15, scaleY: 0.15,
        visible: false,
      },
    },
    {
      type: "Image",
      props: {
        name: "isYou", skin: "commercializeiii/Gloamveil_gou.png",
        x: 107, y: 43, width: 29, height: 29,
        visible: false,
      },
    },
    { type: "Image", props: { skin: "commercializeiii/settlement_line.png", x: 0, bottom: 0 } },
    ...mark,
    { type: "Box", props: { var: `badgeBox${index}`, x: 458, y: y.badges, width: 352, height: 71 } },
  ],
}) as const satisfies LayoutNode;

/** Results of a match: a table of points, and the player's character with the outcome at the left. */
export const FinishViewUI = defineLayout("ui.view.FinishViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/FinishView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", centerX: 0, centerY: 0 },
      child: [
        // The picture depends on the outcome.
        { type: "Image", props: { var: "bg", width: 1800, height: 750, centerX: 0, centerY: 0 } },
        {
          type: "Image",
          props: { var: "dusk", skin: "gameiii/select_role_fade.png", width: 3200, height: 270, centerX: 0, centerY: 240 },
        },
        // Tablets show more of the stage below.
        { type: "Box", props: { bgColor: "#0f0d17", width: 3200, height: 400, centerX: 0, centerY: 575 } },
        {
          type: "Box",
          props: { var: "verdictBox", width: 480, height: 750, centerX: -422, centerY: 1 },
          child: [
            {
              type: "Image",
              props: { var: "outcome", skin: "commercializeiii/settlement_won.png", ...centred, x: 240, y: 574, rotation: -4, alpha: 0 },
            },
            {
              type: "Label",
              props: {
                var: "outcomeText", text: "没有人逃出古堡",
                x: 0, y: 662, width: 480, height: 36,
                fontSize: 27, color: "#f3e1a1", stroke: 3, strokeColor: "#0a0810", align: "center", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "board", width: 1334, height: 750, centerX: 0, centerY: 1 },
          child: [
            {
              type: "Image",
              compId: 3,
              props: { skin: "commercializeiii/settlement_head.png", y: 32, centerX: 238 },
            },
            {
              type: "Image",
              props: { skin: "commercializeiii/settlement_floor.png", x: 486, y: 112, width: 838, height: 498 },
            },
            {
              type: "Box",
              compId: 4,
              props: { var: "btnBox", width: 875, height: 75, left: 476, bottom: 27 },
              child: [
                {
                  type: "Image",
                  compId: 5,
                  props: {
                    var: "resume_btn", skin: "commercializeiii/settlement_determine.png",
                    x: 449, bottom: 0,
                  },
                },
                {
                  type: "Image",
                  compId: 6,
                  props: { var: "share_btn", skin: "commercializeiii/settlement_share.png", x: 173, bottom: 0 },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "box_humanInfo", x: 500, y: 162, width: 820, height: 370 },
              child: [
                {
                  type: "Box",
                  child: [
                    {
                      type: "Image",
                      props: { name: "Role", skin: "commercializeiii/settlement_role.png", left: 12, top: -26 },
                    },
                    {
                      type: "Image",
                      props: { name: "Name", skin: "commercializeiii/settlement_name.png", left: 93, top: -26 },
                    },
                    {
                      type: "Image",
                      props: { name: "Score", skin: "commercializeiii/settlement_score.png", left: 301, top: -26 },
                    },
                    {
                      type: "Image",
                      props: {
                        name: "Achieve", skin: "commercializeiii/settlement_achieve.png",
                        left: 465, top: -26,
                      },
                    },
                  ],
                },
                row(1, { row: 5, badges: 19 }, [
                  {
                    type: "Image",
                    props: {
                      var: "WoIcon", skin: "commercializeiii/settlement_self.png",
                      x: -36, y: 22,
                      visible: false,
                    },
                  },
                ]),
                row(2, { row: 79, badges: 19 }, []),
                row(3, { row: 153, badges: 19 }, []),
                row(4, { row: 227, badges: 19 }, []),
              ],
            },
            {
              type: "Box",
              props: { var: "box_bossInfo", x: 500, y: 463, width: 810, height: 81 },
              child: [
                row(5, { row: 0, badges: 19 }, [
                  {
                    type: "Image",
                    props: {
                      var: "diIocn", skin: "commercializeiii/settlement_enemy.png",
                      x: -36, y: 22,
                      visible: false,
                    },
                  },
                ]),
              ],
            },
            { type: "Box", props: { var: "earned", x: 516, y: 544, width: 778, height: 56 } },
            {
              type: "Image",
              props: {
                var: "mvp", skin: "commercializeiii/settlement_mvp.png", ...centred,
                x: 917, centerY: -35, scaleX: 0.54, scaleY: 0.54, zOrder: 9999,
                alpha: 0,
              },
            },
          ],
        },
      ],
    },
    { type: "Box", props: { var: "CheckDown", width: 493, height: 750, left: 0, top: 0, bottom: 0 } },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 24,
      action: 0,
      nodes: [
        {
          target: 6,
          keyframes: { bottom: [[0, -141], [10, 0]] },
        },
        {
          target: 5,
          keyframes: { bottom: [[0, -136], [15, 0]] },
        },
        {
          target: 3,
          keyframes: { y: [[0, -89], [15, 32]] },
        },
        {
          target: 4,
          keyframes: { left: [[0, 476]] },
        },
      ],
    },
  ],
});
/**
 * Instance type that goes with the class of the same name. Rows are 74 high and start at 5, 79,
 * 153 and 227, so the fourth ends at 162 + 227 + 74 = 463, exactly where box_bossInfo begins: a
 * change of row height must move that box too. In ani1 the final keys equal the static props, for
 * example bottom 0 for both buttons and y 32 for the heading. Change the two together, or the node
 * ends up elsewhere once the animation has run. At 24 frames a second, share_btn arrives after
 * about 0.42 seconds and resume_btn after 0.625.
 */
export type FinishViewUI = InstanceType<typeof FinishViewUI>;
