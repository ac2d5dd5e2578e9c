import { debugLog } from "../../core/debugLog.ts";
import { reportError } from "../../engine/base/reportError.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { AbsorbService } from "../../framework/match/AbsorbService.ts";
import type { ItemService, SkillItem } from "../../framework/match/ItemService.ts";
import { AbsorbArea } from "./AbsorbArea.ts";
import { CardTrap } from "./CardTrap.ts";

/** All projectiles, traps and circles of a match. */
export class SkillBulletMgr implements ItemService, AbsorbService {
  /** Replaced with each change, since items may come and go during `update`. */
  private items: readonly SkillItem[] = [];
  private isOver = false;

  get traps(): readonly CardTrap[] {
    return this.items.filter((item) => item instanceof CardTrap);
  }

  /** A new conversion circle replaces the old one. After the match new items end at once. */
  add(item: SkillItem): void {
    if (this.isOver) {
      item.end();
      return;
    }
    if (item instanceof AbsorbArea) this.removeBullet(this.area);
    if (!this.items.length) matchTimer.frameLoop(1, this, this.update);
    this.items = [...this.items, item];
  }

  /** Ends all items with the match. */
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

  /** An error ends only the item that threw it. */
  private update(): void {
    for (const item of this.items) {
      // An item may have ended others in this tick.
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
