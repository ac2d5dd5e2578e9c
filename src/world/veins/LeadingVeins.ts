import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { type Vein, Veins3D } from "../../engine/space/Veins3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import type { Match } from "../Match.ts";
import { growVeins } from "./growVeins.ts";
import { wayOnFloor } from "./wayOnFloor.ts";

/** ms in which they begin to glow, and go dark. */
const FADE = 1200;
/** ms between two looks at where the player is. */
const LOOK = 200;
/** ms for which other goals must have been asked for: who lets go of a machine often takes it again at once. */
const SURE = 2500;
/** Metres from which somebody follows a vein. */
const BESIDE = 4;
/** Metres between two places where veins begin. */
const APART = 3;

/** Places in all rooms, none right beside another. */
function everywhere({ machines, hidePoints, portal, mapId }: Match): Vector3[] {
  const tables = ConfigMgr.instance;
  const patrols = tables.getScenePatrolPointBossKey(mapId)!.flatMap((key) => tables.getSceneInfoCfgByKey(key).PathPoint);
  const places = [...machines, ...hidePoints, portal].map(({ checkPos }): Vector3 => checkPos);
  for (const { position } of patrols) places.push(new Vector3(...position));
  return places.filter((place, i) => places.findIndex((other) => other.distanceTo(place) < APART) === i);
}

const isSame = (goals: readonly Vector3[], others: readonly Vector3[]): boolean =>
  goals.length === others.length && goals.every((goal) => others.includes(goal));

function nearestPoint(veins: readonly Vein[], place: Vector3): { vein: Vein; at: number; metres: number } | undefined {
  let nearest: ReturnType<typeof nearestPoint>;
  for (const vein of veins) {
    vein.points.forEach((point, at) => {
      const metres = point.distanceTo(place);
      if (isSameFloor(point.y, place.y) && metres < (nearest?.metres ?? Infinity)) nearest = { vein, at, metres };
    });
  }
  return nearest;
}

/** Veins in the castle's floor that lead from everywhere to the nearest of some places; the player's own way shines. */
export class LeadingVeins {
  private veins: Veins3D | undefined;
  private readonly from: readonly Vector3[];
  /** For each goal the ways from everywhere; they are found one by one. */
  private readonly ways = new Map<Vector3, (readonly Vector3[])[]>();
  private goals: readonly Vector3[] = [];
  /** What was asked for last, and since when. */
  private asked: readonly Vector3[] = [];
  private askedAt = 0;
  /** Along which the player is led. */
  private way: Vein[] = [];

  constructor(private readonly match: Match) {
    this.from = everywhere(match);
    matchTimer.frameLoop(1, this, this.findWay);
    matchTimer.loop(LOOK, this, this.leadPlayer);
  }

  /** Those to other places go dark. */
  leadTo(goals: readonly Vector3[]): void {
    const { now } = matchTimer;
    if (!isSame(goals, this.asked)) [this.asked, this.askedAt] = [goals, now];
    if (now - this.askedAt < SURE || isSame(goals, this.goals)) return;
    this.goals = goals;
    for (const goal of goals) if (!this.ways.has(goal)) this.ways.set(goal, []);
    matchTimer.frameLoop(1, this, this.grow);
  }

  /** One a tick: a long one takes a while. */
  private findWay(): void {
    for (const goal of this.goals) {
      const ways = this.ways.get(goal)!;
      if (ways.length < this.from.length) return void ways.push(wayOnFloor(this.from[ways.length], goal));
    }
  }

  /** Once all ways are known, and the hunt has begun. What leads where it led before glows on. */
  private grow(): void {
    if (!this.match.mapMgr.curMap.bossIsShow) return;
    const ways = this.goals.map((goal) => this.ways.get(goal)!);
    if (ways.some(({ length }) => length < this.from.length)) return;
    matchTimer.clear(this, this.grow);
    const nearest = this.from.map((_, i) => ways.map((all) => all[i]).filter(({ length }) => length).sort((a, b) => a.length - b.length)[0] ?? []);
    const { veins: old } = this;
    if (old) matchTweens.to(old, { strength: 0 }, FADE, { onDone: () => old.destroy() });
    this.veins = new Veins3D("veins");
    this.veins.strength = 0;
    this.veins.show(growVeins(nearest));
    this.match.mapMgr.scene3d.addChild(this.veins);
    matchTweens.to(this.veins, { strength: 1 }, FADE);
    this.way = [];
    this.leadPlayer();
  }

  /** From the nearest vein on. Whoever follows one isn't led along another that comes near. */
  private leadPlayer(): void {
    const { veins } = this;
    if (!veins) return;
    const place = this.match.roleEntity.transform.position;
    const along = nearestPoint(this.way, place);
    const { vein, at } = along && along.metres < BESIDE ? along : (nearestPoint(veins.veins, place) ?? {});
    if (!vein) return;
    veins.leadFrom(vein, at!);
    this.way = [];
    for (let next: Vein | undefined = vein; next; next = next.into?.vein) this.way.push(next);
  }
}
