import { Vector2 } from "three";

/** For the camera that draws: see `Camera3D.gap`. */
export const glassGap = { value: new Vector2() };

/**
 * In the fragment shader of the castle, once it has its colour; what is there in full stays as it is. Furniture that thins out keeps foot and top, so that
 * nobody runs into nothing, and is gone right before the camera, where it would lie over the whole picture.
 */
export const KEEP_ENDS = `
#ifndef OPAQUE
if (opacity < 1.0) {
  vec3 ahead = vDirtPlace - cameraPosition;
  float steep = ahead.y / max(0.1, length(ahead.xz));
  float ends = max(1.0 - smoothstep(0.6, 1.2, vDirtPlace.y - glassGap.x), smoothstep(0.0, 0.06, steep - glassGap.y));
  float apart = smoothstep(0.5, 1.7, length(vViewPosition));
  diffuseColor.a = mix(opacity, 1.0, ends) * mix(1.0, apart, min(1.0, 2.5 - 2.5 * opacity));
}
#endif
`;
