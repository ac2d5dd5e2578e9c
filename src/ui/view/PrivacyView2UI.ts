/*
 * Describes a sheet as a tree of nodes that defineLayout turns into a class based on UIBaseView. A
 * dark layer at alpha 0.8 fills the stage, and the panel, title, second link and text pane come
 * after it so that they lie on top. The pane is held by its edges, so at 1334 by 750 it measures
 * 1074 by 531. The label inside has wordWrap but no text, so the wording has to come from outside
 * the layout.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A sheet for one of the two legal documents. */
export const PrivacyView2UI = defineLayout("ui.view.PrivacyView2UI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/PrivacyView2", width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0 },
  child: [
    { type: "Box", props: { left: 0, right: 0, top: 0, bottom: 0, bgColor: "#000000", alpha: 0.8 } },
    {
      type: "Image",
      props: {
        var: "box_bg", skin: "agree/popup_full_bright_emui.9.png", sizeGrid: "66,22,34,53",
        left: 120, right: 120, top: 70, bottom: 70,
      },
      child: [
        {
          type: "Image",
          props: {
            var: "btn_close", skin: "commercializeIV/notice_close.png",
            y: 36, width: 44, height: 44, left: 20, anchorX: 0.5, anchorY: 0.5,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "title", text: "隐私政策",
        y: 85, width: 587, height: 50, centerX: 0,
        font: "Microsoft YaHei", fontSize: 40, bold: true, color: "#312c21", align: "center", valign: "middle",
      },
    },
    {
      type: "Label",
      props: {
        var: "creditsLink", text: "致谢",
        y: 95, width: 100, height: 40, right: 150,
        fontSize: 30, bold: true, underline: true, color: "#8a2f1c", align: "center", valign: "middle",
      },
    },
    {
      type: "Panel",
      props: { var: "pan_content", left: 130, right: 130, top: 140, bottom: 79 },
      child: [
        {
          type: "Label",
          props: { var: "lab_text", left: 10, right: 10, top: 10, fontSize: 20, color: "#312c21", wordWrap: true },
        },
      ],
    },
  ],
});
/**
 * A type and a value may share one name in TypeScript; InstanceType takes this type from the class
 * above, so it needs no second declaration.
 */
export type PrivacyView2UI = InstanceType<typeof PrivacyView2UI>;
