import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { MeshRenderer } from "../../src/engine/space/MeshRenderer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";
import { DrawnCastle } from "./DrawnCastle.ts";
import { Faults } from "./Faults.ts";
import { limbsOf } from "./limbsOf.ts";
import { Picture } from "./Picture.ts";

/** Ticks between two looks at what hides what. */
const EVERY = 6;
/** Ticks after a film in which the camera comes to the player: a cut. */
const ARRIVAL = 3;
/** Time after a hit that counts by itself, in ms. */
const AFTER_HIT = 3000;
/** Time for which the view goes on turning after a finger, in ms. */
const AFTER_FINGER = 600;
/** Least distance from the camera to the middle of the player's body, in metres. */
const NEAR = 0.8;
/** Of the view: how far its forward points down at most. */
const STEEP = -Math.sin((35 * Math.PI) / 180);
/** A tenth of the picture's width, of which each half is 1. */
const JUMP = 0.2;
/** Distance within which the player wants to see foes, in metres, and how much of a turn away from the view still counts as ahead. */
const FOE = 8;
const AHEAD = Math.cos((38 * Math.PI) / 180);
/** Distance within which the player wants to see who becomes a puppet, in metres. */
const RITE = 4;
/** Shares of the way from the victim's head to its hips, and on to the knees; and least height above the floor, in metres. */
const LYING = [0, 0.6, 1.5];
const LOW = 0.3;
/** Opacity below which one sees others through a body. */
const SEEN_THROUGH = 0.75;
/** Distance within which something crowds the picture, in metres, and the share of it that it may cover. */
const CROWDS = 1.5;
const ROOM = 0.3;
/** Heights above the feet at which somebody is looked for in the picture, in metres, and how many of them must be seen. */
const HEIGHTS = [1.4, 1.1, 0.8, 0.5];
const ENOUGH = 2;

/** The place so many metres above where somebody's feet are drawn, which is clear of near walls. */
const above = ({ transform, animator }: GameEntity, metres: number): Vector3 => {
  const feet = transform.position.add(animator?.lean?.aside?.() ?? new Vector3());
  return feet.setY(feet.y + metres);
};

/** Looks at the player's picture in every tick of a match, and notes what is wrong with it. */
export class CameraWatch {
  readonly faults: Faults;
  private readonly castle: DrawnCastle;
  private readonly isHunter: boolean;
  private hitAt = -Infinity;
  private fingerAt = -Infinity;
  private tick = 0;
  /** Ticks since a film, or whatever else had the picture. */
  private shown = 0;
  /** Where the player's body was in the last picture. */
  private before: [x: number, y: number] | undefined;

  constructor(private readonly match: Match) {
    const { roleEntity, monsterCampEntities, mapMgr } = match;
    this.faults = new Faults(match);
    this.castle = new DrawnCastle(match);
    this.isHunter = monsterCampEntities.includes(roleEntity);
    const { skillSystem } = roleEntity;
    const { cameraScript } = mapMgr;
    const beAttack = skillSystem.beAttack.bind(skillSystem);
    const onCameraRoate = cameraScript.onCameraRoate.bind(cameraScript);
    skillSystem.beAttack = (record) => {
      this.hitAt = matchTimer.now;
      beAttack(record);
    };
    cameraScript.onCameraRoate = (dx, dy) => {
      this.fingerAt = matchTimer.now;
      onCameraRoate(dx, dy);
    };
  }

  /** Called after each tick. */
  look(): void {
    const { roleEntity: me, mapMgr } = this.match;
    const { stateSystem: state } = me;
    const isShown =
      mapMgr.cameraScript.followed !== undefined &&
      mapMgr.curMap.curCamera === mapMgr.camera &&
      !state.isHide &&
      !state.isOut;
    const isCalm = isShown && !state.isBeHit && !state.beAttackMove;
    const canSteer = isCalm && !me.isPause && state.isUp && mapMgr.cameraScript.isControlled;
    const isHit = isShown && matchTimer.now - this.hitAt < AFTER_HIT;
    this.shown = isCalm || isHit ? this.shown + 1 : 0;
    if (this.shown < ARRIVAL) {
      this.before = undefined;
      return this.faults.cut();
    }
    const picture = new Picture(this.match);
    if (canSteer) this.watchView(me, picture);
    // Nobody sees a hider that climbs out of a hide point until the camera has left it.
    if (isCalm && me.model.active) this.watchJumps(me, picture);
    else this.before = undefined;
    if (this.tick++ % EVERY) return;
    if (this.tick % 60 < EVERY) this.castle.refresh();
    const hider = this.whatHides(limbsOf(me).bust, picture)[0];
    if (isHit) this.faults.note("unseen after a hit", hider !== undefined, EVERY, hider);
    if (!canSteer) return;
    const near = picture.places(CROWDS).flatMap((place) => this.castle.between(picture.eye, place) ?? []);
    this.faults.note(
      "crowded",
      near.length > ROOM * picture.places(CROWDS).length,
      EVERY,
      [...new Set(near)].join(" "),
    );
    this.faults.note("unseen", hider !== undefined, EVERY, hider);
    this.faults.note("behind a wall", this.castle.isWallBetween(above(me, 1.4), picture.eye), EVERY);
    this.watchFoes(me, picture);
    if (this.isHunter) this.watchVictim(me, picture);
    this.watchLimbs(me);
  }

  private watchView(me: GameEntity, picture: Picture): void {
    const { eye } = picture;
    const feet = above(me, 0);
    const top = me.headNode?.transform.position.y ?? feet.y;
    this.faults.note("near", Math.hypot(eye.x - feet.x, eye.z - feet.z, Math.max(0, eye.y - top)) < NEAR, 1);
    this.faults.note("steep", this.match.mapMgr.camera.transform.forward.y < STEEP, 1);
  }

  /** Also of a player who lies on the floor, or is at work. */
  private watchJumps(me: GameEntity, picture: Picture): void {
    const now = picture.placeOf(above(me, 1));
    const { before } = this;
    const moved =
      before && now
        ? Math.hypot(now[0] - before[0], ((now[1] - before[1]) * 390) / 844)
        : now === before
          ? 0
          : Infinity;
    this.faults.note(
      "jump",
      before !== undefined && matchTimer.now - this.fingerAt > AFTER_FINGER && moved > JUMP,
      1,
      moved.toFixed(2),
    );
    this.before = now;
  }

  /** Whether somebody is before the player, as the view looks, and at most so far away. */
  private isAhead(me: GameEntity, other: GameEntity, metres: number): boolean {
    const way = other.transform.position.sub(me.transform.position);
    return way.length() < metres && way.setY(0).normalize().dot(this.match.mapMgr.cameraScript.lookWay) > AHEAD;
  }

  /** Who hunts the player, or whom it hunts. */
  private watchFoes(me: GameEntity, picture: Picture): void {
    const { monsterCampEntities, hiderEntities } = this.match;
    const prey = hiderEntities.filter(({ stateSystem: { isUp, isHide } }) => isUp && !isHide);
    for (const foe of this.isHunter
      ? prey
      : monsterCampEntities.filter(({ hatredSystem }) => hatredSystem.target === me)) {
      if (!this.isAhead(me, foe, FOE) || !hasFreeView(eyesOf(me), foe)) continue;
      const hiders = this.whatHides(
        HEIGHTS.map((height) => above(foe, height)),
        picture,
        me,
      );
      this.faults.note("foe unseen", HEIGHTS.length - hiders.length < ENOUGH, EVERY, hiders[0]);
    }
  }

  /** Who becomes a puppet, while the hunter stands before that hider. */
  private watchVictim(me: GameEntity, picture: Picture): void {
    const { hiderEntities, keyBoardInput } = this.match;
    const victim = hiderEntities.find((hider) => hider.stateSystem.isAbsorb && this.isAhead(me, hider, RITE));
    if (!victim || keyBoardInput.rockerPer) return;
    const {
      spine: [head, hips],
    } = limbsOf(victim);
    const places = LYING.map((share) => head.clone().lerp(hips, share));
    for (const place of places) place.y = Math.max(place.y, victim.transform.position.y + LOW);
    const hiders = this.whatHides(places, picture, me);
    this.faults.note("victim unseen", hiders.length > 0, EVERY, hiders.join());
  }

  /** For each place that isn't seen, what hides it. `me`: also by the player's own body, unless one sees through it. */
  private whatHides(places: readonly Vector3[], picture: Picture, me?: GameEntity): string[] {
    const isSolid = (me?.model.findByName("body")?.getComponent(MeshRenderer)?.opacity ?? 0) > SEEN_THROUGH;
    const spine = me && isSolid ? limbsOf(me).spine : [];
    return places.flatMap((place) => {
      if (!picture.holds(place)) return "outside";
      return picture.isBehind(spine, place) ? "own body" : (this.castle.between(picture.eye, place) ?? []);
    });
  }

  private watchLimbs(me: GameEntity): void {
    const { head, hands, isStriking } = limbsOf(me);
    const isInWall = (point: Vector3): boolean => this.castle.isWallBetween(me.transform.position.setY(point.y), point);
    this.faults.note("head in a wall", isInWall(head), EVERY, me.curAniName);
    if (!isStriking) this.faults.note("hand in a wall", hands.some(isInWall), EVERY, me.curAniName);
  }
}
