import type { MeshPhongMaterial } from "three";
import { changeShader } from "./changeShader.ts";
import { addCutaway } from "./cutaway.ts";

/** Procedural environment for reflections: candles all around, moonlight from above, a dim floor. */
const HALL_REFLECTION = `
vec3 mirroredHall(vec3 way) {
  float turn = atan(way.z, way.x);
  float candles = pow(0.5 + 0.5 * cos(turn * 4.0 + 0.8), 5.0) * exp(-14.0 * (way.y - 0.1) * (way.y - 0.1));
  float walls = exp(-5.0 * way.y * way.y);
  vec3 seen = vec3(0.05, 0.045, 0.07) + vec3(0.3, 0.19, 0.1) * walls + vec3(3.4, 2.3, 1.2) * candles;
  seen += vec3(0.5, 0.62, 1.1) * smoothstep(0.45, 0.95, way.y);
  return seen + vec3(0.24, 0.15, 0.08) * smoothstep(0.1, 0.9, -way.y);
}
void main() {`;

const REFLECTION = `#include <lights_fragment_end>
vec3 mirroredWay = inverseTransformDirection(reflect(-normalize(vViewPosition), normal), viewMatrix);
reflectedLight.indirectSpecular += diffuseColor.rgb * mirroredHall(mirroredWay);
reflectedLight.indirectDiffuse *= 0.3;
reflectedLight.directDiffuse *= 0.5;`;

/** For polished metal, which reflects a hall by candlelight. */
export function useMetalShader(material: MeshPhongMaterial, cutaway = { value: 0 }): MeshPhongMaterial {
  material.onBeforeCompile = (shader) => {
    shader.fragmentShader = changeShader(shader.fragmentShader, {
      "void main() {": HALL_REFLECTION,
      "#include <lights_fragment_end>": REFLECTION,
    });
    addCutaway(shader, cutaway);
  };
  material.customProgramCacheKey = () => "metal";
  return material;
}
