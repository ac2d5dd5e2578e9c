import type { MeshBasicMaterial } from "three";
import { changeShader } from "./changeShader.ts";
import { openRoundFigures } from "./opening.ts";

/** Metres from the camera. */
const AT_HAND = "diffuseColor.rgb *= smoothstep(0.4, 1.8, -vPlace.z);";

const VARYING = "varying vec3 vPlace;\nvoid main() {";

/** For what shines by itself. `fades`: makes it fade right before the camera, where a thread of light would be a bar across the whole picture. */
export function shineAlone(material: MeshBasicMaterial, fades: boolean, lens = { value: 0 }): MeshBasicMaterial {
  material.onBeforeCompile = (shader) => {
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": VARYING,
      "#include <project_vertex>": "#include <project_vertex>\nvPlace = mvPosition.xyz;",
    });
    shader.fragmentShader = changeShader(shader.fragmentShader, {
      "void main() {": VARYING,
      "#include <color_fragment>": `#include <color_fragment>\n${fades ? AT_HAND : ""}`,
    });
    openRoundFigures(shader, lens, "vPlace");
  };
  material.customProgramCacheKey = () => `alone ${fades}`;
  return material;
}
