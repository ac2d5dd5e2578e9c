import { BufferAttribute, BufferGeometry, type Vector3Like } from "three";
import { FIRE_FRAGMENT, FIRE_VERTEX } from "./drawing/fireShader.ts";
import { FloorLight3D } from "./FloorLight3D.ts";

const FLAME_HEIGHT = 1.15; // m
/** Height of the flames where a wall cuts the circle, in metres. */
const BLOCKED_FLAME_HEIGHT = 0.45;
/** Width of the glow outside the rim, in metres. */
const GLOW_WIDTH = 0.6;
/**
 * Difference of reach between neighbouring directions, in metres, from which there is a corner or door without flames.
 */
const MAX_REACH_CHANGE = 1;
/** Difference of height between neighbouring directions, in metres, from which there is a step without flames. */
const MAX_HEIGHT_CHANGE = 0.5;
const RIM_TOLERANCE = 0.05; // m

const distanceTo = ({ x, z }: Vector3Like): number => Math.hypot(x, z);

/** A burning circle that follows the shape of the floor. */
export class FireCircle3D extends FloorLight3D {
  /** Distances from the centre at which `burnOn` needs the floor, in metres. */
  readonly metres: readonly number[];

  constructor(private readonly radius: number) {
    super("fire", { vertexShader: FIRE_VERTEX, fragmentShader: FIRE_FRAGMENT }, { radius, height: 1 });
    this.metres = [radius / 3, (radius * 2) / 3, radius, radius + GLOW_WIDTH];
  }

  /** Height of the flames, as a share of their usual height. */
  set height(share: number) {
    this.object.material.uniforms.height.value = share;
  }

  /** `floor`: for each direction, the floor at each of `metres`, or where it ends before; relative to the centre. */
  burnOn(floor: readonly (readonly Vector3Like[])[]): void {
    const [places, fire, corners]: number[][] = [[], [], []];
    const rims = floor.map((line) => line.at(-2)!);
    const reaches = rims.map(distanceTo);
    const rows = this.metres.length + 1;
    for (let side = 0; side <= floor.length; side++) {
      const at = side % floor.length;
      const share = side / floor.length;
      for (const { x, y, z } of floor[at]) {
        places.push(x, y, z);
        fire.push(-1, 0, share);
      }
      const { x, y, z } = rims[at];
      const reach = reaches[at];
      const isOpen = [at - 1, (at + 1) % floor.length].every(
        (next) =>
          Math.abs(reaches.at(next)! - reach) < MAX_REACH_CHANGE && Math.abs(rims.at(next)!.y - y) < MAX_HEIGHT_CHANGE,
      );
      const height = reach > this.radius - RIM_TOLERANCE ? FLAME_HEIGHT : BLOCKED_FLAME_HEIGHT;
      for (const up of [0, 1]) {
        places.push(x, y + up * height, z);
        fire.push(up, isOpen ? 1 : 0, share);
      }
    }
    const stride = rows + 2;
    for (let side = 0; side < floor.length; side++)
      for (let row = 0; row < stride - 1; row++) {
        // No triangles between the end of the floor and the foot of the flames.
        if (row === rows - 1) continue;
        const first = side * stride + row;
        const next = first + stride;
        corners.push(first, first + 1, next + 1, first, next + 1, next);
      }
    const geometry = new BufferGeometry().setIndex(corners);
    geometry.setAttribute("position", new BufferAttribute(new Float32Array(places), 3));
    geometry.setAttribute("fire", new BufferAttribute(new Float32Array(fire), 3));
    this.setGeometry(geometry);
  }
}
