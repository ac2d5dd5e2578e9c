import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";
import { createView } from "../../engine/stage/createView.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { GameMsgItemUI } from "../../ui/item/GameMsgItemUI.ts";

const POOL = "GameMsgItem";
const RUNS = ["desc", "name1", "desc1", "name2", "desc2"] as const;

/** Positions and gaps in pixels. */
const LINE_X = 16;
const TEXT_X = 65;
const RUN_GAP = 5;
const GEM_GAP = 40;

const OWN_BACKGROUND = "game/tip_bar.png";

/** Titles by the kind of message. */
const TITLES: Readonly<Record<number, { text: string; color: string }>> = {
  1: { text: "城堡", color: "#ffcf70" },
  2: { text: "战况", color: "#D0EBB7" },
  3: { text: "救援", color: "#8fd6ff" },
};
const NO_TITLE = { text: "", color: "#FF0000" };

const TEXT_COLOUR = "#ffffff";
const NAME_COLOUR = "#ffe6a8";
/** Colours and pictures by the index of the crystal. */
const OWN_NAME_COLOURS: Readonly<Record<number, string>> = { 1: "#59DEFF", 2: "#ff9b8a", 3: "#ffd97a", 4: "#2CFED9" };
const SECOND_NAME_COLOURS: Readonly<Record<number, string>> = {
  1: "#7fc4ff",
  2: "#FF7459",
  3: "#FFC35A",
  4: "#7df0d8",
};
const GEM_PICTURES: Readonly<Record<number, string>> = {
  1: "gameiii/blue_gem_2.png",
  2: "gameiii/red_gem_2.png",
  3: "gameiii/yellow_gem_2.png",
  4: "gameiii/cyan_gem_2.png",
};

function secondName({ name2_type: kind, jewel_tyep: crystal }: PlayerBehaviorMsg): string {
  if (kind === 2) return SECOND_NAME_COLOURS[crystal] ?? TEXT_COLOUR;
  return kind === 1 ? NAME_COLOUR : TEXT_COLOUR;
}

/** Creates a line that ends at the edge of its panel. */
function makeLine(): GameMsgItem {
  const line = createView(GameMsgItem);
  return assign(line, { x: LINE_X, width: line.width - LINE_X });
}

/** One line of the message box. */
export class GameMsgItem extends GameMsgItemUI {
  msg: PlayerBehaviorMsg | undefined;

  static create(): GameMsgItem {
    const line = pool.take(POOL, makeLine);
    line.alpha = 1;
    return line;
  }

  /** Fills the line. Called again when the message has changed. */
  setMsg(msg: PlayerBehaviorMsg): void {
    this.msg = msg;
    const { text, color } = TITLES[msg.type || msg.headType] ?? NO_TITLE;
    this.head_title.text = text;
    this.head_title.color = color;
    this.bg.skin = msg.isself ? OWN_BACKGROUND : "";
    this.bg.alpha = msg.isself ? 1 : 0.25;
    this.selfIcon.visible = msg.isself;
    this.colourNames(msg);
    this.lineUp(msg);
  }

  /** Returns the line to the pool. */
  recover(): void {
    tweens.stopAll(this);
    timer.clearAll(this);
    this.msg = undefined;
    this.removeSelf();
    pool.give(POOL, this);
  }

  private colourNames(msg: PlayerBehaviorMsg): void {
    this.name1.underline = msg.name1_type !== 1;
    this.name1.color =
      msg.name1_type === 1 && msg.isself ? (OWN_NAME_COLOURS[msg.jewel_tyep] ?? NAME_COLOUR) : NAME_COLOUR;
    this.name2.underline = msg.name2_type === 1;
    this.name2.color = secondName(msg);
  }

  /** Quotes names of players, which may read like a part of the message. */
  private textOf(run: (typeof RUNS)[number], msg: PlayerBehaviorMsg): string {
    const isName = run === "name1" && msg.name1_type !== 1 && msg.name1 !== "";
    return isName ? `「${msg.name1}」` : msg[run];
  }

  /** Lines up texts and gem. A message about the player has no gaps and begins behind its star. */
  private lineUp(msg: PlayerBehaviorMsg): void {
    const gap = msg.isself ? 0 : RUN_GAP;
    let x = msg.isself ? this.selfIcon.x + this.selfIcon.width - RUN_GAP : TEXT_X;
    let end = x;
    for (const run of RUNS) {
      const label = this[run];
      label.visible = run === "desc" || msg.hasName;
      label.text = label.visible ? this.textOf(run, msg) : "";
      label.x = x;
      if (!label.text) continue;
      end += label.width;
      x += label.width + gap;
    }
    const gem = GEM_PICTURES[msg.jewel_tyep];
    this.prop_icons.visible = Boolean(gem);
    this.prop_icons.skin = gem ?? "";
    this.prop_icons.x = end + (msg.hasName && !msg.isself ? GEM_GAP : 0);
  }
}
