/** For the camera that draws: see `Camera3D.glassFoot` and `Camera3D.glassHead`. */
export const glassFoot = { value: 0 };
export const glassHead = { value: 0 };

/**
 * In the fragment shader of the castle, once it has its colour; what is there in full stays as it is. What thins out keeps some of its foot,
 * so that nobody runs into nothing, but no stump on which somebody behind it would seem to stand. What is overhead, as the arch of a door, stays; it is gone right before the camera, where it would lie over the whole picture.
 */
export const KEEP_ENDS = `
#ifndef OPAQUE
if (opacity < 1.0) {
  // Where the camera is right above, the rest of it is gone already.
  float foot = smoothstep(0.5, 2.0, distance(vDirtPlace.xz, cameraPosition.xz)) * (1.0 - smoothstep(0.0, 0.6, vDirtPlace.y - glassFoot));
  float ends = 0.45 * foot + smoothstep(0.0, 0.4, vDirtPlace.y - glassHead);
  ends = max(ends, smoothstep(0.3, 1.0, vFirm));
  float apart = smoothstep(0.5, 1.7, length(vViewPosition));
  diffuseColor.a = mix(opacity, 1.0, ends) * mix(1.0, apart, min(1.0, 2.5 - 2.5 * opacity));
}
#endif
`;
