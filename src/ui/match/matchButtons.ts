import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** All buttons for the right thumb. Each match shows some of them. */
export const matchButtons = {
  type: "Box",
  props: { var: "btnBox", width: 400, height: 400, right: 0, bottom: -2, visible: false },
  child: [
    {
      type: "AttkBtn",
      props: {
        var: "attk_btn", runtime: "script/component/AttkBtn",
        right: 49, bottom: 35, scaleX: 1.4, scaleY: 1.4,
        visible: false,
      },
    },
    {
      type: "TransferBtn",
      props: { var: "transfer_btn", runtime: "script/component/TransferBtn", y: 90, right: 200 },
    },
    {
      type: "CdBtn",
      props: { var: "call_btn", runtime: "script/component/CdBtn", right: 246, bottom: 33, visible: false },
    },
    {
      type: "HideBtn",
      props: {
        var: "hide_btn", runtime: "script/component/HideBtn",
        right: 77, bottom: 70, scaleX: 0.9, scaleY: 0.9,
        visible: false,
      },
    },
    {
      type: "TreatBtn",
      props: {
        var: "treat_btn", runtime: "script/component/TreatBtn",
        right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.3, zOrder: 1,
        visible: false,
      },
    },
    {
      type: "InstallBtn",
      props: {
        var: "install_btn", runtime: "script/component/InstallBtn",
        right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.3,
        visible: false,
      },
    },
    {
      type: "ExHideBtn",
      props: {
        var: "exhide_btn", runtime: "script/component/ExHideBtn",
        right: 77, bottom: 70, scaleX: 0.9, scaleY: 0.9,
        visible: false,
      },
    },
    {
      type: "PickBtn",
      props: {
        var: "pick_btn", runtime: "script/component/PickBtn",
        right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.31,
        visible: false,
      },
    },
    {
      type: "SkillBtn",
      props: { var: "skill_btn", runtime: "script/component/SkillBtn", x: 266, y: 48, visible: false },
    },
    {
      type: "TractionBtn",
      props: { var: "traction_btn", runtime: "script/component/TractionBtn", x: -115, y: 89 },
    },
    {
      type: "Box",
      props: {
        var: "sneak_box",
        y: 333.5, width: 135, height: 147, right: 211, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Box",
          props: {
            var: "sneak_btn",
            width: 124, height: 135, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
          },
          child: [
            {
              type: "Image",
              props: {
                var: "sneakIcon", skin: "gameiii/game_sneak_off.png",
                width: 77, height: 84, centerX: 0, centerY: -12,
              },
            },
          ],
        },
      ],
    },
    {
      type: "roleSelfSkill",
      props: { var: "selfSkill_btn", runtime: "script/component/roleSelfSkill", x: -24, y: 0 },
    },
  ],
} as const satisfies LayoutNode;
