/*
 * Builds the notice from one table: `RULES` is mapped once to the texts and once to their numbers,
 * and both sets go onto the board after the text field, so that they lie on top of it.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { dialogField } from "../parts/dialogField.ts";
import { noticeBoard } from "../parts/noticeBoard.ts";

/** Rules from top to bottom. Tabs leave space for the numbers. */
const RULES = [
  { top: 50, height: 50, text: "本游戏以躲藏与追逐为题材，含有惊吓画面和声音，适合年满16周岁的用户；" },
  { top: 100, height: 70, text: "画面较暗、节奏紧张，请在光线充足的地方游玩并注意休息；\n\t\t\t\t如感到不适，请立即停止；" },
  { top: 170, height: 50, left: 30, text: "对局由玩家与电脑控制的角色共同完成，没有陌生人之间的文字或语音交流；" },
  { top: 220, height: 40, text: "本游戏设置用户实名认证系统，认证为未成年人的用户将接受以下管理：" },
  { top: 260, height: 50, text: "游戏时段与时长遵守国家关于防止未成年人沉迷网络游戏的规定；" },
  { top: 310, height: 60, width: 745, text: "本游戏不向未成年人提供付费服务；联系方式写在《隐私政策》里。" },
];

/**
 * Each `top` equals the previous `top` plus its `height`, as in 100 + 70 = 170, so a taller rule
 * means moving all below it. The tabs go only before the first line; a forced line break must
 * repeat them, as the second rule does.
 */
const rules = RULES.map(({ top, height, left = 32, width = 720, text }, index): LayoutNode => ({
  type: "Label",
  props: {
    name: `item${index}`, text: `\t\t\t\t${text}`,
    width, height, left, top,
    fontSize: 20, color: "#312c21", wordWrap: true,
  },
}));

/**
 * Index 0 gives `title0` with the text "1.". It shares `top` with `item0`, which keeps both
 * aligned.
 */
const numbers = RULES.map(({ top }, index): LayoutNode => ({
  type: "Label",
  props: {
    name: `title${index}`, text: `${index + 1}.`,
    width: 20, height: 30, left: 32, top,
    fontSize: 23, bold: true, color: "#312c21",
  },
}));

/** Age recommendation, and rules for minors. */
export const ageTipUI = defineLayout("ui.item.ageTipUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/ageTip", width: 1334, height: 750 },
  child: noticeBoard(
    "commercializeIV/age_tip_head.png",
    { type: "Image", props: { ...dialogField, width: 733, height: 365, centerX: 0, centerY: 10 } },
    ...rules,
    ...numbers,
  ),
});
/**
 * Labels carry only a `name`, so none of them is a member here.
 */
export type ageTipUI = InstanceType<typeof ageTipUI>;
