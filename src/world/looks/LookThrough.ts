import type { BodyPiece } from "../../engine/space/BodyPiece.ts";
import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { renderersBelow } from "../../engine/space/renderersBelow.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { foesInView } from "../camera/foesInView.ts";
import { Forecast } from "../camera/Forecast.ts";
import { wallHit } from "../camera/wallHit.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { Figure } from "./Figure.ts";
import { glassFootFor } from "./glassFootFor.ts";
import { ThinThings } from "./ThinThings.ts";

/** How much is left of whatever hides somebody. */
const GLASS = 0.2;
/** The same of machines, of what is about to hide somebody, and of what hides prey from beyond the player, who could run into it. */
const HINT = 0.6;
/** The same of what has the camera in it. */
const CLEAR = 0;
/** Metres within which the picture may cut it open, and from which a machine or a prop would lie over the whole picture. */
const TIGHT = 0.12;
const TOUCHES = 0.5;
/** The same of the grail, which is large and dazzles. */
const DAZZLES = 2.2;
/** How many of the places of prey something hides until it thins out: what one runs into, or searches, has to be seen. */
const HIDES = 3;
/** The same of the player, of machines and their like; and from which on they thin out as furniture: who works there wants to see what glows. */
const COVERS = 2;
const BURIES = 4;
/** ms in which it goes, before it covers anybody; and for which people stay see-through: they move on. */
const FADE = 130;
const PASSING = 250;
/** Degrees by which the view turns in a tick when nobody sees how things thin out: they are gone at once. */
const WHIPS = 3;
/** Ticks in which it looks at everything, and by which it looks ahead: a runner isn't to be hidden while things thin out. */
const PAUSE = 4;
const SOON = 18;
/** Metres beside the line from the camera to the player within which nothing stays in full: a step or a turn of the view later it would be in the way. */
const BESIDE = [-0.6, 0.6];
/** Metres from a player within which anything can be in the way. */
const NEAR = 8;
/** Metres that it goes until they are looked for anew. */
const STRAYS = 2;
/** Places all over the picture, as shares of their distance from the camera to the side and up. */
const COLUMNS = [-1.05, -0.6, -0.2, 0.2, 0.6, 1.05];
const ROWS = [-0.4, -0.05, 0.3];
/** Metres up to which no thing may hide so many of them. */
const LENS = 2;
const BROAD = 6;
/** The same of what is see-through already. */
const STILL = 4;
/** Share of the way to whom it follows up to which it looks for them. */
const BEFORE = 0.8;
/** Metres above the ground up to which furniture hides nobody who stands. */
const FOOT = 1.25;
/** Metres from there to what thin things keep overhead, at least: no wardrobe's roof is to hang in the air. */
const HEAD = 2.8;
/** Metres from the place of a machine, a prop, the grail, or a leaf of the gate, to its outermost parts. */
const REACH = 2;
/** Metres from who hides to the boards round that one. */
const LAIR = 0.3;

/** How machines and their like are lit; the others shine. */
const SOLID: ReadonlySet<string> = new Set(["lit", "metal"]);

const nearest = new Vector3();
const low = new Vector3();
const high = new Vector3();

/** Metres, seen from above. */
const level = (a: Vector3, b: Vector3): number => Math.hypot(a.x - b.x, a.z - b.z);

/** Whether it reaches into the space from `low` to `high`. */
const reachesIn = ({ box: { min, max } }: BodyPiece): boolean =>
  min.x < high.x && max.x > low.x && min.y < high.y && max.y > low.y && min.z < high.z && max.z > low.z;

const isSolid = ({ sharedMaterial: { lighting } }: MeshRenderer): boolean => SOLID.has(lighting);

/** Thins out the furniture, pillars and machines that come between the camera and whom it follows, or whom that one sees before itself. Walls stay as they are, but for the frames of doors. */
export class LookThrough {
  private readonly pieces: readonly BodyPiece[];
  /** Those round a place that the player is near to. */
  private nearby: readonly BodyPiece[] = [];
  private readonly middle = new Vector3(Infinity);
  private readonly forecast = new Forecast();
  private readonly things = new Map<Node3D, readonly MeshRenderer[]>();
  private readonly thin = new ThinThings();
  /** Where the camera is, and the player's feet. */
  private eye = new Vector3();
  private feet = new Vector3();
  /** What one wants to see of the player. */
  private places: readonly Vector3[] = [];
  private whole: readonly Vector3[] = [];
  /** What one goes to, as it stands at this look. */
  private goals: readonly Node3D[] = [];
  private foePlaces: readonly Vector3[] = [];
  private lairs: readonly Vector3[] = [];
  /** The places among those nearby in which the player could hide. */
  private hideouts: ReadonlySet<BodyPiece> = new Set();
  private count = 0;
  /** Where the view looked in the last tick. */
  private readonly lastWay: Vector3;

  constructor(private readonly map: MapMgr) {
    this.pieces = [...map.scene3d.renderers].flatMap(({ pieces }) => pieces);
    this.lastWay = map.camera.transform.forward;
    // When the camera has come to its place.
    matchTimer.frameLoop(1, this, () => matchTimer.callLater(this, this.tick));
  }

  private tick(): void {
    const { cameraScript, camera, gameMgr, curMap } = this.map;
    const followed = curMap.curCamera === camera ? cameraScript.followed : undefined;
    const player = followed && gameMgr.allEntities.find(({ sp }) => sp === followed);
    if (player) this.forecast.watch(player.transform.position);
    const whips = player !== undefined && this.whips(camera.transform.forward);
    if (player) {
      this.eye = camera.transform.position;
      this.feet = player.transform.position;
      this.look(player, whips);
      const { eye, feet } = this;
      const shown = [...this.places, ...this.foePlaces];
      camera.glassFoot = glassFootFor(eye, feet, shown);
      camera.glassHead = Math.max(eye.y, camera.glassFoot + HEAD, ...shown.map(({ y }) => y));
    }
    this.thin.fade(whips ? matchTimer.delta : FADE);
  }

  private whips(way: Vector3): boolean {
    const turn = way.angleTo(this.lastWay);
    this.lastWay.copy(way);
    return turn > (WHIPS * Math.PI) / 180;
  }

  /** A part in each tick: every fourth picture would wait for the whole. `atOnce`: all of it now. */
  private look(player: GameEntity, atOnce: boolean): void {
    if (atOnce) {
      this.count = 0;
      this.thin.release();
    }
    for (let parts = atOnce ? PAUSE : 1; parts > 0; parts--) this.lookAtPart(this.count++ % PAUSE, player);
  }

  private lookAtPart(part: number, player: GameEntity): void {
    if (part === 0) this.begin(player);
    const { eye, places } = this;
    if (part === 0) {
      // Of who lies there all is to be seen.
      const shown = player.stateSystem.isUp ? places : this.whole;
      this.clear(eye, shown);
      this.clearGoals(eye, shown);
      this.clearProps(eye, shown);
    } else if (part === 1) this.clearAhead();
    else if (part === 2) this.clearLens();
    else {
      this.clearFoes(player);
      this.thin.endLook();
    }
  }

  /** What will hide a runner, or is about to hide who turns. */
  private clearAhead(): void {
    const soon = this.forecast.speed.clone().multiplyScalar(SOON);
    const [then, ...places] = [this.eye, ...this.places].map((place) => place.clone().add(soon));
    this.clearSoon(then, places);
    const { right } = this.map.camera.transform;
    for (const metres of BESIDE) {
      const [from, head, , , chest] = [then, ...places].map((place) => place.clone().addScaledVector(right, metres));
      this.clearSoon(from, [head, chest], HINT);
    }
    this.clearGoals(then, places, COVERS, this.goals.filter(({ transform }) => !this.isBeyond(transform.position)));
  }

  /** What one runs to stays. */
  private clearSoon(from: Vector3, places: readonly Vector3[], least?: number): void {
    for (const piece of this.piecesIn([from, ...places])) {
      if (!this.hideouts.has(piece) && (piece.isJamb || !this.isAhead(piece)) && piece.countHidden(from, places)) this.thinPiece(piece, least);
    }
  }

  /** Whether it is further from the camera than the player. */
  private isBeyond(place: Vector3): boolean {
    return level(place, this.eye) > level(this.feet, this.eye);
  }

  private begin(player: GameEntity): void {
    const { feet } = this;
    if (feet.distanceTo(this.middle) > STRAYS) {
      this.middle.copy(feet);
      this.nearby = this.pieces.filter(({ box }) => box.distanceToPoint(feet) < NEAR + STRAYS);
      const places = this.map.gameMgr.hidePoints.map(({ sp }) => sp.transform.position);
      this.hideouts = new Set(this.nearby.filter(({ box }) => places.some((place) => box.distanceToPoint(place) < LAIR)));
    }
    ({ places: this.places, whole: this.whole } = new Figure(player));
    this.goals = this.findGoals();
    this.lairs = this.map.cameraScript.lairs();
  }

  private clearFoes(player: GameEntity): void {
    const { eye } = this;
    const isHunter = this.map.gameMgr.monsterCampEntities.includes(player);
    // Whoever it has felled counts, too.
    const foes = foesInView(this.map.gameMgr, isHunter);
    this.foePlaces = foes.flatMap((foe) => this.upToPlayer(new Figure(foe).places));
    if (!foes.length) return;
    const figure = new Figure(player);
    const { places } = figure;
    for (const foe of foes) {
      const other = new Figure(foe);
      const [head, , , chest] = places;
      if (other.countHidden(eye, [head, chest], true) === 2) this.lookThroughBody(foe, player);
      if (figure.countHidden(eye, other.whole) > 4) this.lookThroughBody(player, foe);
      this.clear(eye, this.upToPlayer(other.places), HIDES);
      this.clear(eye, other.places, HIDES, HINT);
      this.clearGoals(eye, foe.stateSystem.isUp ? other.places : other.whole, HIDES);
    }
  }

  /** Where the lines to these places pass the player. */
  private upToPlayer(places: readonly Vector3[]): Vector3[] {
    const { eye } = this;
    const reach = eye.distanceTo(this.places[0]);
    return places.map((place) => eye.clone().lerp(place, Math.min(1, reach / eye.distanceTo(place))));
  }

  /** One sees the other one through it. */
  private lookThroughBody({ model }: GameEntity, other: GameEntity): void {
    const [head] = new Figure(other).places;
    const way = head.clone().sub(this.eye);
    if (wallHit(this.eye, way, way.length()).succeeded) return;
    this.map.camera.beheld = [other.transform.position, head];
    for (const part of this.bodiesOf(model)) this.thin.add(part, GLASS, PASSING);
  }

  /** What is so near to the camera that it fills much of the picture, though it may cover nobody. */
  private clearLens(): void {
    const { eye } = this;
    const { forward, right, up } = this.map.camera.transform;
    const depth = Math.min(LENS, eye.distanceTo(this.places[0]) * BEFORE);
    const places = COLUMNS.flatMap((x) => ROWS.map((y) => forward.clone().addScaledVector(right, x).addScaledVector(up, y).multiplyScalar(depth).add(eye)));
    for (const piece of this.piecesIn([eye, ...places])) {
      const distance = piece.box.distanceToPoint(eye);
      const most = distance < TOUCHES ? 2 : this.thin.has(piece) ? STILL : BROAD;
      if (distance < TIGHT || (!(this.hideouts.has(piece) && this.isAhead(piece)) && piece.countHidden(eye, places) >= most)) this.thinPiece(piece);
    }
    for (const thing of this.goals) {
      if (level(thing.transform.position, eye) > REACH + LENS) continue;
      for (const body of this.bodiesOf(thing)) if (isSolid(body) && body.countHidden(eye, places) >= BROAD) this.thin.add(body, GLASS);
    }
  }

  /** A place where somebody hides stays, unless the camera touches it: a hunter looks for that. `least`: more of it stays if it is in the player's way. */
  private thinPiece(piece: BodyPiece, least = GLASS): void {
    const { box } = piece;
    const distance = box.distanceToPoint(this.eye);
    if (distance > TOUCHES && this.lairs.some((lair) => box.distanceToPoint(lair) < LAIR)) return;
    this.thin.add(piece, this.isAhead(piece) ? HINT : distance < TIGHT && !piece.isJamb ? CLEAR : least);
  }

  private isAhead({ box }: BodyPiece): boolean {
    return this.isBeyond(box.clampPoint(this.eye, nearest));
  }

  /** All that reach into the space round these places. */
  private piecesIn([first, ...others]: readonly Vector3[]): BodyPiece[] {
    low.copy(first);
    high.copy(first);
    for (const place of others) {
      low.min(place);
      high.max(place);
    }
    const foot = this.map.camera.glassFoot + FOOT;
    return this.nearby.filter((piece) => piece.box.max.y > foot && reachesIn(piece));
  }

  /** Thins out what hides at least so many of these places. One looks for places to hide: they have to cover nearly all. */
  private clear(from: Vector3, places: readonly Vector3[], most = 1, least?: number): void {
    for (const piece of this.piecesIn([from, ...places])) {
      const enough = this.hideouts.has(piece) ? Math.max(most, HIDES) : most;
      if (piece.countHidden(from, places) >= enough) this.thinPiece(piece, least);
    }
  }

  /** Lets machines, props, the grail and the gate show who stands behind them. `places`: of all of a body, its head first; `most`: so many of them may be hidden at most, and one less. */
  private clearGoals(from: Vector3, places: readonly Vector3[], most = COVERS, goals = this.goals): void {
    for (const thing of goals) {
      const place = thing.transform.position;
      if (level(place, from) > REACH + from.distanceTo(places[0])) continue;
      const bodies = this.bodiesOf(thing);
      const isGrail = thing === this.map.curMap.portal;
      const touches = isGrail ? DAZZLES : TOUCHES;
      // The head counts for two.
      const hidden = bodies.filter(isSolid).reduce((sum, body) => sum + body.countHidden(from, [places[0], ...places]), 0);
      for (const body of bodies) {
        if (level(place, this.eye) < REACH + touches && body.distanceTo(this.eye) < touches) this.thin.add(body, CLEAR);
        else if (hidden >= most && isSolid(body)) this.thin.add(body, hidden < BURIES || this.isBeyond(place) ? HINT : GLASS);
      }
    }
  }

  /** Whoever fell stands in the midst of its own when it is up again. */
  private clearProps(from: Vector3, places: readonly Vector3[]): void {
    for (const body of this.findProps().flatMap((prop) => this.bodiesOf(prop))) {
      if (isSolid(body) && body.countHidden(from, places)) this.thin.add(body, GLASS);
    }
  }

  private findProps(): Node3D[] {
    return this.map.gameMgr.props.flatMap((prop) => (prop.canPick() && prop.sp ? prop.sp : []));
  }

  private findGoals(): Node3D[] {
    const { gameMgr, curMap } = this.map;
    const machines = gameMgr.machines.flatMap(({ sp, ismachine }) => (ismachine ? sp : []));
    return [...machines, ...this.findProps(), ...curMap.gate.doors, curMap.portal];
  }

  private bodiesOf(thing: Node3D): readonly MeshRenderer[] {
    let bodies = this.things.get(thing);
    if (!bodies) this.things.set(thing, (bodies = renderersBelow(thing)));
    return bodies;
  }
}
