/** For fragment shaders. All places are as the camera has them before itself. */
export const BESIDE_FIGURE = `
/** How a point before the camera stands to somebody, in metres: how far beside that one it is seen, from feet to head, and how far before. */
vec2 besideFigure(vec3 at, vec3 feet, vec3 head) {
  vec3 body = head - feet;
  float far = feet.z + 0.5 * body.z;
  vec2 way = at.xy * (far / at.z) - feet.xy;
  float along = clamp(dot(way, body.xy) / max(0.01, dot(body.xy, body.xy)), 0.0, 1.0);
  return vec2(length(way - body.xy * along), at.z - far);
}
`;
