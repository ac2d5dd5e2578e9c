import { BufferAttribute, BufferGeometry, Color, Mesh, ShaderMaterial } from "three";
import { matchTimer } from "../time/matchTimer.ts";
import { setDrawStates } from "./drawing/drawStates.ts";
import { shaderUniforms } from "./drawing/shaderUniforms.ts";
import { VEIN_FRAGMENT, VEIN_VERTEX } from "./drawing/veinShader.ts";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";
import type { Vector3 } from "./Vector3.ts";

/** From its end to where it leads; `metres` are those that are left from each point on. */
export interface Vein {
  points: readonly Vector3[];
  metres: readonly number[];
  /** The vein that it runs into, and at which of its points; the others lead to a goal. */
  into?: { vein: Vein; at: number };
}

const COLOUR = "#8a6cff";
/** Metres to either side of the middle: room for branches and their glow. */
const HALF_WIDTH = 0.75;
/** How brightly those glow that nobody is led along, and ms in which two thirds of a change are done. */
const FAINT = 0.12;
const EASE = 300;

/** Veins that glow in the floor. Light runs along them to where they lead. All of them are one draw call. */
export class Veins3D extends Node3D {
  declare readonly object: Mesh<BufferGeometry, ShaderMaterial>;
  /** That are shown. */
  veins: readonly Vein[] = [];
  /** How brightly each corner is to glow. */
  private glow = new Float32Array();
  private easedAt = 0;

  constructor(name: string) {
    const uniforms = shaderUniforms({ colour: new Color(COLOUR), seconds: 0, strength: 1 });
    const material = new ShaderMaterial({ vertexShader: VEIN_VERTEX, fragmentShader: VEIN_FRAGMENT, uniforms, toneMapped: false, transparent: true });
    setDrawStates(material, { blend: true, blendSource: "one", blendDestination: "one", depthWrite: false, cull: "none" });
    super(name, new Mesh(new BufferGeometry(), material));
    this.object.frustumCulled = false;
    this.object.onBeforeRender = () => {
      uniforms.seconds.value = matchTimer.now / 1000;
      this.ease();
    };
  }

  /** How brightly they glow, 0 to 1. */
  get strength(): number {
    return this.object.material.uniforms.strength.value as number;
  }
  set strength(strength: number) {
    this.object.material.uniforms.strength.value = strength;
  }

  /** In place of the earlier ones. */
  show(veins: readonly Vein[]): void {
    this.veins = veins;
    const [places, ways, corners]: number[][] = [[], [], []];
    for (const { points, metres } of veins) {
      points.forEach(({ x, y, z }, i) => {
        const [before, after] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]];
        const [dx, dz] = [after.x - before.x, after.z - before.z];
        const scale = HALF_WIDTH / (Math.hypot(dx, dz) || 1);
        const first = places.length / 3;
        for (const side of [-1, 1]) {
          places.push(x - dz * scale * side, y, z + dx * scale * side);
          ways.push(side * HALF_WIDTH, metres[i], metres[0] - metres[i]);
        }
        if (i) corners.push(first - 2, first - 1, first, first, first - 1, first + 1);
      });
    }
    const shape = new BufferGeometry().setIndex(corners);
    shape.setAttribute("position", new BufferAttribute(new Float32Array(places), 3));
    shape.setAttribute("way", new BufferAttribute(new Float32Array(ways), 3));
    this.glow = new Float32Array(places.length / 3).fill(1);
    shape.setAttribute("glow", new BufferAttribute(this.glow.slice(), 1));
    this.object.geometry.dispose();
    this.object.geometry = shape;
  }

  /** Those glow brightest that lead on from this point of a vein to the goal. */
  leadFrom(vein: Vein, at: number): void {
    this.glow.fill(FAINT);
    for (let way: Vein["into"] = { vein, at }; way; way = way.vein.into) {
      const first = this.firstCorner(way.vein);
      this.glow.fill(1, first + 2 * way.at, first + 2 * way.vein.points.length);
    }
  }

  override destroy(): void {
    this.object.geometry.dispose();
    this.object.material.dispose();
    super.destroy();
  }

  private firstCorner(vein: Vein): number {
    let corners = 0;
    for (const { points } of this.veins.slice(0, this.veins.indexOf(vein))) corners += 2 * points.length;
    return corners;
  }

  private ease(): void {
    const { glow } = this.object.geometry.attributes;
    if (!glow) return;
    const share = 1 - Math.exp((this.easedAt - matchTimer.now) / EASE);
    this.easedAt = matchTimer.now;
    const shown = glow.array as Float32Array;
    let hasChanged = false;
    this.glow.forEach((aim, i) => {
      if (Math.abs(aim - shown[i]) < 0.01) return;
      shown[i] += (aim - shown[i]) * share;
      hasChanged = true;
    });
    if (hasChanged) glow.needsUpdate = true;
  }

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.lines.delete(this);
    this.scene?.lines.add(this);
  }
}
