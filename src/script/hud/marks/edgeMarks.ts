import type { UIBaseView } from "../../../core/UIBaseView.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import { timer } from "../../../engine/time/timer.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { endWithNews } from "./endWithNews.ts";
import { type PlaceOfMark, placeOfMark } from "./placeOfMark.ts";

const MARKS = [1, 2, 3, 4] as const;
type Mark = (typeof MARKS)[number];
/** Height of the marked point above the target's feet, in metres. */
const TARGET_HEIGHT = 0.7;

type MarkParts = UIBaseView & Record<`indicator${Mark}`, Node2D>;

/** Mixin for marks that point at characters. */
export function edgeMarks<Layout extends ViewClass<MarkParts>>(Layout: Layout) {
  abstract class EdgeMarks extends Layout {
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
      at.y += TARGET_HEIGHT;
      const place = placeOfMark(this, camera, from, at);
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
