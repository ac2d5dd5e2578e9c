import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import type { Point } from "../../engine/stage/Point.ts";
import { timer } from "../../engine/time/timer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { indicationViewUI } from "../../ui/item/indicationViewUI.ts";
import { DangerSeat, type Seat } from "../hud/marks/DangerSeat.ts";
import { edgeMarks } from "../hud/marks/edgeMarks.ts";
import { faceOfFoe } from "../hud/marks/faceOfFoe.ts";
import { isBehindWall } from "../hud/marks/isBehindWall.ts";
import { isInPlainSight } from "../hud/marks/isInPlainSight.ts";
import type { PlaceOfMark } from "../hud/marks/placeOfMark.ts";

/** Metres: over the head, so that the mark doesn't cover whom it shows. */
const OVERHEAD = 2.4;
/** Pixels from its middle to its point, and from the upper edge, where heads and names are. */
const POINT = 42;
const HEADS = 120;
const THIN = 0.4;

/** Metres by which another one beside the picture must be nearer to get the mark. */
const NEARER = 3;

/** How large a mark is for a hunter at hand, and how small for one that is far, by metres. */
const LARGE = { size: 1.7, metres: 4 };
const SMALL = { size: 0.9, metres: 20 };

/** What frames the face of a hider's hunter, which is so many pixels wide in it. */
const DANGER = "gameiii/game_hunter.png";
/** And what marks prey for a hunter. */
const HEARD = "gameiii/game_sound.png";
const FACE = 43;
/** Pixels from the mark's upper edge. */
const MIDDLE = 42;
/** That mark glides from place to place: the share of its way that it goes in a tick, and ms without news after which it leaps. */
const GLIDE = 0.15;
const STALE = 100;
/** Pixels from its next place at which it isn't seen yet: on its way it would lie over buttons. */
const PASSES = 200;
/** Where the word stands beside its middle, in pixels: away from its point. */
const WORD = 56;
/** ms for which it stays while one already sees who comes. */
const GLANCE = 500;
/** It beats like a heart, so that nobody takes it for a button: by this share of its size, every so many ms. */
const BEAT = 0.09;
const PULSE = 700;

function sizeAt(metres: number): number {
  const far = Math.min(1, Math.max(0, (metres - LARGE.metres) / (SMALL.metres - LARGE.metres)));
  return LARGE.size + (SMALL.size - LARGE.size) * far;
}

/**
 * Shows where somebody is heard who is out of sight. Beside the picture that is one alone, the nearest: nobody runs two ways.
 * Hiders have the mark always at the edge, with the face of who hunts there, the larger the nearer that one is.
 */
export class indicationView extends edgeMarks(indicationViewUI, OVERHEAD) {
  /** The one beside the picture, and how far off it is. */
  private aside: { box: Node2D; metres: number } | undefined;
  private readonly danger = new DangerSeat();
  /** When somebody was marked who wasn't seen. */
  private unseenAt = -Infinity;
  /** Where the mark of a hider's hunter was last, and when. */
  private warned: Point & { at: number } = { x: 0, y: 0, at: -Infinity };

  override updataPos(index: number, observer: GameEntity, target: GameEntity, show: boolean): void {
    super.updataPos(index, observer, target, show);
    if (this.aside && !this.aside.box.visible) this.aside = undefined;
  }

  protected override showTarget(box: Node2D, target: GameEntity, { x, y, inFront, isInPicture }: PlaceOfMark, observer: GameEntity): void {
    if (isInPicture && this.aside?.box === box) this.aside = undefined;
    const hunts = observer.roleData.type === EntityType.Boss;
    const isBehind = isBehindWall(observer, target);
    const isShown = isInPicture && !isBehind;
    // Who hides also sees a hunter right before the lens, where prey would pass in no time.
    const isSeen = hunts ? isShown : !isBehind && isInPlainSight(this, target);
    if (!isSeen) this.unseenAt = timer.now;
    // A hunter's helpers look like friends: over them the face stands, too.
    const isHelper = isSeen && isInPicture && !hunts && target.roleData.type !== EntityType.Boss;
    const isJustSeen = !hunts && timer.now - this.unseenAt < GLANCE;
    const isMeant = isInPicture || isSeen ? isHelper || !isSeen || isJustSeen : this.isNearestAside(box, observer, target);
    box.visible = !target.stateSystem.isFall && isMeant;
    box.scaleX = box.scaleY = sizeAt(target.transform.position.distanceTo(observer.transform.position));
    // "Behind" would be wrong for who stands in the picture, though it is behind the player: there the face finds its owner.
    if (!hunts) return this.warnOf(target, observer, box, isShown ? { x, y: Math.max(HEADS, y - POINT), rotation: 90, word: "" } : undefined);
    if (isInPicture) box.y = Math.max(HEADS, y - POINT);
    // Where there is no room over somebody one sees through it.
    box.alpha = isInPicture && y - POINT < HEADS ? THIN : 1;
    const arrow = box.getChildAt(0) as Picture;
    // In the match before, its player may have been hunted.
    arrow.skin = HEARD;
    box.getChildByName("headicon")!.visible = false;
    box.getChildByName<Label>("share")!.text = "";
    const { width, height } = this.parent!;
    // The picture points to the right: down on who is seen, and out of the picture to who isn't.
    arrow.rotation = inFront && isInPicture ? 90 : (Math.atan2(y - height / 2, x - width / 2) * 180) / Math.PI;
  }

  /** `over`: above its head, where it is seen; else at the edge. */
  private warnOf(hunter: GameEntity, player: GameEntity, box: Node2D, over?: Seat): void {
    const { rotation, word, ...place } = over ?? this.danger.find(this, player, hunter.transform.position);
    const { warned } = this;
    const share = over || timer.now - warned.at > STALE ? 1 : GLIDE;
    assign(warned, { x: warned.x + (place.x - warned.x) * share, y: warned.y + (place.y - warned.y) * share, at: timer.now });
    const left = Math.hypot(place.x - warned.x, place.y - warned.y);
    assign(box, { x: warned.x, y: warned.y, alpha: Math.max(0, 1 - left / PASSES) });
    box.scaleX = box.scaleY *= 1 + BEAT * Math.sin((timer.now / PULSE) * 2 * Math.PI);
    assign(box.getChildAt(0) as Picture, { skin: DANGER, rotation });
    const isPointingDown = Math.sin((rotation * Math.PI) / 180) > 0;
    assign(box.getChildByName<Label>("share")!, { text: word, color: "#ffe0d0", y: MIDDLE + (isPointingDown ? -WORD : WORD) });
    assign(box.getChildByName<Picture>("headicon")!, { skin: faceOfFoe(hunter), width: FACE, height: FACE, alpha: 1, visible: true });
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
