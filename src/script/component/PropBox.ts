import { CommonUtils } from "../../core/CommonUtils.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { PropBoxUI } from "../../ui/item/PropBoxUI.ts";
import { shakeHead } from "../hud/buttons/shakeHead.ts";

const SLOTS = [1, 2, 3] as const;
type Slot = (typeof SLOTS)[number];
type SlotState = "Empty" | "NonEmpty" | "UnVisible";

/** Times are ms. */
const PRESS_INTERVAL = 500;
const EMPTY_SHOWN = 3000;
const FADE = 500;

/** Round a prop, and where there is room for one. */
const SLOT = "gameiii/select_role_prop.png";
const POCKET = "gameiii/game_pocket.png";

const nothing = (_index: number): boolean => false;

/** The props that the player carries. Empty slots fade away until something changes. */
export class PropBox extends PropBoxUI {
  /** How many slots can be used; the others aren't seen. */
  gridNum = 0;
  private onPress = nothing;

  /** `index`: from 0. The handler answers whether the prop is used. */
  setPropBtnClick(handler: (index: number) => boolean): void {
    this.onPress = handler;
  }

  setNum(count: number): void {
    this.gridNum = count;
    for (const slot of SLOTS) this.setState(slot, slot <= count ? "Empty" : "UnVisible");
  }

  setProps(props: readonly (PropObject | null)[]): void {
    for (const slot of this.usable) {
      const prop = props[slot - 1];
      if (prop) this[`icon${slot}`].skin = ConfigMgr.instance.getPropIconUrlById(prop.cfg.id);
      this.setState(slot, prop ? "NonEmpty" : "Empty");
    }
    this.refresh();
  }

  /** Brings faded slots back. */
  refresh(): void {
    for (const slot of this.usable) {
      for (const part of this.partsOf(slot)) {
        tweens.stopAll(part);
        part.alpha = 1;
      }
    }
    timer.once(EMPTY_SHOWN, this, this.doEmptyDisappear);
  }

  /** Covers whatever can't be used at the moment. */
  showAllMask(show: boolean): void {
    for (const slot of this.usable) this.cover(slot, show && this[`icon${slot}`].visible);
  }

  /** Covers one slot for some ms. */
  coverFor(slot: Slot, ms = 1000): void {
    this.cover(slot, true);
    timer.once(ms, this[`mask${slot}`], () => this.cover(slot, false));
  }

  clearView(): void {
    timer.clearAll(this);
    this.setNum(0);
    this.visible = false;
    this.alpha = 1;
    this.onPress = nothing;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.setNum(this.gridNum);
    for (const slot of SLOTS) {
      // A covered slot takes the touch, and only says no.
      const mask = this[`mask${slot}`];
      mask.mouseEnabled = true;
      mask.on("mousedown", this, shakeHead, [mask]);
      CommonUtils.addClick(this[`icon${slot}`], this.press, this, false, PRESS_INTERVAL, [slot - 1]);
    }
  }

  protected override onDestroy(): void {
    super.onDestroy();
    timer.clearAll(this);
    for (const slot of SLOTS) this.endCover(slot);
  }

  private doEmptyDisappear(): void {
    const empty = this.usable.filter((slot) => !this[`icon${slot}`].visible);
    for (const part of empty.flatMap((slot) => this.partsOf(slot))) tweens.to(part, { alpha: 0 }, FADE);
  }

  private get usable(): readonly Slot[] {
    return SLOTS.slice(0, this.gridNum);
  }

  private partsOf(slot: Slot) {
    return [this[`propBtn${slot}`], this[`icon${slot}`], this[`mask${slot}`]];
  }

  private press(index: number): void {
    if (!this.onPress(index)) shakeHead(this[`icon${SLOTS[index]}`]);
  }

  private setState(slot: Slot, state: SlotState): void {
    this[`propBtn${slot}`].skin = state === "Empty" ? POCKET : SLOT;
    this[`propBtn${slot}`].visible = state !== "UnVisible";
    this[`icon${slot}`].visible = state === "NonEmpty";
    this.cover(slot, false);
  }

  private cover(slot: Slot, on: boolean): void {
    this.endCover(slot);
    this[`mask${slot}`].visible = on;
  }

  private endCover(slot: Slot): void {
    timer.clearAll(this[`mask${slot}`]);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/PropBox": PropBox;
  }
}
