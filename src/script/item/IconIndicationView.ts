import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Point } from "../../engine/stage/Point.ts";
import { timer } from "../../engine/time/timer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { TeamIndicationUI } from "../../ui/item/TeamIndicationUI.ts";
import { DangerSeat } from "../hud/marks/DangerSeat.ts";
import { endWithNews } from "../hud/marks/endWithNews.ts";
import { faceOfFoe } from "../hud/marks/faceOfFoe.ts";
import { isBehindWall } from "../hud/marks/isBehindWall.ts";
import { placeOfMark } from "../hud/marks/placeOfMark.ts";

const MARKS = ["boss_1", "boss_2", "boss_3", "boss_4", "boss_5"] as const;
/** Metres above somebody's feet at which a mark points. */
const HEIGHT = 1.8;
/** Metres from which on somebody is too small to be in plain sight. */
const SMALL = 15;
/** Pixels between two who are on the same side of the picture. */
const APART = 78;
/** Where the word stands, in the mark's own pixels: below a face at the upper edge, else above. */
const WORD = { below: 320, above: -64 };

/** Shows through the walls where catchers are, while a skill tells of them in every tick. Nothing covers who is in plain sight. */
export class IconIndicationView extends TeamIndicationUI {
  /** Whom the marks stand for. */
  private marked: GameEntity[] = [];
  /** Where at the edge each stands. */
  private readonly seats = MARKS.map(() => new DangerSeat());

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
    at.y += HEIGHT;
    this.open();
    endWithNews(this);
    mark.skin = faceOfFoe(target);
    const { isInPicture, ...seen } = placeOfMark(this, observer.match.mapMgr.camera, from, at);
    mark.visible = !isInPicture || at.distanceTo(from) > SMALL || isBehindWall(observer, target);
    const { x, y, word = "" } = isInPicture ? { ...seen, word: undefined } : this.beside(observer, target);
    assign(mark, { x, y });
    assign(mark.getChildByName<Label>("where")!, { text: word, y: this.isHigh(y) ? WORD.below : WORD.above });
  }

  private beside(observer: GameEntity, target: GameEntity): Point & { word: string } {
    const index = this.marked.indexOf(target);
    const { x, y, word } = this.seats[index].find(this, observer, target.transform.position);
    return { x, y: y + index * (this.isHigh(y) ? APART : -APART), word };
  }

  private isHigh(y: number): boolean {
    return y < this.parent!.height / 2;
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
