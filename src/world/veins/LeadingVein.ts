import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Vein3D } from "../../engine/space/Vein3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { lengthOfWay } from "../../framework/geometry/lengthOfWay.ts";
import { isStraightWay } from "../../framework/navigation/isStraightWay.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import type { Match } from "../Match.ts";
import { veinColours } from "./veinColours.ts";
import { besideWay, wayOnFloor } from "./wayOnFloor.ts";

/** ms in which it begins to glow, and goes dark; and before it grows anew for who leaves it again and again. */
const GLOW = 250;
const FADE = 350;
const PAUSE = 1000;
/** Metres that a goal moves before its vein does; points of it before the player that stay, and metres that it may be longer than need be. */
const STRAY = 3;
const SEEN = 16;
const DETOUR = 8;
/** And by which it may be longer for who has strayed from it: one who is led back again and again trusts no light. */
const LOYAL = 16;
/** Metres from which somebody follows it, and from which it begins anew at his feet: where it runs a wall may hide it. */
const BESIDE = 4;
const ASTRAY = 2;
/** Metres by which another goal must be nearer than the present one. */
const RESOLVE = 8;
/** Metres by which a way seems longer that begins behind the player. */
const TURN = 12;
/** The same for one that leads past somebody whom he should avoid, between so many metres from its beginning. */
const DANGER = 60;
const SOON = { from: 3, to: 24 } as const;
/** Metres beside the player's way: his own back would hide it. */
const ASIDE = 1.2;
/** Points of it between which somebody blocks it who stands there: not who is at the player's heels. And metres from it. */
const AHEAD = { from: 5, to: 40, metres: 2 } as const;
/** ms for which one must stand there who is so many metres off: most only cross it. */
const CROSSES = 500;
const AFAR = 10;
/** Points of it ahead to which one may run straight on. */
const NEXT = 9;
/** Points of it behind a corner that show where it goes on. */
const BEYOND = 5;
/** Metres of a first step that may lead elsewhere than the way. */
const BACKWARD = 0.7;

/** Whether a way soon leads within `berth` metres past somebody who doesn't stand where it begins. */
function passes(corners: readonly Vector3[], foe: Vector3, berth: number): boolean {
  let metres = 0;
  for (let i = 1; i < corners.length && metres < SOON.to; i++) {
    const way = corners[i].clone().sub(corners[i - 1]);
    const length = way.length();
    const beside = foe.clone().sub(corners[i - 1]).dot(way) / length;
    const at = Math.max(SOON.from - metres, Math.min(length, beside));
    if (at <= length && way.setLength(at).add(corners[i - 1]).distanceTo(foe) < berth) return true;
    metres += length;
  }
  return false;
}

/** A vein in the castle's floor. It leads the player from where he stands to the nearest of some places. */
export class LeadingVein {
  goal: Vector3 | undefined;
  /** Whom it should rather not pass. */
  private avoided: readonly Vector3[] = [];
  /** When none of them stood in its way. */
  private freeAt = -Infinity;
  /** Metres from its way at which one of them blocks it. */
  berth: number = AHEAD.metres;
  private vein: Vein3D | undefined;
  /** Where who follows it walks. The vein runs beside that. */
  private way: readonly Vector3[] = [];
  /** Where the goal was when the vein was led there. */
  private end: Vector3 | undefined;
  private isHidden = false;
  /** Of its points, the one beside the player. */
  private at = 0;
  /** When it was led another way, and when it last began at the player's feet. */
  grownAt = -Infinity;
  private laidAt = -Infinity;
  /** When it turned away from somebody whom it avoids. */
  evadedAt = -Infinity;

  /** To the left, where nothing is pressed. A second one runs on the right. */
  private readonly aside: number;

  /** `colour`: of the next one that grows. */
  constructor(private readonly match: Match, public colour?: string) {
    this.aside = colour ? -ASIDE : ASIDE;
  }

  /** Whom it should rather not pass from now on. Called again and again. */
  avoid(places: readonly Vector3[]): void {
    this.avoided = places;
    if (!this.barring.length) this.freeAt = matchTimer.now;
  }

  /** It leads into the arms of somebody. */
  get isBlocked(): boolean {
    const { barring, place } = this;
    const stays = matchTimer.now - this.freeAt > CROSSES;
    return barring.some((foe) => stays || foe.distanceTo(place) < AFAR);
  }

  private get barring(): readonly Vector3[] {
    const ahead = this.way.slice(this.at + AHEAD.from, this.at + AHEAD.to);
    return this.avoided.filter((foe) => ahead.some((point) => point.distanceTo(foe) < this.berth));
  }

  /** Its next points, a few metres of it. */
  get ahead(): readonly Vector3[] {
    return this.way.slice(this.at + 1, this.at + SEEN);
  }

  /** The same of the light beside it. */
  get line(): readonly Vector3[] {
    return this.vein?.points.slice(this.at + 1, this.at + SEEN) ?? [];
  }

  /** How many points lie between the player and its goal. */
  get left(): number {
    return this.way.length - this.at;
  }

  /** Along the floor, to its goal. */
  get metres(): number {
    return lengthOfWay(this.way.slice(this.at));
  }

  /** It stays where it is, and isn't seen meanwhile. */
  hide(isHidden: boolean): void {
    if (isHidden === this.isHidden) return;
    this.isHidden = isHidden;
    if (this.vein) this.light(this.vein);
  }

  private light(vein: Vein3D): void {
    matchTweens.stopAll(vein);
    matchTweens.to(vein, { strength: this.isHidden ? 0 : 1 }, GLOW);
  }

  /** Where who follows it runs next: he gets there straight on. */
  get next(): Vector3 | undefined {
    const ahead = this.way.slice(this.at + 1, this.at + NEXT).reverse();
    return ahead.find((point) => isStraightWay(this.place, point)) ?? ahead.at(-1);
  }

  /** Where it leads on from there. */
  get beyond(): Vector3 | undefined {
    const { next, way } = this;
    return next && way[Math.min(way.length - 1, way.indexOf(next) + BEYOND)];
  }

  /** Where the view looks to show it: who stands close to a machine first steps back from that, and isn't to look there. */
  get shown(): Vector3 | undefined {
    const { next, place } = this;
    if (!next || this.match.roleEntity.stateSystem.isMove || next.distanceTo(place) > BACKWARD) return next;
    const ahead = this.way.slice(this.way.indexOf(next), this.at + NEXT).reverse();
    return ahead.find((point) => isStraightWay(next, point)) ?? next;
  }

  /** Called again and again. A vein to another place goes dark at once; places may move. */
  leadTo(goals: readonly Vector3[]): void {
    const mayTurn = matchTimer.now - this.grownAt > PAUSE;
    const evades = this.isBlocked && mayTurn;
    const isRight = this.goal !== undefined && goals.includes(this.goal) && !evades;
    if (isRight && ((this.follow() && this.reach(this.goal!)) || !mayTurn)) return;
    const goal = this.nearest(goals);
    if (goal) this.grow(goal);
    this.follow();
    if (evades && !this.barring.length) this.evadedAt = matchTimer.now;
  }

  private get place(): Vector3 {
    return this.match.roleEntity.transform.position;
  }

  /** False when the player has left it. */
  private follow(): boolean {
    const { vein, place, way } = this;
    if (!vein) return false;
    const metres = ({ y }: Vector3, i: number) => (isSameFloor(y, place.y) ? way[i].distanceTo(place) : Infinity);
    const near = way.map((point, i) => ({ i, metres: metres(point, i) })).filter((point) => point.metres <= BESIDE);
    // Beyond a banister it may be nearer.
    const beside = near.sort((a, b) => a.metres - b.metres).find(({ i }) => isStraightWay(place, way[i]));
    if (!beside) return false;
    this.at = beside.i;
    if (beside.metres > ASTRAY && matchTimer.now - this.laidAt > PAUSE) this.lay(this.goal!, this.way.slice(this.at));
    vein.leadFrom(this.at);
    return true;
  }

  /** False when somebody who went where it leads now would make a detour. */
  private reach(goal: Vector3): boolean {
    const { way, at, end, place } = this;
    const joint = way[Math.min(at + SEEN, way.length - 1)];
    if (!joint || !end || goal.distanceTo(end) < STRAY) return true;
    const path = NavMgr.instance.findPath(place, goal);
    const rest = NavMgr.instance.findPath(joint, goal);
    const isShort = path.success && rest.success && joint.distanceTo(place) + rest.distance < path.distance + DETOUR;
    path.recover();
    rest.recover();
    if (!isShort) return false;
    this.end = goal.clone();
    this.show([...way.slice(0, way.indexOf(joint)), ...wayOnFloor(joint, goal)]);
    return true;
  }

  private nearest(goals: readonly Vector3[]): Vector3 | undefined {
    let [nearest, least]: [Vector3?, number?] = [];
    for (const goal of goals) {
      const path = NavMgr.instance.findPath(this.place, goal, undefined, this.avoided);
      const turn = path.success && this.isBehind(path.pathPoints[1]) ? TURN : 0;
      const danger = this.avoided.some((foe) => passes(path.pathPoints, foe, this.berth)) ? DANGER : 0;
      const metres = path.success ? path.distance + turn + danger - (goal === this.goal ? RESOLVE : 0) : Infinity;
      path.recover();
      if (metres < (least ?? Infinity)) [nearest, least] = [goal, metres];
    }
    return nearest;
  }

  private isBehind(place: Vector3 | undefined): boolean {
    return place !== undefined && place.clone().sub(this.place).dot(this.match.mapMgr.cameraScript.lookWay) < 0;
  }

  /** Whoever lies on the floor has other worries. */
  goDark(): void {
    this.goal = undefined;
    this.fade();
  }

  private fade(): void {
    const { vein } = this;
    this.vein = undefined;
    this.way = [];
    if (vein) matchTweens.to(vein, { strength: 0 }, FADE, { onDone: () => vein.destroy() });
  }

  private show(way: readonly Vector3[], anew = false): void {
    this.way = way;
    this.vein?.show(besideWay(way, this.aside), anew);
  }

  /** `before`: the way that led there until now. It goes on through the same doors, unless that is a detour. */
  private lay(goal: Vector3, before: readonly Vector3[]): void {
    const rest = this.isBlocked ? [] : before.slice(SEEN);
    const way = this.rejoin(rest, goal) ?? wayOnFloor(this.place, goal, this.avoided);
    [this.end, this.laidAt, this.at] = [goal.clone(), matchTimer.now, 0];
    this.show(way, true);
  }

  private rejoin(rest: readonly Vector3[], goal: Vector3): readonly Vector3[] | undefined {
    const [joint] = rest;
    if (!joint || goal.distanceTo(rest.at(-1)!) > STRAY) return undefined;
    const [straight, there] = [goal, joint].map((end) => {
      const path = NavMgr.instance.findPath(this.place, end, undefined, this.avoided);
      const metres = path.success ? path.distance : Infinity;
      path.recover();
      return metres;
    });
    if (there + lengthOfWay(rest) > straight + LOYAL) return undefined;
    return [...wayOnFloor(this.place, joint, this.avoided).slice(0, -1), ...rest];
  }

  private grow(goal: Vector3): void {
    const before = goal === this.goal ? this.way.slice(this.at) : [];
    this.fade();
    this.goal = goal;
    this.grownAt = matchTimer.now;
    this.vein = new Vein3D("vein", this.colour ?? veinColours.machine);
    this.vein.strength = 0;
    this.lay(goal, before);
    this.match.mapMgr.scene3d.addChild(this.vein);
    this.light(this.vein);
  }
}
