import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { dialogFloor } from "../parts/dialogFloor.ts";
import { dimBackground } from "../parts/dimBackground.ts";

/** Notice on the loading screen before the first start. */
export const CommonTipsUI = defineLayout("ui.item.CommonTipsUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    dimBackground,
    {
      type: "Box",
      props: { var: "noneTips", name: "noneTips", y: 36, width: 868, height: 642, centerX: 0 },
      child: [
        {
          type: "Image",
          props: { ...dialogFloor, width: 868, height: 500, top: 89, centerX: 0 },
        },
        {
          type: "Label",
          props: {
            text: "入住须知",
            width: 493, height: 145, top: 59, centerX: 0,
            fontSize: 29, bold: true, color: "#312c21", align: "center", valign: "middle",
          },
        },
        {
          type: "Label",
          props: {
            var: "title1", text: "欢迎来到城堡。关灯之前，请先读完这几行：",
            width: 657, height: 70, top: 177, centerX: -29,
            fontSize: 22, bold: true, color: "#312c21", align: "left",
          },
        },
        {
          type: "Label",
          props: {
            var: "text1", text: "戴上耳机，脚步声会告诉你危险从哪里来；",
            width: 693, height: 112, top: 210, centerX: 36,
            fontSize: 20, color: "#312c21", align: "left",
          },
        },
        {
          type: "Label",
          props: {
            text: "游戏仍在测试，内容和数值可能会调整；",
            width: 693, height: 112, top: 240, centerX: 36,
            fontSize: 20, color: "#312c21", align: "left",
          },
        },
        {
          type: "Label",
          props: {
            text: "躲进柜子之前，先看看身后有没有影子；\n修好水晶机器，大门才会打开；\n同伴倒下时，靠近就能把他拉起来；\n听见心跳声，就别再往前走。\n\n夜深了请把音量调低，玩得久了请点亮灯，歇一会儿。\n遇到问题时，大厅里的“隐私”写着怎样联系我们。",
            width: 693, top: 270, centerX: 36,
            font: "Microsoft YaHei", fontSize: 20, color: "#312c21", align: "left", valign: "top", leading: 6,
          },
        },
        {
          type: "Image",
          props: { var: "no", name: "no", skin: "loading/notice_close.png", right: 0, top: 111 },
        },
        {
          type: "Box",
          props: { var: "yes", name: "yes", y: 516, width: 257, height: 75, centerX: -147, visible: false },
        },
      ],
    },
  ],
});
export type CommonTipsUI = InstanceType<typeof CommonTipsUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.item.CommonTipsUI": CommonTipsUI;
  }
}
