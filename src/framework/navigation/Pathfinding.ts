import { chance } from "../../core/common/chance.ts";
import { Triangle } from "../../engine/space/Triangle.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { isSameFloor } from "../geometry/isSameFloor.ts";
import { buildZone } from "./buildZone.ts";
import { FloorSearch } from "./FloorSearch.ts";
import type { NavDataBuilder } from "./NavDataBuilder.ts";
import { type Portal, PortalChannel } from "./PortalChannel.ts";
import type { NavNode, Zone } from "./Zone.ts";

/** Largest distance between a point and its floor, in square metres. */
const MAX_DISTANCE_SQUARED = 50 * 50;
/** Distance at which points touch, in metres. */
const TOUCH_DISTANCE = 0.01;
/** Largest number of triangles that a step may cross. */
const MAX_STEP_DEPTH = 10;
/** Distance between a step's end and a triangle that counts as none, in metres. */
const STEP_TOLERANCE = 1e-6;
/** How much farther than the best triangle others may lie whose neighbours are searched, in metres. */
const SEARCH_MARGIN = 0.5;

/** The last path found. */
interface FoundPath {
  vertices: readonly Vector3[];
  portals: readonly Portal[];
  /** With start and target. */
  points: Vector3[];
}

const touches = (a: Vector3, b: Vector3) =>
  [a.x - b.x, a.y - b.y, a.z - b.z].every((distance) => Math.abs(distance) < TOUCH_DISTANCE);

function triangleOf({ vertexIds: [a, b, c] }: NavNode, vertices: readonly Vector3[]): Triangle {
  return new Triangle(vertices[a], vertices[b], vertices[c]);
}

/** Whether a point touches a triangle. */
function isVectorInPolygon(point: Vector3, node: NavNode, vertices: readonly Vector3[]): boolean {
  return triangleOf(node, vertices).closestPointToPoint(point, new Vector3()).distanceTo(point) < TOUCH_DISTANCE;
}

function channelOf(start: Vector3, target: Vector3, portals: readonly Portal[]): PortalChannel {
  const channel = new PortalChannel();
  channel.push(start);
  for (const portal of portals) channel.push1(portal);
  channel.push(target);
  return channel;
}

/** Finds paths over the floors of all maps. */
export class Pathfinding {
  readonly zones = new Map<string, Zone>();
  private readonly searches = new WeakMap<Zone, FloorSearch[]>();
  private last: FoundPath | undefined;

  static createZone(geometry: NavDataBuilder): Zone {
    return buildZone(geometry);
  }

  setZoneData(key: string, zone: Zone): void {
    this.zones.set(key, zone);
    this.searches.set(
      zone,
      zone.groups.map((nodes) => new FloorSearch(nodes, zone.vertices)),
    );
  }

  /** The portals of the last path. */
  get ff(): PortalChannel | undefined {
    if (!this.last) return undefined;
    const { points, portals } = this.last;
    return channelOf(points[0], points.at(-1)!, portals);
  }

  /** The points of the last path that are vertices of the floor. */
  get isPoint(): Vector3[] | undefined {
    return this.last?.points.flatMap((point) =>
      this.last!.vertices.filter((vertex) => touches(point, vertex)).map(() => point),
    );
  }

  /** Index of the piece of floor that is nearest to a point. `exact`: prefers a piece that the point touches. */
  getGroup(zoneKey: string, position: Vector3, exact = false): number | null {
    const zone = this.zones.get(zoneKey);
    if (!zone) return null;
    if (exact) {
      const touched = zone.groups.findIndex((nodes) =>
        nodes.some((node) => isVectorInPolygon(position, node, zone.vertices)),
      );
      if (touched >= 0) return touched;
    }
    const searches = this.searches.get(zone)!;
    if (searches.length === 1 && searches[0].under(position) >= 0) return 0;
    let found: number | null = null;
    let smallest = MAX_DISTANCE_SQUARED;
    searches.forEach((search, group) => {
      const distance = search.distance(search.nearest(position), position);
      if (distance >= smallest) return;
      smallest = distance;
      found = group;
    });
    return found;
  }

  /** The triangle with the nearest centre. `exact`: the triangle under the point, if there is one. */
  getClosestNode(position: Vector3, zoneKey: string, group: number | null, exact = false): NavNode | null {
    const zone = this.zones.get(zoneKey);
    const search = zone && this.searches.get(zone)?.[group ?? -1];
    if (!search) {
      console.error("寻路出错=", zoneKey, group);
      return null;
    }
    const under = exact ? search.under(position) : -1;
    return zone.groups[group!][under < 0 ? search.nearest(position) : under] ?? null;
  }

  /** Height of the floor under a point. Of a point between two floors, its own height. */
  floorHeight(point: Vector3, zoneKey: string, group: number): number {
    const node = this.getClosestNode(point, zoneKey, group, true);
    if (!node) return point.y;
    const height = this.searches.get(this.zones.get(zoneKey)!)![group].heightAt(node.id, point);
    return isSameFloor(height, point.y) ? height : point.y;
  }

  /** The corners of the shortest path, without the start and with the target. Null without a path. Goes round `avoided` places if possible. */
  findPath(
    start: Vector3,
    target: Vector3,
    zoneKey: string,
    group: number | null,
    avoided?: readonly Vector3[],
  ): Vector3[] | null {
    const first = this.getClosestNode(start, zoneKey, group, true);
    const last = first && this.getClosestNode(target, zoneKey, group, true);
    if (!first || !last) return null;
    const zone = this.zones.get(zoneKey)!;
    const portals = this.searches.get(zone)![group!].route(first, last, start, target, avoided);
    const points = channelOf(start, target, portals)
      .stringPull()
      .map((point) => point.clone());
    this.last = { vertices: zone.vertices, portals, points };
    return points.slice(1);
  }

  /**
   * The portals that end at the corners of the last path. Of each: the other end, the corner, and the vertices of the
   * triangle before it.
   */
  getnearFace(): Record<number, (Vector3 | number)[]> | null {
    const [corners, channel] = [this.isPoint, this.ff];
    if (!corners || !channel) return null;
    const entries: (Vector3 | number)[][] = [];
    for (const corner of corners) {
      for (const { left, right, faceIds = [] } of channel.portals) {
        if (touches(left, corner)) entries.push([right, corner, ...faceIds]);
        else if (touches(right, corner)) entries.push([left, corner, ...faceIds]);
      }
    }
    return Object.fromEntries(entries.entries());
  }

  /** The centre of a random triangle. `range`: largest distance from `near`, in metres. The origin without a triangle. */
  getRandomNode(zoneKey: string, group: number, near?: Vector3, range = 0): Vector3 {
    const nodes = this.zones.get(zoneKey)?.groups[group] ?? [];
    const centres = nodes.map(({ centroid }) => centroid);
    const chosen = near && range ? centres.filter((centre) => centre.distanceToSquared(near) < range * range) : centres;
    return chance.randomInArray(chosen) ?? new Vector3();
  }

  /**
   * Keeps a step from `node` on the floor. Writes the point of the floor that is nearest to the target, seen from above,
   * to `out`, and returns its node.
   */
  clampStep(
    start: Vector3,
    target: Vector3,
    node: NavNode,
    zoneKey: string,
    group: number,
    out: Vector3,
  ): NavNode | null {
    const zone = this.zones.get(zoneKey)!;
    const length = start.distanceTo(target);
    const aim = target.clone();
    const nodes = zone.groups[group];
    const search = this.searches.get(zone)![group];
    // Breadth-first search from the first triangle.
    const queue = [node.id];
    const depths = [0];
    const point = new Vector3();
    let found: NavNode | null = null;
    let smallest = Infinity;
    for (let i = 0; i < queue.length; i++) {
      const at = nodes[queue[i]];
      triangleOf(at, zone.vertices).closestPointToPoint(aim.setY(search.heightAt(at.id, target)), point);
      const distance = Math.hypot(point.x - target.x, point.z - target.z);
      if (distance < smallest) {
        smallest = distance;
        found = at;
        out.copy(point);
      }
      if (smallest < STEP_TOLERANCE) break;
      if (depths[i] === MAX_STEP_DEPTH || distance > smallest + length + SEARCH_MARGIN) continue;
      for (const id of at.neighbours) {
        if (queue.includes(id)) continue;
        queue.push(id);
        depths.push(depths[i] + 1);
      }
    }
    return found;
  }
}
