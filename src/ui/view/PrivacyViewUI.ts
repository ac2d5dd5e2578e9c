/*
 * Composes a consent dialog whose sentence with two links is split into separate labels on one row
 * at y 287, since each label here has a single style. The dark layer takes its placement from
 * wholeStage, while contentBox keeps a fixed 1334 by 750 in the middle, so the x positions inside
 * stay valid on stages of other sizes. The agree and refuse boxes are 477 wide at 256 either side
 * of the middle, which leaves a gap of 35.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/**
 * Style of the plain prose. It holds no position, and no label that spreads it repeats one of its
 * keys, so the place of the spread among the props makes no difference.
 */
const line = { font: "Microsoft YaHei", fontSize: 30, color: "#312c21" } as const;
/**
 * Style and size of the two links. The width is part of the row's arithmetic: the first link runs
 * from 704 to 704 + 181 = 885, where the next label begins, and the second from 929 to 1110, where
 * the comma stands. Another width means moving the labels that follow.
 */
const link = {
  width: 181, height: 30,
  fontSize: 30, bold: true, underline: true, color: "#8a2f1c", leading: 10,
} as const;

/** Dialog for the consent to both legal documents. */
export const PrivacyViewUI = defineLayout("ui.view.PrivacyViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: {
    runtime: "script/PrivacyView",
    width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0,
    mouseEnabled: true,
  },
  child: [
    { type: "Box", props: { ...wholeStage, bgColor: "#0d0c0c", alpha: 0.6 } },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: {
            skin: "agree/popup_full_bright_emui.9.png", sizeGrid: "66,22,34,53",
            width: 1124, height: 463, centerX: 0, centerY: -28, anchorX: 0.5, anchorY: 0.5,
          },
        },
        {
          type: "Label",
          props: { text: "隐私协议", y: 157, centerX: 0, fontSize: 40, bold: true, color: "#312c21", align: "center" },
        },
        { type: "Label", props: { text: "欢迎来到《古堡夜捉迷藏》，我们重视您的隐私和个人信息。", x: 199, y: 238, ...line, align: "center" } },
        {
          type: "Label",
          props: { text: "　　使用《古堡夜捉迷藏》之前，请细读", x: 137, y: 287, width: 559, height: 30, ...line, leading: 10 },
        },
        { type: "Label", props: { var: "privacyLink", text: "《隐私政策》", x: 704, y: 287, ...link } },
        { type: "Label", props: { text: "和", x: 885, y: 287, ...line, align: "center" } },
        { type: "Label", props: { var: "agreementLink", text: "《用户协议》", x: 929, y: 287, ...link } },
        { type: "Label", props: { text: "，", x: 1110, y: 287, ...line } },
        {
          type: "Label",
          props: {
            text: "同意并接受全部条款后，才能使用《古堡夜捉迷藏》。", ...line,
            x: 189.185546875, y: 338, width: 975, height: 74,
            wordWrap: true, leading: 10, padding: "0,0,0,9",
          },
        },
        {
          type: "Label",
          props: {
            text: "这两份文件随时可以在大厅左上角重新打开。",
            x: 187, y: 401,
            fontSize: 26, color: "#68604c", align: "center", padding: "0,0,0,11",
          },
        },
        {
          type: "Box",
          props: { var: "agreeBtn", y: 472, width: 477, height: 56, centerX: 256, bgColor: "#2a184a" },
          child: [{ type: "Label", props: { text: "同意", centerX: 0, centerY: 0, fontSize: 30, color: "#f3e1a1" } }],
        },
        {
          type: "Box",
          props: { var: "btn_channel", y: 472, width: 477, height: 56, centerX: -256, bgColor: "#b39c6c" },
          child: [{ type: "Label", props: { text: "不同意", centerX: 0, centerY: 0, fontSize: 30, color: "#312c21" } }],
        },
      ],
    },
  ],
});
/**
 * Derived from the class above, so a change to the layout needs no edit here.
 */
export type PrivacyViewUI = InstanceType<typeof PrivacyViewUI>;
