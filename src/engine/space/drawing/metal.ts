import type { MeshPhongMaterial } from "three";
import { changeShader } from "./changeShader.ts";
import { openRoundFigures } from "./opening.ts";

/** What polished metal mirrors wherever it is: candles all round, moonlight from above, a dim floor. */
const HALL = `
vec3 mirroredHall(vec3 way) {
  float turn = atan(way.z, way.x);
  float candles = pow(0.5 + 0.5 * cos(turn * 4.0 + 0.8), 5.0) * exp(-14.0 * (way.y - 0.1) * (way.y - 0.1));
  float walls = exp(-5.0 * way.y * way.y);
  vec3 seen = vec3(0.05, 0.045, 0.07) + vec3(0.3, 0.19, 0.1) * walls + vec3(3.4, 2.3, 1.2) * candles;
  seen += vec3(0.5, 0.62, 1.1) * smoothstep(0.45, 0.95, way.y);
  return seen + vec3(0.24, 0.15, 0.08) * smoothstep(0.1, 0.9, -way.y);
}
void main() {`;

const MIRROR = `#include <lights_fragment_end>
vec3 mirroredWay = inverseTransformDirection(reflect(-normalize(vViewPosition), normal), viewMatrix);
reflectedLight.indirectSpecular += diffuseColor.rgb * mirroredHall(mirroredWay);
reflectedLight.indirectDiffuse *= 0.3;
reflectedLight.directDiffuse *= 0.5;`;

/** Makes a material mirror the light of a hall, in its own colour. */
export function mirrorHall(material: MeshPhongMaterial, lens = { value: 0 }): MeshPhongMaterial {
  material.onBeforeCompile = (shader) => {
    shader.fragmentShader = changeShader(shader.fragmentShader, {
      "void main() {": HALL,
      "#include <lights_fragment_end>": MIRROR,
    });
    openRoundFigures(shader, lens);
  };
  material.customProgramCacheKey = () => "metal";
  return material;
}
