import type { UIBaseView } from "../../../core/UIBaseView.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import { timer } from "../../../engine/time/timer.ts";
import { EntityType } from "../../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { endWithNews } from "./endWithNews.ts";
import { type PlaceOfMark, placeOfMark, type Turn } from "./placeOfMark.ts";

const MARKS = [1, 2, 3, 4] as const;
type Mark = (typeof MARKS)[number];
/** Metres above who lies there, so that neither the mark covers it nor the number below. */
const LYING = 1.9;

type MarkParts = UIBaseView & Record<`indicator${Mark}`, Node2D>;

/** Makes a layout of marks that point at characters, one for each index from 0. Called in every tick. `height`: metres above their feet. */
export function edgeMarks<Layout extends ViewClass<MarkParts>>(Layout: Layout, height = LYING) {
  abstract class EdgeMarks extends Layout {
    private readonly turns = MARKS.map((): Turn => ({ side: 1 }));

    updataPos(index: number, observer: GameEntity, target: GameEntity, show: boolean): void {
      const mark = MARKS[index];
      if (!mark) return;
      const box = this[`indicator${mark}`];
      const [from, at] = [observer.sp?.transform?.position, target.sp?.transform?.position];
      const { camera } = observer.match.mapMgr;
      box.visible = Boolean(show && from && at);
      if (!from || !at || !show) return;
      this.visible = true;
      endWithNews(this);
      at.y += height;
      const hunts = observer.roleData.type === EntityType.Boss;
      const place = placeOfMark(this, camera, from, at, this.turns[index], hunts);
      box.x = place.x;
      box.y = place.y;
      this.showTarget(box, target, place, observer);
    }

    clearView(): void {
      timer.clearAll(this);
      this.visible = false;
      for (const mark of MARKS) this[`indicator${mark}`].visible = false;
    }

    protected abstract showTarget(box: Node2D, target: GameEntity, place: PlaceOfMark, observer: GameEntity): void;
  }
  return EdgeMarks;
}
