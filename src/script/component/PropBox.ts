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

/** Times in ms. */
const PRESS_INTERVAL = 500;
const EMPTY_SLOT_TIME = 3000;
const EMPTY_SLOT_FADE = 500;

const FILLED_SLOT_PICTURE = "gameiii/select_role_prop.png";
const EMPTY_SLOT_PICTURE = "gameiii/game_pocket.png";

const nothing = (_index: number): boolean => false;

/** Slots with the props that the player carries. Empty slots fade out until the props change. */
export class PropBox extends PropBoxUI {
  /** Number of usable slots. The others are hidden. */
  gridNum = 0;
  private onPress = nothing;

  /** `index` begins at 0. The handler returns whether the prop is used. */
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

  /** Shows faded slots again. */
  refresh(): void {
    for (const slot of this.usable) {
      for (const part of this.partsOf(slot)) {
        tweens.stopAll(part);
        part.alpha = 1;
      }
    }
    timer.once(EMPTY_SLOT_TIME, this, this.doEmptyDisappear);
  }

  /** Shows or hides the prohibition mark over all filled slots. */
  showAllMask(show: boolean): void {
    for (const slot of this.usable) this.cover(slot, show && this[`icon${slot}`].visible);
  }

  /** Shows the prohibition mark over one slot for some ms. */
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
      // The mark takes the touch and shakes.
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
    for (const part of empty.flatMap((slot) => this.partsOf(slot))) tweens.to(part, { alpha: 0 }, EMPTY_SLOT_FADE);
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
    this[`propBtn${slot}`].skin = state === "Empty" ? EMPTY_SLOT_PICTURE : FILLED_SLOT_PICTURE;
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
