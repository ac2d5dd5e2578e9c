import { BufferAttribute, BufferGeometry, type Vector3Like } from "three";
import { FIRE_FRAGMENT, FIRE_VERTEX } from "./drawing/fireShader.ts";
import { FloorLight3D } from "./FloorLight3D.ts";

/** Metres to which its flames rise, and where the floor ends before its rim. */
const HIGH = 1.15;
const LOW = 0.45;
/** Metres beyond the rim on which it shines. */
const SHINE = 0.6;
/** Metres by which the floor reaches further to one side than to the next where a corner or a door stands: nothing burns along that line. */
const GAP = 1;
/** The same for how much higher it is there: beside stairs. */
const STEP = 0.5;
const NEAR = 0.05;

const metresTo = ({ x, z }: Vector3Like): number => Math.hypot(x, z);

/** A burning circle on the floor as it is. */
export class FireCircle3D extends FloorLight3D {
  /** Metres from its middle at which it has to know the floor. */
  readonly metres: readonly number[];

  constructor(private readonly radius: number) {
    super("fire", { vertexShader: FIRE_VERTEX, fragmentShader: FIRE_FRAGMENT }, { radius, height: 1 });
    this.metres = [radius / 3, (radius * 2) / 3, radius, radius + SHINE];
  }

  /** Share of their usual height to which its flames rise, above 0. */
  set height(share: number) {
    this.object.material.uniforms.height.value = share;
  }

  /** `floor`: lines from its middle to all sides, as seen from there, with a place for each of `metres` or where the floor ends before. */
  burnOn(floor: readonly (readonly Vector3Like[])[]): void {
    const [places, fires, corners]: number[][] = [[], [], []];
    const rims = floor.map((line) => line.at(-2)!);
    const reaches = rims.map(metresTo);
    const rows = this.metres.length + 1;
    for (let side = 0; side <= floor.length; side++) {
      const at = side % floor.length;
      const share = side / floor.length;
      for (const { x, y, z } of floor[at]) {
        places.push(x, y, z);
        fires.push(-1, 0, share);
      }
      const { x, y, z } = rims[at];
      const reach = reaches[at];
      const isOpen = [at - 1, (at + 1) % floor.length].every(
        (next) => Math.abs(reaches.at(next)! - reach) < GAP && Math.abs(rims.at(next)!.y - y) < STEP,
      );
      const height = reach > this.radius - NEAR ? HIGH : LOW;
      for (const up of [0, 1]) {
        places.push(x, y + up * height, z);
        fires.push(up, isOpen ? 1 : 0, share);
      }
    }
    const wide = rows + 2;
    for (let side = 0; side < floor.length; side++)
      for (let row = 0; row < wide - 1; row++) {
        // From the floor's end to the foot of the flames there is nothing.
        if (row === rows - 1) continue;
        const first = side * wide + row;
        const next = first + wide;
        corners.push(first, first + 1, next + 1, first, next + 1, next);
      }
    const shape = new BufferGeometry().setIndex(corners);
    shape.setAttribute("position", new BufferAttribute(new Float32Array(places), 3));
    shape.setAttribute("fire", new BufferAttribute(new Float32Array(fires), 3));
    this.lie(shape);
  }
}
