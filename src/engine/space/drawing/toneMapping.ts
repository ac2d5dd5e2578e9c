import { CustomToneMapping, ShaderChunk, type WebGLRenderer } from "three";
import { changeShader } from "./changeShader.ts";

/** Keeps colours up to `start`, as in the 2D pictures; brighter ones approach white with little change of hue. */
const CURVE = `vec3 CustomToneMapping(vec3 color) {
  const float start = 0.6;
  float peak = max(color.r, max(color.g, color.b));
  if (peak < start) return color;
  float room = 1.0 - start;
  float top = 1.0 - room * room / (peak + room - start);
  return mix(color * top / peak, vec3(top), 1.0 - 1.0 / (0.2 * (peak - top) + 1.0));
}`;

ShaderChunk.tonemapping_pars_fragment = changeShader(ShaderChunk.tonemapping_pars_fragment, {
  "vec3 CustomToneMapping( vec3 color ) { return color; }": CURVE,
});

export function setToneMapping(renderer: WebGLRenderer): void {
  renderer.toneMapping = CustomToneMapping;
}
