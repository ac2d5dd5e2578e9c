import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { chance } from "../../core/common/chance.ts";
import type { Material3D } from "../../engine/space/Material3D.ts";
import { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import type { Match } from "../../world/Match.ts";

/** Height above the floor, in metres. */
const PRINT_HEIGHT = 0.06;
/** Largest random turn to either side, in degrees. */
const MAX_TURN = 5;
const OPACITY = 0.21;
/** Time in which a print fades in or out, in ms. */
const FADE_TIME = 200;
/** Delay between two prints, in ms. */
const PRINT_DELAY = 100;

const lookOf = (print: Node3D): Material3D => GeometryUtils.getComponet(print, MeshRenderer)!.sharedMaterial;

/** Distance between two points, in metres. */
const POINT_DISTANCE = 1.7;
/** Number of points after which no further part of the way begins. */
const MAX_POINTS = 20;

/** Points at equal distances along a way. Corners between long parts are left out. */
function pointsAlong(corners: readonly Vector3[]): Vector3[] {
  const points: Vector3[] = [];
  for (let i = 0; i + 1 < corners.length && points.length <= MAX_POINTS; i++) {
    const [from, to] = [corners[i], corners[i + 1]];
    const length = from.distanceTo(to);
    if (length <= POINT_DISTANCE) points.push(to.clone());
    else
      for (let at = POINT_DISTANCE; length - at > 0; at += POINT_DISTANCE)
        points.push(from.clone().lerp(to, at / length));
  }
  return points;
}

/** Footprints on the floor, which fade in one after another. */
export class Footprints {
  private shown: Node3D[] = [];

  constructor(private readonly match: Match) {}

  /** Replaces the present trail. */
  lay(from: Vector3, to: Vector3): void {
    this.recover();
    const path = NavMgr.instance.findPath(from, to);
    const points = pointsAlong(path.pathPoints);
    path.recover();
    this.shown = points.slice(0, -1).map((point, i) => this.print(point, points[i + 1], i));
  }

  recover(): void {
    const { mapMgr } = this.match;
    for (const [i, print] of this.shown.entries()) this.fade(print, 0, i, () => mapMgr.recoverEffect(print));
    this.shown = [];
  }

  private print(place: Vector3, next: Vector3, index: number): Node3D {
    const print = this.match.mapMgr.createFootprint();
    const yaw = (Math.atan2(place.x - next.x, place.z - next.z) * 180) / Math.PI;
    print.transform.position = new Vector3(place.x, (floorUnder(place) ?? place.y) + PRINT_HEIGHT, place.z);
    print.transform.rotationEuler = new Vector3(0, yaw + chance.RandomNum(-MAX_TURN, MAX_TURN), 0);
    lookOf(print).albedoColor.w = 0;
    this.fade(print, OPACITY, index);
    return print;
  }

  private fade(print: Node3D, opacity: number, index: number, onDone?: () => void): void {
    const { albedoColor } = lookOf(print);
    matchTweens.stopAll(albedoColor);
    matchTweens.to(albedoColor, { w: opacity }, FADE_TIME, { delay: index * PRINT_DELAY, onDone });
  }
}
