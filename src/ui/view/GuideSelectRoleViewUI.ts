/*
 * Builds the screen class for picking one of four characters by handing defineLayout a nested tree
 * of nodes, with UIBaseView as the base. The tree has two stages of the same choice: a row of
 * touch areas with profession plates, and a detail panel with figures, story and start button. The
 * detail panel has centerY 750, its own full height, so it waits one screen below the middle until
 * something moves it. contentBox starts invisible and bg inside it also starts at alpha 0, so
 * showing the box alone does not bring up the background. Nodes with a var are the handles for
 * code.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { nameStrip } from "../parts/nameStrip.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Text look shared by the figures in the detail panel, which reach it through the spread in value.
 * With as const the alignments keep the literal types "left" and "middle"; a plain object would
 * widen them to string. storyText does not spread this object: it writes out the same colour and
 * left alignment but starts at the top and wraps. A new colour here therefore leaves the story in
 * the old one unless it is changed there too.
 */
const ink = { color: "#b9aea1", align: "left", valign: "middle" } as const;
/**
 * Box of one figure in the detail panel, used for age, height, weight, birthday, constellation and
 * blood. The size fits a grid of two columns and three rows: centres at 11 and 161 with width 135
 * put the first column's right edge at 78.5 and the second's left edge at 93.5, a gap of 15, while
 * rows 40 apart leave 10 between boxes 30 high. The labels spread this object last, so its keys
 * win over equal keys written before it; an exception for one label has to come after the spread.
 */
const value = { width: 135, height: 30, fontSize: 22, ...ink } as const;
/**
 * Makes a node's position mean its middle, for the touch areas and the plates. The touch areas
 * depend on it to meet without gap or overlap: rb1, 694 wide around -700, ends at -353, where rb2
 * begins; rb2 ends at -17, where rb3 begins; rb3 ends at 320, where rb4 begins. Changing one width
 * or centerX means moving its neighbours as well. Vertically, y 480 with height 620 covers 170 to
 * 790 in a layer that itself starts 53 above the stage.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;
/** Touch area of a character. */
const place = { y: 480, height: 620, ...centred, zOrder: 2 } as const;

/** Button with a character's profession, at its feet. */
const plate = <Index extends 1 | 2 | 3 | 4, Name extends string>(index: Index, name: Name, profession: string, centerX: number) => ({
  type: "Box",
  props: { var: name, width: 216, height: 78, centerX, centerY: 350, ...centred },
  child: [
    { type: "Image", props: { skin: "gameiii/ty_button_ho.png", sizeGrid: "20,24,20,24", width: 216, height: 78 } },
    {
      type: "Label",
      props: { var: `name_txt${index}`, text: "乐瑶", fontSize: 21, color: "#e5c69d", visible: false },
    },
    {
      type: "Label",
      props: {
        var: `profesion_txt${index}`, text: profession,
        width: 216, height: 77,
        fontSize: 27, bold: true, color: "#ffe2a0", align: "center", valign: "middle",
      },
    },
  ],
}) as const satisfies LayoutNode;

/** First choice of a new player between four characters. */
export const GuideSelectRoleViewUI = defineLayout("ui.view.GuideSelectRoleViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/GuideSelectRoleView", width: 1800, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", width: 1800, height: 750, visible: false },
      child: [
        {
          type: "Image",
          props: {
            var: "bg", skin: "gameiii/select_role_vignette.png",
            left: 0, right: 0, top: 0, bottom: 0,
            alpha: 0,
          },
        },
        {
          type: "Box",
          props: { left: 0, right: 0, top: -53, bottom: 0 },
          child: [
            { type: "Box", props: { var: "rb1", width: 694, centerX: -700, ...place } },
            { type: "Box", props: { var: "rb2", width: 336, centerX: -185, ...place } },
            { type: "Box", props: { var: "rb3", width: 337, centerX: 151.5, ...place } },
            { type: "Box", props: { var: "rb4", width: 727, centerX: 683.5, ...place } },
            plate(1, "namePlate", "汉服萝莉", -516),
            plate(2, "nameBg2", "药剂师", -188),
            plate(3, "nameBg3", "发明家", 153),
            plate(4, "namePlate4", "守墓人", 486),
          ],
        },
        {
          type: "Box",
          props: { var: "detailPanel", height: 750, left: 0, right: 0, centerY: 750, zOrder: 2 },
          child: [
            {
              type: "Image",
              props: {
                var: "backTouchArea", skin: "game/black.png",
                width: 860, height: 750, left: 0, bottom: 0,
                alpha: 0.01, visible: false,
              },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeIV/role_i_floor.png", sizeGrid: "40,40,40,40",
                width: 376, height: 532, centerX: 335, centerY: -51, anchorX: 0.5, anchorY: 0.5,
              },
            },
            {
              type: "Box",
              props: { width: 230, height: 170, top: 37, centerX: 268 },
              child: [
                {
                  type: "Label",
                  props: {
                    var: "roleClassText", text: "斥候",
                    height: 26, centerX: 41, centerY: 17,
                    fontSize: 26, color: "#f3e1a1", align: "center", valign: "middle", visible: false,
                  },
                },
                {
                  type: "Image",
                  props: { var: "roleClassIcon", skin: "commercializeiii/chihou_1.png", centerX: 67, centerY: 4 },
                },
              ],
            },
            {
              type: "Box",
              props: { width: 230, height: 170, top: 206, centerX: 288 },
              child: [
                {
                  type: "Image",
                  props: { name: "head", skin: "commercializeiii/select_head_floor_3.png", left: -10, top: -21 },
                },
                { type: "Image", props: { skin: "commercializeiii/role_age.png", centerX: -88, centerY: -60 } },
                { type: "Label", props: { var: "age_text", text: "143CM.", centerX: 11, centerY: -60, ...value } },
                { type: "Image", props: { skin: "commercializeiii/role_height.png", centerX: 61, centerY: -60 } },
                {
                  type: "Label",
                  props: { var: "height_text", text: "143CM.", centerX: 161, centerY: -60, ...value },
                },
                { type: "Image", props: { skin: "commercializeiii/role_weight.png", centerX: -88, centerY: -20 } },
                { type: "Label", props: { var: "weightText", text: "143CM.", centerX: 11, centerY: -20, ...value } },
                { type: "Image", props: { skin: "commercializeiii/role_birthday.png", centerX: 61, centerY: -20 } },
                {
                  type: "Label",
                  props: { var: "birthday_text", text: "143CM.", centerX: 161, centerY: -20, ...value },
                },
                {
                  type: "Image",
                  props: {
                    name: "constellation", skin: "commercializeiii/role_constellation.png",
                    centerX: -88, centerY: 20,
                  },
                },
                {
                  type: "Label",
                  props: { var: "conslellation_text", text: "天蝎座.", centerX: 11, centerY: 20, ...value },
                },
                { type: "Image", props: { skin: "commercializeiii/role_blood.png", centerX: 61, centerY: 20 } },
                { type: "Label", props: { var: "blood_text", text: "B型.", centerX: 161, centerY: 20, ...value } },
              ],
            },
            {
              type: "Box",
              props: { width: 230, height: 170, top: 351, centerX: 288 },
              child: [
                {
                  type: "Image",
                  props: { name: "head", skin: "commercializeiii/select_head_floor_4.png", left: -10, top: -12 },
                },
                {
                  type: "Text",
                  props: {
                    var: "storyText", text: "没有人知道她是怎样走进这座城堡的。",
                    x: -5, width: 327, height: 242,
                    fontSize: 21, color: "#b9aea1", align: "left", valign: "top", wordWrap: true, leading: 5,
                    padding: "22,0,0,0",
                  },
                },
              ],
            },
            {
              type: "Image",
              props: { var: "guideStartBtn", skin: "gameiii/dream_button.png", top: 641, centerX: 318 },
            },
            {
              type: "Box",
              props: { width: 477, height: 728, centerX: -143, centerY: 0, anchorX: 0.5, anchorY: 0.92, zOrder: 1 },
              child: [
                {
                  type: "Box",
                  props: { y: 267, width: 96, height: 232, centerX: -262, anchorX: 0.5, anchorY: 0.5 },
                  child: [
                    { type: "Image", props: { ...nameStrip, x: 11, y: 16, width: 53, height: 174 } },
                    {
                      type: "Label",
                      props: {
                        var: "roleNameText", text: "乐瑶",
                        y: 16, width: 42, height: 177, centerX: -11,
                        fontSize: 36, bold: true, color: "#ffc376", align: "center", valign: "middle", wordWrap: true,
                      },
                    },
                    {
                      type: "Label",
                      props: {
                        var: "roleProfessionText", text: "发明家",
                        x: 51, y: 25, width: 36, height: 94,
                        fontSize: 21, bold: true, color: "#ffc376", align: "center", valign: "middle", wordWrap: true,
                        visible: false,
                      },
                    },
                  ],
                },
              ],
            },
            { type: "Image", props: { var: "quitBtn", skin: "gameiii/dream_close.png", left: 0, top: 37 } },
            {
              type: "Box",
              props: { width: 355, height: 532, centerX: 337, centerY: -51, anchorX: 0.5, anchorY: 0.5 },
            },
          ],
        },
      ],
    },
    // The text in the picture is rotated.
    {
      type: "Image",
      props: {
        var: "title", skin: "commercializeiii/select_role_title.png",
        top: 123, centerX: -193, scaleX: 1.3, scaleY: 1.3, rotation: -90,
      },
    },
    { type: "Box", props: { var: "click", ...wholeStage, alpha: 0.01 } },
    { type: "Box", props: { var: "topMaskBar", width: 1334, height: 324, top: -323, zOrder: 3, bgColor: "#000000" } },
    {
      type: "Box",
      props: { var: "bottomMaskBar", width: 1334, height: 324, bottom: -325, zOrder: 3, bgColor: "#000000" },
    },
  ],
});
/**
 * Gives the instance type the same name as the class value, so one import serves both for creating
 * the view and for typing a reference to it. Names in the tree matter to types as well as at run
 * time: plate is generic over Index and Name and ends in as const, so plate(1, "namePlate", ...)
 * keeps the literals "namePlate", "name_txt1" and "profesion_txt1" instead of plain strings. The
 * box names follow no single pattern (namePlate, nameBg2, nameBg3, namePlate4), which is why they
 * are passed in and not built from the index.
 */
export type GuideSelectRoleViewUI = InstanceType<typeof GuideSelectRoleViewUI>;
