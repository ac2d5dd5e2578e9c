import { timer } from "../../engine/time/timer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { TeamIndicationUI } from "../../ui/item/TeamIndicationUI.ts";
import { endWithNews } from "../hud/marks/endWithNews.ts";
import { placeOfMark } from "../hud/marks/placeOfMark.ts";

const MARKS = ["boss_1", "boss_2", "boss_3", "boss_4", "boss_5"] as const;
/** Height of the marked point above the target's feet, in metres. */
const TARGET_HEIGHT = 1.8;

/** Marks hunters, also behind walls, while a buff calls this in every tick. */
export class IconIndicationView extends TeamIndicationUI {
  /** Marked hunters, in the order of the marks. */
  private marked: GameEntity[] = [];

  open(): void {
    this.visible = this.bossindication.visible = true;
    this.hideindication.visible = false;
  }

  updataPosInHide(observer: GameEntity, target: GameEntity, show: boolean): void {
    const mark = this.markOf(target);
    const [from, at] = [observer.sp?.transform?.position, target.sp?.transform?.position];
    if (!mark) return;
    mark.visible = Boolean(show && from && at);
    if (!from || !at || !show) return;
    at.y += TARGET_HEIGHT;
    this.open();
    endWithNews(this);
    mark.skin = target.roleData.headIconUrl;
    const { x, y } = placeOfMark(this, observer.match.mapMgr.camera, from, at);
    mark.x = x;
    mark.y = y;
  }

  clearView(): void {
    timer.clearAll(this);
    this.marked = [];
    this.visible = this.bossindication.visible = this.hideindication.visible = false;
    for (const mark of MARKS) this[mark].visible = false;
  }

  private markOf(target: GameEntity) {
    if (!this.marked.includes(target)) this.marked.push(target);
    const name = MARKS[this.marked.indexOf(target)];
    return name && this[name];
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/IconIndicationView": IconIndicationView;
  }
}
