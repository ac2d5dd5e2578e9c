import { BufferAttribute, BufferGeometry, Color } from "three";
import { VEIN_FRAGMENT, VEIN_VERTEX } from "./drawing/veinShader.ts";
import { FloorLight3D } from "./FloorLight3D.ts";
import type { Vector3 } from "./Vector3.ts";

/** A line on the floor. `metres`: remaining distance to its goal at each point. */
export interface Vein {
  points: readonly Vector3[];
  metres: readonly number[];
}

/** Distance from the centre line to the edge of the mesh in metres: room for branches and glow. */
const HALF_WIDTH = 0.75;

/** Glowing veins in the floor, along which light runs to a goal. Drawn in one call. */
export class Veins3D extends FloorLight3D {
  /** The visible veins. */
  veins: readonly Vein[] = [];

  constructor(name: string, colour: string) {
    super(
      name,
      { vertexShader: VEIN_VERTEX, fragmentShader: VEIN_FRAGMENT },
      { colour: new Color(colour), strength: 0 },
    );
    this.object.frustumCulled = false;
  }

  /** Brightness from 0 to 1. */
  get strength(): number {
    return this.object.material.uniforms.strength.value as number;
  }
  set strength(strength: number) {
    this.object.material.uniforms.strength.value = strength;
  }

  /** Replaces the visible veins. */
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
    const geometry = new BufferGeometry().setIndex(corners);
    geometry.setAttribute("position", new BufferAttribute(new Float32Array(places), 3));
    geometry.setAttribute("way", new BufferAttribute(new Float32Array(ways), 3));
    this.setGeometry(geometry);
  }
}
