import { type MeshLambertMaterial, ShaderChunk } from "three";

/** Lamps shine on baked surfaces too; sun and moon are in their colours already. */
const lampsOnly = ShaderChunk.lights_fragment_begin.replace("#if ( NUM_DIR_LIGHTS > 0 )", "#if ( 0 > 0 )");

/** Makes a material take its own colours for the light that falls on it. */
export function takeBakedLight(material: MeshLambertMaterial): MeshLambertMaterial {
  material.onBeforeCompile = (shader) => {
    shader.fragmentShader = shader.fragmentShader
      .replace("#include <lights_fragment_begin>", lampsOnly)
      .replace("#include <lights_fragment_end>", "reflectedLight.indirectDiffuse = diffuseColor.rgb;");
  };
  material.customProgramCacheKey = () => "baked";
  return material;
}
