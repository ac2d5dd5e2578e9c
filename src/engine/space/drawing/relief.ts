/** Off on weak devices. */
export const showsRelief = { value: true };

export const RELIEF_UNIFORMS = "uniform sampler2D relief;\nuniform bool showsRelief;\n";

/**
 * For vertex shaders: direction of most baked light at a vertex, in view space. The length is its share of the light.
 */
export const READ_LIGHT_WAY =
  "vLightWay = (viewMatrix * vec4(mat3(modelMatrix) * _light_way.xyz, 0.0)).xyz;\nvLightWay *= length(_light_way.xyz) / max(length(vLightWay), 0.001);\n";

/**
 * Before the lights: applies the relief to `normal`, and computes `reliefShare`, the change of the baked light, and
 * `mirrored`, its reflection.
 */
export const BEND_TO_RELIEF = `
float reliefShare = 1.0;
float mirrored = 0.0;
#ifdef USE_MAP
if (showsRelief) {
  vec4 felt = texture2D(relief, vMapUv);
  vec2 texel = 1.0 / vec2(textureSize(relief, 0));
  vec2 slope = vec2(texture2D(relief, vMapUv + vec2(texel.x, 0.0)).g, texture2D(relief, vMapUv + vec2(0.0, texel.y)).g) - felt.g;
  vec3 flatNormal = normal;
  vec3 across = cross(-dFdy(vViewPosition), normal);
  vec3 along = cross(normal, -dFdx(vViewPosition));
  vec3 right = across * dFdx(vMapUv.x) + along * dFdy(vMapUv.x);
  vec3 down = across * dFdx(vMapUv.y) + along * dFdy(vMapUv.y);
  float size = inversesqrt(max(max(dot(right, right), dot(down, down)), 1e-20));
  normal = normalize(normal - (right * slope.x + down * slope.y) * size * 2.4);
  float lead = min(length(vLightWay), 1.0);
  vec3 way = vLightWay / max(lead, 0.001);
// The baked light wraps around bodies by the same amount.
  float bare = max(dot(flatNormal, way), 0.0) + 0.25;
  reliefShare = mix(1.0, clamp((dot(normal, way) + 0.25) / bare, 0.0, 2.2), lead);
  vec3 toEye = normalize(vViewPosition);
  float grazing = 1.0 - max(dot(flatNormal, toEye), 0.0);
  mirrored = felt.b * lead * pow(max(dot(normal, normalize(way + toEye)), 0.0), 8.0 + 32.0 * felt.b) * (0.5 + 2.5 * grazing * grazing);
}
#endif
`;
