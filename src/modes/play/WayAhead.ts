import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import { foesInView } from "../../world/camera/foesInView.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { veinColours } from "../../world/veins/veinColours.ts";
import { hidePointsBeside } from "./hidePointsBeside.ts";
import { isFirstAt } from "./isFirstAt.ts";
import type { LastHunt } from "./LastHunt.ts";
import { runsAt } from "./runsAt.ts";
import { sideOfLight } from "./sideOfLight.ts";
import { WayToRefuge } from "./WayToRefuge.ts";

type Machine = TargetSlotState<MachineObject>;

/** ms between two looks at where the player is. */
const LOOK = 200;
/** Metres by which a friend has to be nearer to a machine to get it. */
const EARLIER = 5;
/** ms for which friends leave a machine to a player who comes no nearer to it. */
const PATIENCE = 8000;
/** Metres from the way at which a hunter bars it, and ms for which it then counts as barred. */
const BERTH = 5;
const BARRED = 4000;
/** Metres from which the player feels where hunters are, and none is on his way. */
const SENSED = 30;
/** Metres from which a hunter keeps the player from turning to its side, and radians between them that are the same side. */
const FACED = 25;
const ASIDE = Math.PI / 3;
/** The same for one so near that nobody turns round. */
const HEELS = 12;
const BEHIND = (Math.PI * 5) / 9;
const BACK = "身后";
/** By which he must be at a machine before any hunter, see `isFirstAt`; and at the one to which the light leads already. */
const LEAD = 0.2;
const STAYS = -0.3;
/** Metres from a machine from which it matters who is there first, once the light leads there: until then hunters have gone elsewhere. */
const SOON = 20;
/** Metres from where it leads at which nobody has to look for the light; who flees does until he is before the place to hide. */
const THERE = 5;
const AT_DOOR = 2;
/** ms after work at a machine in which the view turns to the light by itself. */
const TURNS = 2000;
/** Radians between two looks by which it turns so fast that another side would be right by the time one has read it, and ms until it rests. */
const WHIRLS = 0.3;
const RESTS = 400;
/** ms for which one may wonder why it leads elsewhere. */
const EVADES = 4000;
/** Metres more that another machine must be away for the player to go on to one at which a friend has begun. */
const DETOUR = 12;

/**
 * Where a player who hides has to go next: to a machine that waits, then to the grail, and at last through the gate. A vein in the
 * floor leads there, and friends leave that machine to the player.
 */
export class WayAhead {
  private readonly vein: LeadingVein;
  private readonly refuge: WayToRefuge;
  /** To which the player is on the way. */
  private aim: Machine | undefined;
  /** How near the player has come, and when. */
  private least = Infinity;
  private leastAt = 0;
  /** The light that the player is to follow now, if words may speak of it. */
  private guide: LeadingVein | undefined;
  private barredAt = -Infinity;
  private workedAt = -Infinity;
  /** Where the view was turned at the last look, and when it last turned fast. */
  private view: Vector3 | undefined;
  private whirledAt = -Infinity;
  /** The light leads away from a hunter, or round one, and not to a crystal. */
  flees = false;

  /** `detour`: another light, which leads to who waits for the player first. */
  constructor(
    private readonly match: Match,
    private readonly hunt: LastHunt,
    private readonly detour: { readonly vein: LeadingVein; readonly waiting: readonly GameEntity[] },
  ) {
    this.vein = new LeadingVein(match);
    this.vein.berth = BERTH;
    this.refuge = new WayToRefuge(match);
    matchTimer.loop(LOOK, this, this.look);
  }

  /** Where the light is that the player could follow, and doesn't see: "紫光在你身后". Nobody is told to turn round to a hunter. */
  get unseen(): string | undefined {
    const { colour, side } = this;
    return side && !this.isTurning && !this.isFaced ? `${colour}光在你${side}` : undefined;
  }

  /** Whether he sees it, and which colour it has. */
  get shown(): "绿" | "蓝" | "紫" | undefined {
    return this.guide?.next && !this.side ? this.colour : undefined;
  }

  private get isTurning(): boolean {
    const { now } = matchTimer;
    return now - this.workedAt < TURNS || now - this.whirledAt < RESTS;
  }

  private get colour(): "绿" | "蓝" | "紫" {
    if (this.guide === this.refuge.vein) return "绿";
    return this.guide?.colour ? "蓝" : "紫";
  }

  /** The light to a crystal has just turned away from a hunter. */
  get evades(): boolean {
    return this.guide === this.vein && matchTimer.now - this.vein.evadedAt < EVADES;
  }

  /** A hunter whom nobody flees yet is in the way: the light leads to a place to hide until it has gone. */
  get isBarred(): boolean {
    return this.guide === this.refuge.vein && !this.hunt.isOn;
  }

  private get side(): string | undefined {
    const { guide } = this;
    const there = guide === this.refuge.vein ? AT_DOOR : THERE;
    return guide && guide.metres > there ? sideOfLight(this.match, guide) : undefined;
  }

  /** A hunter stands on the side to which the light leads; or so near that nobody turns round. At a place to hide he is before a hunter who is farther off. */
  private get isFaced(): boolean {
    const here = this.match.roleEntity.transform.position;
    const way = this.guide?.next?.clone().sub(here).setY(0);
    return this.hunters.some((foe) => {
      const metres = foe.distanceTo(here);
      const angle = way ? foe.clone().sub(here).setY(0).angleTo(way) : Infinity;
      if (metres < HEELS) return this.side === BACK || angle < BEHIND;
      // But nobody turns round to one who comes from there.
      return (this.guide !== this.refuge.vein || this.side === BACK) && metres < FACED && angle < ASIDE;
    });
  }

  private look(): void {
    const { roleEntity, mapMgr, machineMStates } = this.match;
    const { isHide, isFall, isOut, isTransparent } = roleEntity.stateSystem;
    // One can still crawl through the open gate.
    const isLost = isOut || (isFall && !mapMgr.curMap.doorOpen);
    // Who is unseen as long as he stands still needs no way.
    const isStill = isHide || isTransparent || isLost || (roleEntity.isPause && !mapMgr.curMap.bossIsShow);
    if (roleEntity.stateSystem.isControlMachine) this.workedAt = matchTimer.now;
    const { viewWay } = mapMgr.cameraScript;
    if (this.view && this.view.angleTo(viewWay) > WHIRLS) this.whirledAt = matchTimer.now;
    this.view = viewWay;
    if (isLost) this.vein.goDark();
    const isSeen = foesInView(this.match).length > 0;
    const isWatched = isSeen || hunterOf(roleEntity) !== undefined;
    const { dangers } = this;
    this.vein.avoid(dangers);
    if (!isStill) this.vein.leadTo(this.goals());
    // The way out always shines.
    const mayPause = this.vein.colour === undefined;
    // Who runs for his life turns again and again, and it would turn with him.
    const { isOn: isHunted } = this.hunt;
    const isOutshone = mayPause && !isHunted && this.detour.waiting.length > 0;
    // Who isn't felt yet has no face at the edge either: nobody would see what bars the way.
    if (this.vein.isBlocked && dreadOf(this.match)) this.barredAt = matchTimer.now;
    const isBarred = matchTimer.now - this.barredAt < BARRED && dreadOf(this.match) > 0;
    const flees = (this.flees = mayPause && (isHunted || isBarred));
    this.vein.hide(isOutshone || flees);
    const runsAway = flees && !isStill && !isOutshone;
    if (runsAway) this.refuge.leadAwayFrom(dangers);
    else this.refuge.goDark();
    const isSilent = isStill || isOutshone || roleEntity.stateSystem.isControlMachine || (isWatched && mayPause && !flees);
    this.guide = isSilent ? undefined : flees ? this.refuge.vein : this.vein;
    const isAtPeace = !isStill && !(mayPause ? isWatched : isSeen);
    const runsOut = !mayPause && !isStill && isSeen;
    const { shown, beyond, line, goal, grownAt } = runsAway ? this.refuge.vein : isOutshone ? this.detour.vein : this.vein;
    const isFlight = runsAway || runsOut;
    const isLed = isFlight ? !this.hasAim : isAtPeace && !this.prefersOther;
    mapMgr.cameraScript.leadAlong(isLed && !this.seeksShelter ? { next: shown, beyond, line, goal, grownAt, flees: isFlight, danger: this.felt, isRivalled: this.seeksOther } : undefined);
    const aim = isStill ? undefined : machineMStates.find(({ entity }) => entity.checkPos === this.vein.goal);
    if (aim !== this.aim) [this.aim, this.least] = [aim, Infinity];
    this.claim();
  }

  /** No light leads past them. */
  private get dangers(): readonly Vector3[] {
    return [...this.hunters, ...this.match.items.traps.map(({ place }) => place)];
  }

  /** Of whom the player knows. */
  private get hunters(): readonly Vector3[] {
    const { monsterCampEntities, roleEntity } = this.match;
    const here = roleEntity.transform.position;
    const isSensed = ({ inScene, model, transform }: GameEntity) => inScene && model.active && roughWay(here, transform.position) < SENSED;
    return monsterCampEntities.filter((foe) => foe === this.hunt.hunter || isSensed(foe)).map(({ transform }) => transform.position);
  }

  /** The nearest hunter, while the player's heart tells of one. */
  private get felt(): Vector3 | undefined {
    const metres = (place: Vector3) => roughWay(this.match.roleEntity.transform.position, place);
    return dreadOf(this.match) ? [...this.hunters].sort((a, b) => metres(a) - metres(b)).at(0) : undefined;
  }

  /** Whoever flees runs straight at a machine that waits, at a place to hide, or at a friend who lies there: the view isn't to turn away. */
  private get hasAim(): boolean {
    return this.aims.some((aim) => runsAt(this.match.roleEntity, aim));
  }

  private get aims(): readonly Vector3[] {
    const { hidePointMStates, hiderEntities } = this.match;
    const friends = hiderEntities.filter(({ stateSystem }) => stateSystem.isDown);
    return [...[...this.waiting, ...hidePointMStates].map(({ entity }) => entity.checkPos), ...friends.map(({ transform }) => transform.position)];
  }

  /** The thumb pushes at something that one could want, and to which the light doesn't lead: it isn't to bend that way. */
  private get seeksOther(): boolean {
    const { pushWay } = this.match.mapMgr.cameraScript;
    return pushWay !== undefined && this.aims.some((aim) => aim !== this.guide?.goal && runsAt(this.match.roleEntity, aim, pushWay.clone()));
  }

  /** He runs straight at another machine than the light. */
  private get prefersOther(): boolean {
    return this.waiting.some(({ entity: { checkPos } }) => checkPos !== this.vein.goal && runsAt(this.match.roleEntity, checkPos));
  }

  /** The view isn't to turn away from there. */
  private get seeksShelter(): boolean {
    return this.hunt.hunter !== undefined && hidePointsBeside(this.match).length > 0;
  }

  private get waiting(): readonly Machine[] {
    return this.match.machineMStates.filter(({ entity }) => waitsForLight(entity));
  }

  private goals(): readonly Vector3[] {
    const { mapMgr, portal } = this.match;
    const { waiting } = this;
    if (!waiting.length) {
      this.vein.colour = veinColours.wayOut;
      return [mapMgr.curMap.doorOpenAniPlay ? gatePlace : portal.checkPos];
    }
    return this.safe(this.free(waiting).map(({ entity }) => entity.checkPos));
  }

  /** Nobody is led into the arms of a hunter, as long as there is another way. */
  private safe(places: readonly Vector3[]): readonly Vector3[] {
    if (places.length < 2) return places;
    const here = this.match.roleEntity.transform.position;
    const { dangers } = this;
    const { goal, metres } = this.vein;
    const safe = places.filter((place) => (place === goal && metres > SOON) || isFirstAt(place, here, dangers, place === goal ? STAYS : LEAD));
    return safe.length ? safe : places;
  }

  private free(waiting: readonly Machine[]): readonly Machine[] {
    const { aim } = this;
    const left = waiting.filter((machine) => !this.workerAt(machine));
    const free = left.filter((machine) => machine === aim || !this.isFriends(machine));
    // Friends make room for the player; a helper that somebody has called doesn't.
    const shared = waiting.filter((machine) => this.match.roleAIEntities.includes(this.workerAt(machine)!));
    const isFar = (machine: Machine) => this.metresTo(machine) > this.metresTo(aim!) + DETOUR;
    if (aim && shared.includes(aim) && free.every(isFar)) return [aim];
    return [free, left, shared].find(({ length }) => length) ?? waiting;
  }

  private metresTo({ entity }: Machine, { transform }: GameEntity = this.match.roleEntity): number {
    return roughWay(transform.position, entity.checkPos);
  }

  /** Who works there, if it isn't the player. */
  private workerAt({ entity: { isControlled, byControlEntity } }: Machine): GameEntity | undefined {
    return isControlled && byControlEntity !== this.match.roleEntity ? byControlEntity : undefined;
  }

  /** A friend works there, or gets there first. */
  private isFriends(machine: Machine): boolean {
    return this.match.roleAIEntities.some((friend) => {
      const isAim = friend.mind.database.getDataByName("TargetMahine") === machine.entity;
      return isAim && (friend.stateSystem.isControlMachine || this.metresTo(machine, friend) + EARLIER < this.metresTo(machine));
    });
  }

  private claim(): void {
    const { aim, vein, match } = this;
    const { _index } = match.roleEntity;
    if (vein.left < this.least) [this.least, this.leastAt] = [vein.left, matchTimer.now];
    const isOnWay = matchTimer.now - this.leastAt < PATIENCE;
    for (const machine of match.machineMStates) {
      if (machine === aim && isOnWay) machine.addAimedBy(_index);
      else if (!machine.isUsedBy(_index)) machine.removeAimedBy(_index);
    }
  }
}
