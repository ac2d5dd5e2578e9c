/**
 * Shaders for figures behind something, which differ at a glance, and for afterimages. `tint` is a colour with its
 * strength.
 */
const shade = (body: string): string => `
vec4 shade(Surface surface) {
  float edge = 1.0 - abs(dot(surface.normal, surface.toEye));
  ${body}
}`;

export const shades = {
  haze: shade("return vec4(0.42, 0.5, 0.66, 0.06 + 0.2 * edge * edge);"),
  solid: shade(
    "return vec4(tint.rgb * (0.5 + 0.2 * surface.normal.y + 0.7 * edge), tint.a * (0.25 + 0.7 * edge * edge));",
  ),
  /**
   * An afterimage, denser at its edges, in the tint's opposite colour. Near the camera it vanishes, since it would
   * cover the view.
   */
  ghost: shade(
    "return vec4(tint.bgr * (0.5 + 0.5 * edge), tint.a * (0.25 + 1.1 * edge) * smoothstep(2.0, 3.5, length(surface.position)));",
  ),
  outline: shade(`
  float stripe = step(0.5, fract(gl_FragCoord.y / 6.0));
  return vec4(tint.rgb, tint.a * max(stripe * 0.3, smoothstep(0.6, 0.95, edge)));`),
};
