import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { indicationViewUI } from "../../ui/item/indicationViewUI.ts";
import { edgeMarks } from "../hud/marks/edgeMarks.ts";
import { isBehindWall } from "../hud/marks/isBehindWall.ts";
import type { PlaceOfMark } from "../hud/marks/placeOfMark.ts";

/** Metres: over the head, so that the mark doesn't cover whom it shows. */
const OVERHEAD = 2.4;
/** Pixels from its middle to its point, and from the upper edge, where heads and names are. */
const POINT = 42;
const HEADS = 120;
const THIN = 0.4;

/** Metres by which another one beside the picture must be nearer to get the mark. */
const NEARER = 3;

/** Shows where somebody is heard who is out of sight. Beside the picture that is one alone, the nearest: nobody runs two ways. */
export class indicationView extends edgeMarks(indicationViewUI, OVERHEAD) {
  /** The one beside the picture, and how far off it is. */
  private aside: { box: Node2D; metres: number } | undefined;

  override updataPos(index: number, observer: GameEntity, target: GameEntity, show: boolean): void {
    super.updataPos(index, observer, target, show);
    if (this.aside && !this.aside.box.visible) this.aside = undefined;
  }

  protected override showTarget(box: Node2D, target: GameEntity, { x, y, inFront, isInPicture }: PlaceOfMark, observer: GameEntity): void {
    if (isInPicture && this.aside?.box === box) this.aside = undefined;
    const isMeant = isInPicture ? isBehindWall(observer, target) : this.isNearestAside(box, observer, target);
    box.visible = !target.stateSystem.isFall && isMeant;
    if (isInPicture) box.y = Math.max(HEADS, y - POINT);
    // Where there is no room over somebody one sees through it.
    box.alpha = isInPicture && y - POINT < HEADS ? THIN : 1;
    const arrow = box.children[0];
    const { width, height } = this.parent!;
    // The picture points to the right: down on who is seen, and out of the picture to who isn't.
    arrow.rotation = inFront && isInPicture ? 90 : (Math.atan2(y - height / 2, x - width / 2) * 180) / Math.PI;
  }

  private isNearestAside(box: Node2D, observer: GameEntity, target: GameEntity): boolean {
    const metres = observer.transform.position.distanceTo(target.transform.position);
    if (this.aside && this.aside.box !== box && metres > this.aside.metres - NEARER) return false;
    this.aside = { box, metres };
    return true;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/indicationView": indicationView;
  }
}
