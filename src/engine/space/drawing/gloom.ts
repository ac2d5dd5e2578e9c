import { Vector4 } from "three";

/** For the scene that is drawn: see `Scene3D.gloom`. */
export const gloom = { value: new Vector4() };

/** In a vertex shader. How much of the light is left at a place of the world; ceilings keep floors apart. */
export const LEFT_OF_LIGHT = `
uniform vec4 gloom;
float leftOfLight(vec3 place) {
  float metres = length((place - gloom.xyz - vec3(0.0, 1.0, 0.0)) * vec3(1.0, 1.6, 1.0));
  return 1.0 - gloom.w * (1.0 - smoothstep(2.0, 12.0, metres));
}
`;
