import type { MeshBasicMaterial } from "three";
import { changeShader } from "./changeShader.ts";
import { addCutaway } from "./cutaway.ts";

const FADE_NEAR_CAMERA = "diffuseColor.rgb *= smoothstep(0.4, 1.8, -vPlace.z);";

const VARYING = "varying vec3 vPlace;\nvoid main() {";

/** For unlit materials. `fades`: whether they fade near the camera. */
export function useUnlitShader(material: MeshBasicMaterial, fades: boolean, cutaway = { value: 0 }): MeshBasicMaterial {
  material.onBeforeCompile = (shader) => {
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": VARYING,
      "#include <project_vertex>": "#include <project_vertex>\nvPlace = mvPosition.xyz;",
    });
    shader.fragmentShader = changeShader(shader.fragmentShader, {
      "void main() {": VARYING,
      "#include <color_fragment>": `#include <color_fragment>\n${fades ? FADE_NEAR_CAMERA : ""}`,
    });
    addCutaway(shader, cutaway, "vPlace");
  };
  material.customProgramCacheKey = () => `alone ${fades}`;
  return material;
}
