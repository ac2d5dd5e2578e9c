import { assign } from "../../engine/base/assign.ts";
import { pool } from "../../engine/base/pool.ts";
import { createView } from "../../engine/stage/createView.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { GameMsgItemUI } from "../../ui/item/GameMsgItemUI.ts";

const POOL = "GameMsgItem";
const RUNS = ["desc", "name1", "desc1", "name2", "desc2"] as const;

/** Pixels: where a line begins in its panel, its text in the line, and the gap between two runs of text. */
const LEFT = 16;
const TEXT = 65;
const GAP = 5;
/** From the end of a text with names to the gem behind it. */
const GEM = 40;

const OWN_LINE = "game/tip_bar.png";

/** Say what a message is about, by its kind. */
const TITLES: Readonly<Record<number, { text: string; color: string }>> = {
  1: { text: "城堡", color: "#ffcf70" },
  2: { text: "战况", color: "#D0EBB7" },
  3: { text: "救援", color: "#8fd6ff" },
};
const NO_TITLE = { text: "", color: "#FF0000" };

const PLAIN = "#ffffff";
const NAME = "#ffe6a8";
/** By the message's crystal. */
const OWN_NAMES: Readonly<Record<number, string>> = { 1: "#59DEFF", 2: "#ff9b8a", 3: "#ffd97a", 4: "#2CFED9" };
const OTHER_NAMES: Readonly<Record<number, string>> = { 1: "#7fc4ff", 2: "#FF7459", 3: "#FFC35A", 4: "#7df0d8" };
const GEMS: Readonly<Record<number, string>> = {
  1: "gameiii/blue_gem_2.png",
  2: "gameiii/red_gem_2.png",
  3: "gameiii/yellow_gem_2.png",
  4: "gameiii/cyan_gem_2.png",
};

function secondName({ name2_type: kind, jewel_tyep: crystal }: PlayerBehaviorMsg): string {
  if (kind === 2) return OTHER_NAMES[crystal] ?? PLAIN;
  return kind === 1 ? NAME : PLAIN;
}

/** It ends where its panel does: that cuts nothing as long as all lines fit. */
function makeLine(): GameMsgItem {
  const line = createView(GameMsgItem);
  return assign(line, { x: LEFT, width: line.width - LEFT });
}

/** One line of the match's messages. */
export class GameMsgItem extends GameMsgItemUI {
  msg: PlayerBehaviorMsg | undefined;

  static create(): GameMsgItem {
    const line = pool.take(POOL, makeLine);
    line.alpha = 1;
    return line;
  }

  /** Called again whenever the message has changed, which may be in every tick. */
  setMsg(msg: PlayerBehaviorMsg): void {
    this.msg = msg;
    const { text, color } = TITLES[msg.type || msg.headType] ?? NO_TITLE;
    this.head_title.text = text;
    this.head_title.color = color;
    this.bg.skin = msg.isself ? OWN_LINE : "";
    this.bg.alpha = msg.isself ? 1 : 0.25;
    this.selfIcon.visible = msg.isself;
    this.colourNames(msg);
    this.lineUp(msg);
  }

  /** Takes it away; it serves another message later. */
  recover(): void {
    tweens.stopAll(this);
    timer.clearAll(this);
    this.msg = undefined;
    this.removeSelf();
    pool.give(POOL, this);
  }

  private colourNames(msg: PlayerBehaviorMsg): void {
    this.name1.underline = msg.name1_type !== 1;
    this.name1.color = msg.name1_type === 1 && msg.isself ? (OWN_NAMES[msg.jewel_tyep] ?? NAME) : NAME;
    this.name2.underline = msg.name2_type === 1;
    this.name2.color = secondName(msg);
  }

  /** Some call themselves "nothing happened". */
  private textOf(run: (typeof RUNS)[number], msg: PlayerBehaviorMsg): string {
    const isName = run === "name1" && msg.name1_type !== 1 && msg.name1 !== "";
    return isName ? `「${msg.name1}」` : msg[run];
  }

  /** An own message has no gaps, and begins right behind its star. */
  private lineUp(msg: PlayerBehaviorMsg): void {
    const gap = msg.isself ? 0 : GAP;
    let x = msg.isself ? this.selfIcon.x + this.selfIcon.width - GAP : TEXT;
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
    const gem = GEMS[msg.jewel_tyep];
    this.prop_icons.visible = Boolean(gem);
    this.prop_icons.skin = gem ?? "";
    this.prop_icons.x = end + (msg.hasName && !msg.isself ? GEM : 0);
  }
}
