import { Color, Vector3 } from "three";
import type { AirLight } from "../../../gltf/addAirLights.ts";
import { MeshBuilder } from "../../../gltf/MeshBuilder.ts";
import { placed } from "../../../gltf/placed.ts";

const DISC_SIDES = 16;
/** Brightness of a glow: [share of its radius, share of its light]. */
const GLOW_FALLOFF = [
  [0, 0.4],
  [0.15, 0.26],
  [0.35, 0.11],
  [0.65, 0.025],
  [1, 0],
] as const;
const UP = new Vector3(0, 1, 0);

type Shaft = AirLight & { to: NonNullable<AirLight["to"]> };

const isShaft = (light: AirLight): light is Shaft => light.to !== undefined;

/** A shaft of light, bright along its middle and dark at its sides and its end. */
function addShaft(mesh: MeshBuilder, { from, to, radius, colour }: Shaft): void {
  const aside = new Vector3(...to).sub(new Vector3(...from)).cross(UP).setLength(radius);
  const at = (end: typeof from, side: number) => mesh.vertex(new Vector3(...end).addScaledVector(aside, side).toArray(), [0, 1, 0]);
  mesh.colour(colour);
  const start = at(from, 0);
  mesh.colour(0);
  const end = at(to, 0);
  for (const side of [-1, 1]) {
    const [near, far] = [at(from, side), at(to, side)];
    mesh.triangle(start, near, far).triangle(start, far, end);
  }
}

/** A disc of light, bright in its centre, which is the origin of the mesh's matrix. */
function addDisc(mesh: MeshBuilder, { radius, colour }: AirLight): void {
  const first = mesh.vertexCount;
  for (const [share, light] of GLOW_FALLOFF) {
    mesh.colour(new Color(colour).multiplyScalar(light).getHex());
    for (let i = 0; i <= DISC_SIDES; i += 1) {
      const angle = (i / DISC_SIDES) * Math.PI * 2;
      const a = mesh.vertex([Math.cos(angle) * radius * share, Math.sin(angle) * radius * share, 0], [0, 0, 1]) - DISC_SIDES - 1;
      if (a > first && i > 0) mesh.triangle(a - 1, a + DISC_SIDES, a + DISC_SIDES + 1).triangle(a - 1, a + DISC_SIDES + 1, a);
    }
  }
}

/** Air lights as static geometry for rendered pictures: crossed sheets of light. */
export function airLightMesh(lights: readonly AirLight[]): MeshBuilder {
  const mesh = new MeshBuilder();
  for (const light of lights) {
    if (isShaft(light)) addShaft(mesh, light);
    else for (const turn of [45, 135]) mesh.within(placed(light.from, [0, turn, 0]), () => addDisc(mesh, light));
  }
  return mesh;
}
