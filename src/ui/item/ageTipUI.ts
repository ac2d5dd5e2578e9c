import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** For whom the game is meant, and the rules for minors. */
export const ageTipUI = defineLayout("ui.item.ageTipUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/ageTip", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { width: 1800, height: 750, centerX: 0, centerY: 0, bgColor: "#0d0c0c", alpha: 0.6 },
    },
    {
      type: "Image",
      props: {
        var: "father", skin: "commercializeIV/popup_floor.png", sizeGrid: "38,41,34,38",
        width: 833, height: 446, centerX: 0, centerY: 0,
      },
      child: [
        {
          type: "Image",
          props: { var: "content", width: 793, height: 428, top: 9, centerX: 1 },
          child: [
            {
              type: "Image",
              props: { var: "title", skin: "commercializeIV/age_tip_head.png", top: -36, centerX: 0 },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeIV/nickname_floor.png", sizeGrid: "20,20,19,22",
                width: 733, height: 365, centerX: 0, centerY: 10,
              },
            },
            {
              type: "Label",
              props: {
                name: "item0", text: "\t\t\t\t本游戏以躲藏与追逐为题材，含有惊吓画面和声音，适合年满16周岁的用户；",
                width: 720, height: 50, left: 32, top: 50,
                fontSize: 20, color: "#312c21", wordWrap: true,
              },
            },
            {
              type: "Label",
              props: {
                name: "item1", text: "\t\t\t\t画面较暗、节奏紧张，请在光线充足的地方游玩并注意休息。如感到不适，请立即停止；",
                width: 720, height: 70, left: 32, top: 100,
                fontSize: 20, color: "#312c21", wordWrap: true,
              },
            },
            {
              type: "Label",
              props: {
                name: "item2", text: "\t\t\t\t对局由玩家与电脑控制的角色共同完成，没有陌生人之间的文字或语音交流；",
                width: 720, height: 50, left: 30, top: 170,
                fontSize: 20, color: "#312c21", wordWrap: true,
              },
            },
            {
              type: "Label",
              props: {
                name: "item3", text: "\t\t\t\t本游戏设置用户实名认证系统，认证为未成年人的用户将接受以下管理：",
                width: 720, height: 40, left: 32, top: 220,
                fontSize: 20, color: "#312c21", wordWrap: true,
              },
            },
            {
              type: "Label",
              props: {
                name: "item4", text: "\t\t\t\t游戏时段与时长遵守国家关于防止未成年人沉迷网络游戏的规定；",
                width: 720, height: 50, left: 32, top: 260,
                fontSize: 20, color: "#312c21", wordWrap: true,
              },
            },
            {
              type: "Label",
              props: {
                name: "item5", text: "\t\t\t\t本游戏不向未成年人提供付费服务；监护人可以通过“客服”联系我们。",
                width: 745, height: 60, left: 32, top: 310,
                fontSize: 20, color: "#312c21", wordWrap: true,
              },
            },
            {
              type: "Label",
              props: {
                name: "title0", text: "1.",
                width: 20, height: 30, left: 32, top: 50,
                fontSize: 23, bold: true, color: "#312c21",
              },
            },
            {
              type: "Label",
              props: {
                name: "title1", text: "2.",
                width: 20, height: 30, left: 32, top: 100,
                fontSize: 23, bold: true, color: "#312c21",
              },
            },
            {
              type: "Label",
              props: {
                name: "title2", text: "3.",
                width: 20, height: 30, left: 32, top: 170,
                fontSize: 23, bold: true, color: "#312c21",
              },
            },
            {
              type: "Label",
              props: {
                name: "title3", text: "4.",
                width: 20, height: 30, left: 32, top: 220,
                fontSize: 23, bold: true, color: "#312c21",
              },
            },
            {
              type: "Label",
              props: {
                name: "title4", text: "5.",
                width: 20, height: 30, left: 32, top: 260,
                fontSize: 23, bold: true, color: "#312c21",
              },
            },
            {
              type: "Label",
              props: {
                name: "title5", text: "6.",
                width: 20, height: 30, left: 32, top: 310,
                fontSize: 23, bold: true, color: "#312c21",
              },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "no", name: "no", skin: "commercializeIV/notice_close.png", right: -30, top: -30 },
        },
        { type: "Box", props: { var: "yes", y: 516, width: 257, height: 75, centerX: -147, visible: false } },
      ],
    },
  ],
});
export type ageTipUI = InstanceType<typeof ageTipUI>;
