import { BufferAttribute, BufferGeometry, Color } from "three";
import { matchTimer } from "../time/matchTimer.ts";
import { VEIN_FRAGMENT, VEIN_VERTEX } from "./drawing/veinShader.ts";
import { FloorLight3D } from "./FloorLight3D.ts";
import type { Vector3 } from "./Vector3.ts";

/** Metres to either side of the middle: room for branches and their glow. */
const HALF_WIDTH = 0.75;
/** How brightly it glows behind who follows it, and ms in which two thirds of a change are done. */
const FAINT = 0.2;
const EASE = 300;
/** Points ahead of who follows it from which on it swells, and to where it is bright. */
const AHEAD = 1;
const SWELL = 4;

/** A vein that glows in the floor. Light runs along it to where it leads. */
export class Vein3D extends FloorLight3D {
  /** From its beginning to where it leads. */
  points: readonly Vector3[] = [];
  /** How brightly each corner is to glow. */
  private glow = new Float32Array();
  /** Metres of the first way: cracks and waves are counted from its end. */
  private length = 0;
  private easedAt = 0;

  constructor(name: string, colour: string) {
    super(name, { vertexShader: VEIN_VERTEX, fragmentShader: VEIN_FRAGMENT }, { colour: new Color(colour), strength: 1 });
    this.object.frustumCulled = false;
  }

  /** How brightly it glows, 0 to 1. */
  get strength(): number {
    return this.object.material.uniforms.strength.value as number;
  }
  set strength(strength: number) {
    this.object.material.uniforms.strength.value = strength;
  }

  /** A second way begins as the first one did, and nothing changes there; or `anew`, somewhere else, and ends where that did. */
  show(points: readonly Vector3[], anew = false): void {
    this.points = points;
    /** Metres from the beginning to each point. */
    const passed = [0];
    for (let i = 1; i < points.length; i++) passed.push(passed[i - 1] + points[i].distanceTo(points[i - 1]));
    if (anew || !this.length) this.length = passed.at(-1)!;
    const [places, ways, corners]: number[][] = [[], [], []];
    points.forEach(({ x, y, z }, i) => {
      const [before, after] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]];
      const [dx, dz] = [after.x - before.x, after.z - before.z];
      const scale = HALF_WIDTH / (Math.hypot(dx, dz) || 1);
      for (const side of [-1, 1]) {
        places.push(x - dz * scale * side, y, z + dx * scale * side);
        ways.push(side * HALF_WIDTH, this.length - passed[i], passed[i]);
      }
      const first = 2 * i;
      if (i) corners.push(first - 2, first - 1, first, first, first - 1, first + 1);
    });
    const shape = new BufferGeometry().setIndex(corners);
    shape.setAttribute("position", new BufferAttribute(new Float32Array(places), 3));
    shape.setAttribute("way", new BufferAttribute(new Float32Array(ways), 3));
    const before = this.glow.subarray(0, anew ? 0 : 2 * points.length);
    this.glow = new Float32Array(2 * points.length).fill(1);
    this.glow.set(before);
    shape.setAttribute("glow", new BufferAttribute(this.glow.slice(), 1));
    this.lie(shape);
  }

  /** Beyond this one of its points it swells, and what lies behind is faint: one sees at a glance which of its ends is the goal. */
  leadFrom(point: number): void {
    for (let i = 0; i < this.points.length; i++) {
      this.glow.fill(Math.min(1, Math.max(FAINT, (i - point - AHEAD) / SWELL)), 2 * i, 2 * i + 2);
    }
  }

  protected override ease(): void {
    const { glow } = this.object.geometry.attributes;
    if (!glow) return;
    const share = 1 - Math.exp((this.easedAt - matchTimer.now) / EASE);
    this.easedAt = matchTimer.now;
    const shown = glow.array as Float32Array;
    for (let i = 0; i < shown.length; i++) {
      const way = this.glow[i] - shown[i];
      if (Math.abs(way) < 0.01) continue;
      shown[i] += way * share;
      glow.needsUpdate = true;
    }
  }
}
