import { debugLog } from "../../core/debugLog.ts";
import { reportError } from "../../engine/base/reportError.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { AbsorbService } from "../../framework/match/AbsorbService.ts";
import type { ItemService, SkillItem } from "../../framework/match/ItemService.ts";
import { AbsorbArea } from "./AbsorbArea.ts";
import { CardTrap } from "./CardTrap.ts";

/** Each match has a new one, as its `items` and its `absorb`. */
export class SkillBulletMgr implements ItemService, AbsorbService {
  /** Replaced with each change, so that it can change while it is walked through. */
  private items: readonly SkillItem[] = [];
  private isOver = false;

  get traps(): readonly CardTrap[] {
    return this.items.filter((item) => item instanceof CardTrap);
  }

  /** There is one circle at a time; nothing is laid any more after the match. */
  add(item: SkillItem): void {
    if (this.isOver) {
      item.end();
      return;
    }
    if (item instanceof AbsorbArea) this.removeBullet(this.area);
    if (!this.items.length) matchTimer.frameLoop(1, this, this.update);
    this.items = [...this.items, item];
  }

  /** Called when the match is over. */
  recovery(): void {
    debugLog("=====游戏结束，技能回收");
    this.isOver = true;
    for (const item of this.items) this.removeBullet(item);
  }

  getTransPos(): Vector3 | undefined {
    return this.area?.place;
  }

  getAbsorbRadius(): number {
    return this.area?.radius ?? 0;
  }

  getTransHasTime(): number {
    return this.area?.timeLeft ?? -1;
  }

  private get area(): AbsorbArea | undefined {
    return this.items.find((item) => item instanceof AbsorbArea);
  }

  /** One item's error ends that item alone. One may end another before its turn: a caught card lays a new circle. */
  private update(): void {
    for (const item of this.items) {
      if (!this.items.includes(item)) continue;
      try {
        if (!item.update()) this.removeBullet(item);
      } catch (error) {
        reportError(item, error);
        this.removeBullet(item);
      }
    }
  }

  private removeBullet(item: SkillItem | undefined): void {
    if (!item || !this.items.includes(item)) return;
    this.items = this.items.filter((other) => other !== item);
    if (!this.items.length) matchTimer.clear(this, this.update);
    item.end();
  }
}
