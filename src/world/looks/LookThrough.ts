import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { eyesOf } from "../../systems/hasFreeView.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { foesInView } from "../camera/foesInView.ts";
import { Forecast } from "../camera/Forecast.ts";
import { isBlocked } from "../camera/isBlocked.ts";
import { risingPuppets } from "../camera/risingPuppets.ts";
import { wallHit } from "../camera/wallHit.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { bodiesOf } from "./bodiesOf.ts";
import { Figure } from "./Figure.ts";
import { BARE, GLASS, GONE, HAZE } from "./opacities.ts";
import { ThinGoals } from "./ThinGoals.ts";
import { ThinPieces } from "./ThinPieces.ts";
import { ThinThings } from "./ThinThings.ts";
import { Vantage } from "./Vantage.ts";

/** ms in which things go, before they cover anybody; and for which people stay see-through: they move on. */
const FADE = 130;
const PASSING = 250;
/** ms after which bodies are whole again. */
const WHOLE = 700;
/** Degrees by which the view turns in a tick when nobody sees how things thin out: they are gone at once. */
const WHIPS = 3;
/** Ticks in which it looks at everything, and by which it looks ahead: a runner isn't to be hidden while things thin out. */
const PAUSE = 4;
const SOON = 18;
/** How many places of somebody's whole figure that looks at: down to the hips, lest a post comes between before it has gone. */
const TORSO = 5;
/** Places all over the picture, as shares of their distance from the camera to the side and up; metres to them, or at most this share of the way to the player. */
const COLUMNS = [-1.05, -0.6, -0.2, 0.2, 0.6, 1.05];
const ROWS = [-0.4, -0.05, 0.3];
const LENS = 2.2;
const BEFORE = 0.8;
/** The same in the middle of what one sees out of a place to hide. */
const OUTLOOK = { columns: [-0.3, -0.15, 0, 0.15, 0.3], rows: [-0.2, -0.1, 0], depth: 5 };
/** How many of the places of whom it hunts the player's body covers at most, and from how many of the player's on a foe thins out: it must never cover whom one plays. */
const BARES = 1;
const COVERS = 2;
/** Metres from the camera to the head of somebody whose back or hat would fill much of the picture. */
const CROWDS = 2;
/** The same of a friend or puppet whose mere outline would be a blot on the picture. */
const JOSTLES = 1.6;
/** The same to the prey after which a hunter runs. */
const CHASES = 16;
/** The same from the player to a foe before whom the wall beside a door opens, and to one that becomes a puppet: that is what one wants to see. */
const BESIDE = 3.5;
const RITE = 9;
/** The same to hunters whom one watches out of a place to hide. */
const PROWLS = 10;

/** Thins out whatever comes between the camera and whom it follows, or whom that one sees before itself. Walls stay as they are, but for the frames of doors. */
export class LookThrough {
  private readonly vantage = new Vantage();
  private readonly forecast = new Forecast();
  /** The same of the camera, which goes round the player when the view turns. */
  private readonly eyeForecast = new Forecast();
  private readonly thin = new ThinThings();
  private readonly pieces: ThinPieces;
  private readonly goals: ThinGoals;
  /** What one wants to see of the player, and all of it. */
  private places: readonly Vector3[] = [];
  private whole: readonly Vector3[] = [];
  /** Round whom things are open: the player, and the last foes that it has seen. */
  private self: Figure | undefined;
  private foes: readonly Figure[] = [];
  /** Whom one sees through somebody else. */
  private beheld: Figure[] = [];
  /** The last of them, and when: until bodies are whole again, and no longer, or the player's own would be cut open where somebody once stood. */
  private seenThrough: readonly Figure[] = [];
  private seenThroughAt = -Infinity;
  private count = 0;
  /** What the last tick showed: another view begins with everything in its place. */
  private view: "play" | "lair" | "film" = "play";
  /** Where the view looked in the last tick. */
  private readonly lastWay: Vector3;

  constructor(private readonly map: MapMgr) {
    this.pieces = new ThinPieces(map, this.vantage, this.thin);
    this.goals = new ThinGoals(map, this.vantage, this.thin);
    this.lastWay = map.camera.transform.forward;
    // When the camera has come to its place.
    matchTimer.frameLoop(1, this, () => matchTimer.callLater(this, this.tick));
  }

  private tick(): void {
    const { cameraScript, camera, gameMgr, scene3d } = this.map;
    const { isLookAround } = cameraScript;
    const view = scene3d.activeCamera !== camera ? "film" : isLookAround ? "lair" : "play";
    const isFilmOver = this.view === "film" && view !== "film";
    if (view !== this.view && (view !== "play" || isFilmOver)) this.thin.restore();
    this.view = view;
    const followed = view === "film" ? undefined : (cameraScript.followed ?? cameraScript.worker);
    const player = followed && gameMgr.allEntities.find(({ sp }) => sp === followed);
    if (player) this.forecast.watch(player.transform.position);
    const whips = player !== undefined && (this.whips(camera.transform.forward) || isFilmOver);
    if (player) {
      this.vantage.eye = camera.transform.position;
      this.eyeForecast.watch(this.vantage.eye);
      this.vantage.feet = player.transform.position;
      this.look(player, whips);
      this.pieces.openRoundLens(() => this.placesBefore());
      camera.beheld = matchTimer.now - this.seenThroughAt < WHOLE ? this.seenThrough.flatMap((one) => one.ends()) : [];
      camera.shown = [this.self, ...this.foes].flatMap((shown) => shown?.ends() ?? []);
    } else if (view === "lair" && this.count++ % PAUSE === 0) this.lookOut();
    this.thin.fade(whips ? 0 : FADE);
  }

  /** Who hides sees the hunters before it, whatever stands in the room. */
  private lookOut(): void {
    const { camera, gameMgr: { roleEntity, monsterCampEntities } } = this.map;
    const eye = (this.vantage.eye = camera.transform.position);
    this.vantage.feet = roleEntity.transform.position;
    this.foes = monsterCampEntities.filter((hunter) => hunter.sp?.active && hunter.transform.position.distanceTo(eye) < PROWLS && !isBlocked(eye, eyesOf(hunter))).map((hunter) => new Figure(hunter));
    this.pieces.begin();
    this.pieces.clearView(this.placesAt(OUTLOOK.depth, OUTLOOK.columns, OUTLOOK.rows));
    for (const { whole } of this.foes) this.pieces.clear(whole, true);
    this.thin.endLook();
    camera.shown = [eye, eye, ...this.foes.flatMap((foe) => foe.ends())];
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
    if (part === 0) this.clearPlayer(player);
    else if (part === 1) this.clearAhead();
    else if (part === 2) this.clearLens();
    else {
      this.clearFoes(player);
      this.thin.endLook();
    }
  }

  private clearPlayer(player: GameEntity): void {
    this.self = new Figure(player);
    ({ places: this.places, whole: this.whole } = this.self);
    this.pieces.begin();
    this.goals.begin();
    if (this.vantage.eye.distanceTo(this.places[0]) < CROWDS) this.thinBody(player.model, HAZE);
    // Of who lies there all is to be seen.
    const shown = player.stateSystem.isUp ? this.places : this.whole;
    this.pieces.clear(shown);
    this.pieces.clearDoor();
    // No crystal is a hunter's goal, nor what one wants to see most of who works there.
    const showsAll = player.stateSystem.isControlMachine || this.map.gameMgr.monsterCampEntities.includes(player);
    this.goals.clear(this.vantage.eye, showsAll ? this.whole : shown);
  }

  /** What will hide a runner, whether the camera comes along by then or not. */
  private clearAhead(): void {
    const { eye } = this.vantage;
    const [soon, eyeSoon] = [this.forecast, this.eyeForecast].map(({ speed }) => speed.clone().multiplyScalar(SOON));
    const places = this.whole.slice(0, TORSO).map((place) => place.clone().add(soon));
    for (const from of [eye, eye.clone().add(eyeSoon)]) {
      this.pieces.clearSoon(from, places);
      this.goals.clearSoon(from, places);
    }
  }

  /** What is so near to the camera that it fills much of the picture. */
  private clearLens(): void {
    const places = this.placesBefore();
    this.pieces.clearLens(places);
    // What one works at is to be seen.
    if (this.map.cameraScript.followed) this.goals.clearLens(places);
  }

  /** Places close before the camera, all over the picture. */
  private placesBefore(): Vector3[] {
    return this.placesAt(Math.min(LENS, this.vantage.eye.distanceTo(this.places[0]) * BEFORE));
  }

  private placesAt(depth: number, columns = COLUMNS, rows = ROWS): Vector3[] {
    const { eye } = this.vantage;
    const { forward, right, up } = this.map.camera.transform;
    return columns.flatMap((x) => rows.map((y) => forward.clone().addScaledVector(right, x).addScaledVector(up, y).multiplyScalar(depth).add(eye)));
  }

  private clearFoes(player: GameEntity): void {
    const { eye } = this.vantage;
    const { gameMgr, camera } = this.map;
    this.beheld = [];
    const isHunter = gameMgr.monsterCampEntities.includes(player);
    // Whoever it has felled counts, too.
    const foes = this.foesOf(player, isHunter);
    const seated = isHunter ? this.seatedPrey() : [];
    camera.reveals = foes.some(({ stateSystem }) => stateSystem.isAbsorb || stateSystem.isPulledUp) ? RITE : BESIDE;
    if (foes.length + seated.length) this.foes = [...foes.map((foe) => new Figure(foe)), ...seated];
    const figure = new Figure(player);
    const { places } = figure;
    for (const [i, foe] of foes.entries()) {
      const other = this.foes[i];
      if (other.countHidden(eye, places) >= COVERS) this.lookThroughBody(foe, figure, isHunter ? HAZE : GLASS);
      // A hunter's horns and weapons reach further than its figure.
      if (isHunter || figure.countHidden(eye, other.whole) > BARES) this.lookThroughBody(player, other, BARE);
      this.pieces.clear(foe.stateSystem.isUp ? other.places : other.whole, true);
      this.goals.clear(eye, isHunter ? other.whole : other.places);
    }
    for (const { places: inside } of seated) this.pieces.clear(inside, true);
    this.clearMates(player, isHunter, [figure, ...(foes.length + seated.length ? this.foes : [])], foes);
    if (!this.beheld.length) return;
    [this.seenThrough, this.seenThroughAt] = [this.beheld, matchTimer.now];
  }

  /** Those in view, and whom a hunter runs after: pillars and its own puppets aren't to hide that one. */
  private foesOf(player: GameEntity, isHunter: boolean): GameEntity[] {
    const { gameMgr } = this.map;
    const inView = foesInView(gameMgr, isHunter);
    if (!isHunter) return inView;
    const isWithin = ({ transform }: GameEntity, metres: number): boolean => transform.position.distanceTo(player.transform.position) < metres;
    // Its puppet gets up: that is its reward.
    const foes = [...inView, ...risingPuppets(gameMgr)];
    const { prey } = gameMgr;
    if (!prey?.sp?.active || foes.includes(prey) || !prey.stateSystem.isUp || prey.stateSystem.isHide) return foes;
    return isWithin(prey, CHASES) && !isBlocked(eyesOf(player), eyesOf(prey)) ? [...foes, prey] : foes;
  }

  /** Whom a hunter sees in a place to hide. */
  private seatedPrey(): Figure[] {
    const { gameMgr } = this.map;
    const seated = gameMgr.hidePoints.flatMap((hidePoint) => (hidePoint.showsOccupant ? (occupantOf(gameMgr, hidePoint) ?? []) : []));
    return seated.map((prey) => new Figure(prey)).filter(({ places: [head] }) => !isBlocked(this.vantage.eye, head));
  }

  /** Those who are in the way though they are no foes, or right before the camera: friends, and a hunter's puppets. */
  private clearMates(player: GameEntity, isHunter: boolean, shown: readonly Figure[], foes: readonly GameEntity[]): void {
    const { eye } = this.vantage;
    const far = Math.max(...shown.map(({ places }) => eye.distanceTo(places[0])));
    for (const mate of this.map.gameMgr.allEntities) {
      if (mate === player || foes.includes(mate) || !mate.sp?.active || mate.stateSystem.isHide || eye.distanceTo(mate.transform.position) > far) continue;
      const figure = new Figure(mate);
      const metres = eye.distanceTo(figure.places[0]);
      const hidden = shown.find(({ places, whole }) => figure.countHidden(eye, isHunter ? whole : places) >= COVERS);
      if (metres < JOSTLES) this.thinBody(mate.model, GONE);
      else if (hidden) this.lookThroughBody(mate, hidden, GLASS);
      else if (metres < CROWDS) this.thinBody(mate.model, GLASS);
    }
  }

  /** One sees the other one through it; `least`: how much is left of it there. */
  private lookThroughBody({ model }: GameEntity, other: Figure, least: number): void {
    const { eye } = this.vantage;
    const way = other.places[0].clone().sub(eye);
    if (wallHit(eye, way, way.length()).succeeded) return;
    if (!this.beheld.includes(other)) this.beheld.push(other);
    this.thinBody(model, least);
  }

  private thinBody(model: Node3D, least: number): void {
    for (const part of bodiesOf(model)) this.thin.add(part, least, PASSING);
  }
}
