import { Color, ShaderMaterial, Texture, Vector4 } from "three";
import type { UniformValue } from "../ScreenEffect3D.ts";
import { shaderUniforms } from "./shaderUniforms.ts";

const VERTEX = `
#include <common>
#include <fog_pars_vertex>
#include <skinning_pars_vertex>
varying vec2 vAt;
varying vec3 vNormalHere;
varying vec3 vPositionHere;
void main() {
  vAt = uv;
  #include <beginnormal_vertex>
  #include <skinbase_vertex>
  #include <skinnormal_vertex>
  #include <defaultnormal_vertex>
  #include <begin_vertex>
  #include <skinning_vertex>
  #include <project_vertex>
  #include <fog_vertex>
  vNormalHere = transformedNormal;
  vPositionHere = mvPosition.xyz;
}`;

const FRAGMENT_START = `
#include <common>
#include <fog_pars_fragment>
varying vec2 vAt;
varying vec3 vNormalHere;
varying vec3 vPositionHere;
uniform sampler2D albedoTexture;
uniform vec4 albedoColor;
struct Surface {
  vec4 albedo;
  vec3 normal;
  vec3 toEye;
  vec2 uv;
  vec3 position;
};
`;

const FRAGMENT_END = `
void main() {
  Surface surface;
  surface.albedo = sRGBTransferOETF(texture2D(albedoTexture, vAt)) * albedoColor;
  surface.normal = normalize(vNormalHere) * (gl_FrontFacing ? 1.0 : -1.0);
  surface.toEye = normalize(-vPositionHere);
  surface.uv = vAt;
  surface.position = vPositionHere;
  gl_FragColor = shade(surface);
  #include <fog_fragment>
}`;

/** GLSL declarations such as `uniform vec3 name;`, with types from the values. */
export function declareUniforms(values: Record<string, UniformValue>): string {
  const type = (value: UniformValue): string => {
    if (typeof value === "number") return "float";
    if (value instanceof Texture) return "sampler2D";
    return `vec${Array.isArray(value) ? value.length : ["x", "y", "z", "w"].filter((axis) => axis in value).length}`;
  };
  return Object.entries(values)
    .map(([name, value]) => `uniform ${type(value)} ${name};\n`)
    .join("");
}

/** Material of the library for a pass with its own shader. */
export function makeShaderPass(shader: string, uniforms: Record<string, UniformValue>): ShaderMaterial {
  return new ShaderMaterial({
    vertexShader: VERTEX,
    fragmentShader: FRAGMENT_START + declareUniforms(uniforms) + shader + FRAGMENT_END,
    uniforms: {
      fogColor: { value: new Color() },
      fogNear: { value: 0 },
      fogFar: { value: 0 },
      albedoTexture: { value: null },
      albedoColor: { value: new Vector4() },
      ...shaderUniforms(uniforms),
    },
    fog: true,
    toneMapped: false,
  });
}
