/** Metres, for the camera that draws: see `Camera3D.veil`. */
export const veil = { value: 0 };

export const VEIL_VARYING = "varying vec2 vStands;\n";

/** In the vertex shader, once the corner has its place. The first bone is drawn beside the figure's node near walls: metres from the camera to the middle of the figure, and from its feet up to here. */
export const READ_STANDS = `
vec3 feetFromCamera = (modelMatrix * bindMatrixInverse * getBoneMatrix(0.0) * bindMatrix * vec4(0.0, 0.0, 0.0, 1.0)).xyz - cameraPosition;
vStands = vec2(length(feetFromCamera.xz), dot(viewMatrix[1].xyz, mvPosition.xyz) - feetFromCamera.y);
`;

/**
 * First in the fragment shader. On the way to nothing every second dot is left out, which eyes take for glass. What lies on the floor stays: a
 * camera above it sees over it.
 */
export const LIFT_VEIL = `
if (veil > 0.0) {
  float whole = smoothstep(0.45, 1.0, vStands.x / veil);
  float near = smoothstep(0.4, 0.7, length(vViewPosition) / veil);
  bool isSecond = mod(floor(gl_FragCoord.x) + floor(gl_FragCoord.y), 2.0) > 0.5;
  if (min(near, mix(1.0, whole, smoothstep(0.4, 0.9, vStands.y))) < (isSecond ? 0.85 : 0.35)) discard;
}
`;
