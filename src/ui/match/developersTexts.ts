import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

const red = { fontSize: 20, color: "#ff0400", wordWrap: true, visible: false } as const;
const machine = { x: 783.5, y: 289, width: 157, height: 168, fontSize: 20, color: "#7fe3ff", visible: false } as const;

/** Debug texts with the characters' actions, and debug buttons. */
export const developersTexts = [
  { type: "Label", props: { var: "hatredDebugText", x: 16, y: 111, width: 334, height: 149, ...red } },
  {
    type: "Label",
    props: { var: "debugInfoText", x: 920, y: 161, width: 196, height: 149, fontSize: 18, color: "#7fe3ff", visible: false },
  },
  {
    type: "Label",
    props: { var: "disWithBoss", x: 1124.8, y: 161, width: 196, height: 149, fontSize: 18, color: "#7fe3ff", visible: false },
  },
  {
    type: "Label",
    props: { var: "transTargets", x: 1110, y: 186, width: 157, height: 72, fontSize: 20, color: "#ffffff", visible: false },
  },
  { type: "Label", props: { var: "hatredDebugText2", x: 392, y: 139, width: 334, height: 149, ...red } },
  { type: "Label", props: { var: "monster_survivalTime", x: 1052, y: 169, width: 273, height: 139, ...red } },
  {
    type: "Label",
    props: { var: "curAction", x: 290.5, y: 290, width: 157, height: 168, fontSize: 20, color: "#ffffff", visible: false },
  },
  {
    type: "Image",
    props: { var: "checkplayer", skin: "cg/0-2.png", x: 816, y: 214, visible: false },
    child: [
      {
        type: "Label",
        props: {
          name: "lab",
          x: 195, y: -58, width: 320, height: 137,
          fontSize: 30, bold: true, color: "#ffffff", wordWrap: true,
        },
      },
    ],
  },
  { type: "Label", props: { var: "cunMachineState0", ...machine } },
  { type: "Label", props: { var: "cunMachineState1", ...machine } },
  { type: "Label", props: { var: "cunMachineState2", ...machine } },
  { type: "Label", props: { var: "cunMachineState3", ...machine } },
  { type: "Label", props: { var: "cunMachineState4", ...machine } },
  { type: "Label", props: { var: "cunMachineState5", ...machine } },
  { type: "Label", props: { var: "cunMachineState6", ...machine, bold: true, wordWrap: true } },
  { type: "Label", props: { var: "cunMachineState7", ...machine } },
  { type: "Label", props: { var: "cunMachineState8", ...machine } },
  { type: "Label", props: { var: "cunMachineState9", ...machine } },
  { type: "Label", props: { var: "cunMachineState10", ...machine } },
  { type: "Label", props: { var: "cunMachineState11", ...machine } },
  {
    type: "GameToolView",
    props: { var: "gameToolView", runtime: "script/item/GameToolView", x: 447.5, y: 549, visible: false },
  },
  {
    type: "Image",
    props: { var: "gameToolBtn", skin: "gameiii/game_prop_box_boss.png", x: 856, y: 673, visible: false },
    child: [
      {
        type: "Label",
        props: { text: "挂", x: 11.5, y: 12.5, width: 55, height: 52, fontSize: 50, color: "#e75e5c" },
      },
    ],
  },
] as const satisfies readonly LayoutNode[];
