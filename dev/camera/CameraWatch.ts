import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { MeshRenderer } from "../../src/engine/space/MeshRenderer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import type { Match } from "../../src/world/Match.ts";
import { DrawnCastle } from "./DrawnCastle.ts";
import { facesWall } from "./facesWall.ts";
import { Faults } from "./Faults.ts";
import { limbsOf } from "./limbsOf.ts";
import { Picture } from "./Picture.ts";
import { staysBehindWall } from "./staysBehindWall.ts";
import { Sway } from "./Sway.ts";

/** Ticks between two looks at what hides what. */
const EVERY = 6;
/** Ticks after a film in which the camera comes to the player: a cut. */
const ARRIVAL = 3;
/** ms after a hit that count by themselves. */
const AFTER_HIT = 3000;
/** From so many ms after a blow until then one wants to see who struck, or was struck, from so many metres. */
const BLOW = [500, 2500] as const;
const REACH = 6;
/** Metres from the camera to the middle of the player's body. */
const NEAR = 0.8;
/** Of the view: how far its forward points down at most. */
const STEEP = -Math.sin((35 * Math.PI) / 180);
/** A tenth of the picture's width, of which each half is 1. */
const JUMP = 0.2;
/** Metres within which one wants to see who hunts or flees, and how much of a turn away from the view still counts as before it. */
const FOE = 8;
const BEFORE = Math.cos((38 * Math.PI) / 180);
/** Metres within which a hunter fights, and the places of both that must be seen. */
const FIGHT = 4;
/** Shares of the way from the head of who lies there to its hips, and on to the knees. */
const LYING = [0, 0.6, 1.5];
/** Metres above the floor that these are at least. */
const LOW = 0.3;
/** Metres above the own feet. */
const OWN = [1.7, 0.5];
const HIPS = 1;
const WHOLE = 3;
/** Opacity of a body that one sees others through. */
const SEEN_THROUGH = 0.75;
/** Metres within which something crowds the picture, and the share of it that it may cover. */
const CROWDS = 1.5;
const ROOM = 0.3;
/** Metres above the feet at which somebody is looked for in the picture, and the places of these that must be seen. */
const HEIGHTS = [1.4, 1.1, 0.8, 0.5];
const ENOUGH = 2;

/** So many metres above the place where somebody is drawn, which is beside its own near walls. */
const above = ({ transform, animator }: GameEntity, metres: number): Vector3 => {
  const feet = transform.position.add(animator?.lean?.aside?.() ?? new Vector3());
  return feet.setY(feet.y + metres);
};

/** Looks at the picture of whom one plays in every tick of a match, and notes what is wrong with it. */
export class CameraWatch {
  readonly faults: Faults;
  private readonly castle: DrawnCastle;
  private readonly struck = new WeakSet<GameEntity>();
  private hitAt = -Infinity;
  /** Who has struck the player, or was struck by it, and when; blows that nobody feels, behind a shield, don't count. */
  private blow: { victim: GameEntity; other: GameEntity; at: number; isFelt: boolean } | undefined;
  private tick = 0;
  /** Ticks since a film, or whatever else had the picture. */
  private shown = 0;
  private readonly sway: Sway;
  /** Where the player's body was in the last picture. */
  private before: [x: number, y: number] | undefined;

  constructor(private readonly match: Match) {
    this.faults = new Faults(match);
    this.castle = new DrawnCastle(match);
    this.sway = new Sway(match.mapMgr.cameraScript);
  }

  /** Called after each tick. */
  look(): void {
    const { roleEntity: me, mapMgr, allEntities } = this.match;
    for (const entity of allEntities) this.listen(entity);
    const { stateSystem: state } = me;
    const isShown = mapMgr.cameraScript.followed !== undefined && mapMgr.curMap.curCamera === mapMgr.camera && !state.isHide && !state.isOut;
    const isCalm = isShown && !state.isBeHit && !state.beAttackMove;
    const canSteer = isCalm && !me.isPause && state.isUp && mapMgr.cameraScript.isControlled;
    const isHit = isShown && matchTimer.now - this.hitAt < AFTER_HIT;
    this.shown = isCalm || isHit ? this.shown + 1 : 0;
    if (this.shown < ARRIVAL) {
      this.before = undefined;
      this.sway.forget();
      return this.faults.cut();
    }
    const picture = new Picture(this.match);
    if (canSteer) this.watchView(me, picture);
    // Nobody sees who climbs out of a place to hide until the camera has left it.
    if (isCalm && me.model.active) this.watchJumps(me, picture);
    else this.before = undefined;
    if (this.tick++ % EVERY) return;
    if (this.tick % 60 < EVERY) this.castle.refresh();
    const hider = this.whatHides(me, picture);
    if (isHit) this.faults.note("unseen after a hit", hider !== undefined, EVERY, hider);
    this.watchBlow(me, picture);
    if (isCalm) this.faults.note("sways", this.sway.look(), EVERY);
    if (!canSteer) return;
    const near = picture.places(CROWDS).flatMap((place) => this.castle.between(picture.eye, place) ?? []);
    this.faults.note("crowded", near.length > ROOM * picture.places(CROWDS).length, EVERY, [...new Set(near)].join(" "));
    this.faults.note("faces a wall", facesWall(this.match, this.castle), EVERY);
    this.faults.note("unseen", hider !== undefined, EVERY, hider);
    this.faults.note("behind a wall", this.castle.isWallBetween(above(me, 1.4), picture.eye), EVERY);
    this.watchFoes(me, picture);
    this.watchFight(me, picture);
    this.watchVictim(me, picture);
    this.watchLimbs(me);
  }

  /** Whatever strikes the player, or whom it strikes. */
  private listen(victim: GameEntity): void {
    if (this.struck.has(victim)) return;
    this.struck.add(victim);
    const { roleEntity: me } = this.match;
    const { skillSystem } = victim;
    const beAttack = skillSystem.beAttack.bind(skillSystem);
    skillSystem.beAttack = (record) => {
      const { originEntity: striker } = record;
      const [isHit, isStriker] = [victim === me && striker !== me, victim !== me && striker === me];
      if (isHit) this.hitAt = matchTimer.now;
      const other = isHit ? striker : victim;
      if ((isHit || isStriker) && other) this.blow = { victim, other, at: matchTimer.now, isFelt: false };
      return beAttack(record);
    };
  }

  private watchView(me: GameEntity, picture: Picture): void {
    const { eye } = picture;
    const feet = above(me, 0);
    const top = me.headNode?.transform.position.y ?? feet.y;
    this.faults.note("near", Math.hypot(eye.x - feet.x, eye.z - feet.z, Math.max(0, eye.y - top)) < NEAR, 1);
    this.faults.note("steep", this.match.mapMgr.camera.transform.forward.y < STEEP, 1);
  }

  /** Also of who lies there, or is at work. */
  private watchJumps(me: GameEntity, picture: Picture): void {
    const now = picture.placeOf(above(me, 1));
    const { before } = this;
    const moved = before && now ? Math.hypot(now[0] - before[0], ((now[1] - before[1]) * 390) / 844) : now === before ? 0 : Infinity;
    this.faults.note("jump", before !== undefined && !this.sway.isFingered && moved > JUMP, 1, moved.toFixed(2));
    this.before = now;
  }

  /** What keeps one from seeing the player's head and shoulders. */
  private whatHides(me: GameEntity, picture: Picture): string | undefined {
    for (const point of limbsOf(me).bust) {
      if (!picture.holds(point)) return "outside";
      const thing = this.castle.between(picture.eye, point);
      if (thing) return thing;
    }
    return undefined;
  }

  /** Who hunts the player, or whom it hunts, where it looks. */
  private watchFoes(me: GameEntity, picture: Picture): void {
    const { monsterCampEntities, hiderEntities, mapMgr } = this.match;
    const isHunter = monsterCampEntities.includes(me);
    const foes = isHunter ? hiderEntities.filter(({ stateSystem: { isUp, isHide } }) => isUp && !isHide) : monsterCampEntities.filter(({ hatredSystem }) => hatredSystem.target === me);
    const yaw = (mapMgr.cameraScript.bodyRtY * Math.PI) / 180;
    const place = me.transform.position;
    for (const foe of foes) {
      const way = foe.transform.position.sub(place);
      const ahead = (Math.sin(yaw) * way.x - Math.cos(yaw) * way.z) / (Math.hypot(way.x, way.z) || 1);
      if (way.length() > FOE || ahead < BEFORE || !hasFreeView(eyesOf(me), foe)) continue;
      const hiders = this.whatHidesOther(me, foe, picture);
      this.faults.note("foe unseen", HEIGHTS.length - hiders.length < ENOUGH, EVERY, hiders[0]);
    }
  }

  /** The nearest prey of a hunter, wherever that one is: both are to be seen in the free middle of the picture. */
  private watchFight(me: GameEntity, picture: Picture): void {
    const { monsterCampEntities, hiderEntities } = this.match;
    if (!monsterCampEntities.includes(me)) return;
    const metres = ({ transform }: GameEntity) => transform.position.distanceTo(me.transform.position);
    const [prey] = hiderEntities.filter(({ stateSystem: { isUp, isHide } }) => isUp && !isHide).sort((a, b) => metres(a) - metres(b));
    if (!prey || metres(prey) > FIGHT || !hasFreeView(eyesOf(me), prey)) return;
    const hiders = [...this.whatHidesOther(me, prey, picture), ...HEIGHTS.filter((height) => !picture.isFree(above(prey, height))).map(() => "buttons")];
    const isOwnSeen = picture.isFree(above(me, OWN[0])) && picture.holds(above(me, OWN[1]));
    const covered = HEIGHTS.filter((height) => picture.isBehind(limbsOf(me).spine, above(prey, height)));
    this.faults.note("fight behind a wall", staysBehindWall(this.match, this.castle), EVERY);
    this.faults.note("behind own back", covered.length >= ENOUGH, EVERY);
    this.faults.note("fight unseen", !isOwnSeen || HEIGHTS.length - hiders.length < WHOLE, EVERY, isOwnSeen ? hiders[0] : "oneself");
  }

  /** Whom a hunter has felled, while it stands there and makes that one a puppet: both are to be seen whole, and the room. */
  private watchVictim(me: GameEntity, picture: Picture): void {
    const { monsterCampEntities, hiderEntities, keyBoardInput } = this.match;
    const victim = hiderEntities.find(({ stateSystem, transform }) => stateSystem.isAbsorb && transform.position.distanceTo(me.transform.position) < FIGHT);
    if (!monsterCampEntities.includes(me) || !victim || keyBoardInput.rockerPer) return;
    const { spine: body } = limbsOf(victim);
    const places = LYING.map((share) => body[0].clone().lerp(body[1], share));
    for (const place of places) place.y = Math.max(place.y, victim.transform.position.y + LOW);
    const { spine } = limbsOf(me);
    const hiders = places.flatMap((place) => (!picture.isFree(place) ? "outside" : picture.isBehind(spine, place) ? "own body" : (this.castle.between(picture.eye, place) ?? [])));
    const isOwnSeen = picture.isFree(above(me, OWN[0])) && picture.holds(above(me, HIPS));
    this.faults.note("victim unseen", !isOwnSeen || hiders.length > 0, EVERY, isOwnSeen ? hiders.join(",") : "oneself");
    this.faults.note("victim before a wall", facesWall(this.match, this.castle), EVERY);
  }

  /** Who struck, or was struck, wherever that one is. */
  private watchBlow(me: GameEntity, picture: Picture): void {
    if (!this.blow) return;
    const { victim, other, at } = this.blow;
    const passed = matchTimer.now - at;
    this.blow.isFelt ||= victim.stateSystem.isBeHit || victim.stateSystem.isFall;
    // Who can run again looks where to.
    if (victim === me && me.stateSystem.isUp && !me.stateSystem.isBeHit) return;
    if (!this.blow.isFelt || passed < BLOW[0] || passed > BLOW[1] || other.transform.position.distanceTo(me.transform.position) > REACH || !hasFreeView(eyesOf(me), other)) return;
    const hiders = this.whatHidesOther(me, other, picture);
    this.faults.note("other unseen at a blow", HEIGHTS.length - hiders.length < ENOUGH, EVERY, hiders[0]);
  }

  /** For each place of somebody's body that isn't seen, what hides it. */
  private whatHidesOther(me: GameEntity, other: GameEntity, picture: Picture): string[] {
    const { spine } = limbsOf(me);
    const isGlass = (me.model.findByName("body")?.getComponent(MeshRenderer)?.opacity ?? 1) < SEEN_THROUGH;
    return HEIGHTS.flatMap((height) => {
      const point = above(other, height);
      if (!picture.holds(point)) return "outside";
      return !isGlass && picture.isBehind(spine, point) ? "own body" : (this.castle.between(picture.eye, point) ?? []);
    });
  }

  private watchLimbs(me: GameEntity): void {
    const { head, hands, isStriking } = limbsOf(me);
    const isInWall = (point: Vector3): boolean => this.castle.isWallBetween(me.transform.position.setY(point.y), point);
    this.faults.note("head in a wall", isInWall(head), EVERY, me.curAniName);
    if (!isStriking) this.faults.note("hand in a wall", hands.some(isInWall), EVERY, me.curAniName);
  }
}
