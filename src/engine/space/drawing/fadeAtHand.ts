import type { MeshBasicMaterial } from "three";
import { changeShader } from "./changeShader.ts";

/** Metres from the camera: the depth of the picture there. */
const AT_HAND = "diffuseColor.rgb *= smoothstep(0.4, 1.8, 1.0 / gl_FragCoord.w);";

/** Makes light fade right before the camera, where a thread would be a bar across the whole picture. */
export function fadeAtHand(material: MeshBasicMaterial): MeshBasicMaterial {
  material.onBeforeCompile = (shader) => {
    shader.fragmentShader = changeShader(shader.fragmentShader, { "#include <color_fragment>": `#include <color_fragment>\n${AT_HAND}` });
  };
  material.customProgramCacheKey = () => "at hand";
  return material;
}
