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
import { pointsAlong } from "./pointsAlong.ts";

/** Metres above the floor. */
const LIFT = 0.06;
/** Degrees to either side. */
const JITTER = 5;
const OPACITY = 0.21;
/** ms that a print takes to come or go, and by how much the next one is later. */
const FADE = 200;
const NEXT = 100;

const lookOf = (print: Node3D): Material3D => GeometryUtils.getComponet(print, MeshRenderer)!.sharedMaterial;

/** A trail on the floor. Its prints come one after another. */
export class Footprints {
  private shown: Node3D[] = [];

  constructor(private readonly match: Match) {}

  /** In place of the earlier trail. */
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
    print.transform.position = new Vector3(place.x, (floorUnder(place) ?? place.y) + LIFT, place.z);
    print.transform.rotationEuler = new Vector3(0, yaw + chance.RandomNum(-JITTER, JITTER), 0);
    lookOf(print).albedoColor.w = 0;
    this.fade(print, OPACITY, index);
    return print;
  }

  private fade(print: Node3D, opacity: number, index: number, onDone?: () => void): void {
    const { albedoColor } = lookOf(print);
    matchTweens.stopAll(albedoColor);
    matchTweens.to(albedoColor, { w: opacity }, FADE, { delay: index * NEXT, onDone });
  }
}
