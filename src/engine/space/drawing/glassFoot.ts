/** For the camera that draws: see `Camera3D.glassFoot`. */
export const glassFoot = { value: 0 };

/**
 * In the fragment shader of the castle, once it has its colour; what is there in full stays as it is. Furniture that thins out keeps its foot, so that
 * nobody runs into nothing, and is gone right before the camera, where it would lie over the whole picture.
 */
export const KEEP_FOOT = `
#ifndef OPAQUE
if (opacity < 1.0) {
  float foot = 1.0 - smoothstep(0.9, 1.3, vDirtPlace.y - glassFoot);
  float apart = smoothstep(0.5, 1.7, length(vViewPosition));
  diffuseColor.a = mix(opacity, 1.0, foot) * mix(1.0, apart, min(1.0, 2.5 - 2.5 * opacity));
}
#endif
`;
