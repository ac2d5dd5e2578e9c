/**
 * How figures are seen that stand behind something. `tint` is a colour with its strength. The three differ at a glance:
 * a hazy shape, one with bright edges, fainter than anybody in plain sight, and an outline filled with stripes.
 */
const shade = (body: string): string => `
vec4 shade(Surface surface) {
  float edge = 1.0 - abs(dot(surface.normal, surface.toEye));
  ${body}
}`;

export const shades = {
  haze: shade("return vec4(0.42, 0.5, 0.66, 0.06 + 0.2 * edge * edge);"),
  solid: shade("return vec4(tint.rgb * (0.5 + 0.2 * surface.normal.y + 0.7 * edge), tint.a * (0.25 + 0.7 * edge * edge));"),
  /** Not for behind things: an afterimage, denser at its edges, and as cold as its tint is warm: gold shows who is behind a wall. Within two metres of the camera nothing of it covers the view, say out of a wardrobe. */
  ghost: shade("return vec4(tint.bgr * (0.5 + 0.5 * edge), tint.a * (0.25 + 1.1 * edge) * smoothstep(2.0, 3.5, length(surface.position)));"),
  outline: shade(`
  float stripe = step(0.5, fract(gl_FragCoord.y / 6.0));
  return vec4(tint.rgb, tint.a * max(stripe * 0.3, smoothstep(0.6, 0.95, edge)));`),
};
