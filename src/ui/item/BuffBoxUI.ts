import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** What acts on the player at the moment; a dark pie grows as time runs out. */
export const BuffBoxUI = defineLayout("ui.item.BuffBoxUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/BuffBox", width: 398, height: 7 },
  child: [
    { type: "Image", props: { var: "buffIcon1", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon2", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon3", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon4", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon5", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon6", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon7", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon8", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon9", width: 50, height: 50, visible: false } },
    { type: "Image", props: { var: "buffIcon10", width: 50, height: 50, visible: false } },
    {
      type: "Box",
      props: { var: "buffMask1", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask2", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask3", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask4", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask5", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask6", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask7", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask8", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask9", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
    {
      type: "Box",
      props: { var: "buffMask10", width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
      child: [
        { type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } },
      ],
    },
  ],
});
export type BuffBoxUI = InstanceType<typeof BuffBoxUI>;
