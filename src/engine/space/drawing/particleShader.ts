/** Texels of each emitter: one row of a texture, which is faster to upload than uniforms. */
export const EMITTER_TEXELS = 15;

const EMITTER_FIELDS = `
uniform sampler2D emitters;
vec4 numbers[${EMITTER_TEXELS}];
#define run numbers[0] // particles in it, thrown at its start, per second, length in seconds
#define life numbers[1].xy
#define speed numbers[1].zw
#define direction numbers[2] // w: outwards
#define motion numbers[3] // gravity, drag, orbit, spin
#define size numbers[4].xyz // at birth, at death, variation
#define spread numbers[4].w
#define colourFrom numbers[5]
#define colourTo numbers[6]
#define shape numbers[7] // extent; w: 0 point, 1 sphere, 2 ring, 3 box
#define picture numbers[8].xy
#define peak numbers[8].z
#define adds numbers[8].w
#define time numbers[9].x
#define count numbers[9].y
#define places numbers[9].z
#define staysBehind numbers[9].w // 1: particles stay where they were thrown, however their emitter moves
#define stretch numbers[14].x
#define stands mat4(numbers[10], numbers[11], numbers[12], numbers[13])
`;

/**
 * Each particle is computed from its number and the time alone. Slot i shows the newest particle whose number is i
 * modulo the slots.
 */
export const PARTICLE_VERTEX = `
#include <common>
#include <fog_pars_vertex>
${EMITTER_FIELDS}attribute vec2 place; // the row of its emitter, and which of its particles
// Only for emitters in world space.
attribute vec4 birthPlace; // w: scale
attribute vec4 birthTurn;
varying vec4 vColour;
varying vec2 vAt;
varying float vAdds;

uint seed;
float chance() {
  seed = seed * 747796405u + 2891336453u;
  uint word = ((seed >> ((seed >> 28u) + 4u)) ^ seed) * 277803737u;
  return float(((word >> 22u) ^ word) >> 8u) / 16777216.0;
}
vec3 anyDirection() {
  float up = chance() * 2.0 - 1.0;
  float around = chance() * PI2;
  return vec3(sqrt(1.0 - up * up) * vec2(cos(around), sin(around)), up).xzy;
}
vec3 placeInShape() {
  if (shape.w < 0.5) return vec3(0.0);
  if (shape.w < 1.5) return anyDirection() * pow(chance(), 1.0 / 3.0) * 0.5 * shape.xyz;
  if (shape.w < 2.5) { float around = chance() * PI2; return vec3(cos(around), 0.0, sin(around)) * 0.5 * shape.xyz; }
  return (vec3(chance(), chance(), chance()) - 0.5) * shape.xyz;
}
vec3 firstWay(vec3 from) {
  vec3 way = direction.w > 0.5 ? (dot(from, from) > 1e-8 ? normalize(from) : anyDirection()) : direction.xyz;
  vec3 side = normalize(abs(way.y) < 0.9 ? cross(way, vec3(0.0, 1.0, 0.0)) : cross(way, vec3(1.0, 0.0, 0.0)));
  float off = spread * sqrt(chance());
  float around = chance() * PI2;
  return way * cos(off) + (side * cos(around) + cross(way, side) * sin(around)) * sin(off);
}
vec3 turned(vec4 by, vec3 v) { return v + 2.0 * cross(by.xyz, cross(by.xyz, v) + by.w * v); }

void main() {
  for (int i = 0; i < ${EMITTER_TEXELS}; i++) numbers[i] = texelFetch(emitters, ivec2(i, int(place.x)), 0);
  float newest = count - 1.0;
  float number = newest - mod(newest - place.y, places);
  float runs = floor((number + 0.5) / run.x);
  float inRun = number - runs * run.x;
  float born = runs * run.w + max(0.0, inRun - run.y) / max(run.z, 1e-6);
  seed = uint(max(number, 0.0)) * 9781u + 17u;
  chance();
  float lasts = mix(life.x, life.y, chance());
  float age = time - born;
  float t = age / lasts;
  if (number < -0.5 || t < 0.0 || t >= 1.0) { gl_Position = vec4(2.0, 2.0, 2.0, 1.0); return; }

  vec3 from = placeInShape();
  float flown = motion.y > 0.001 ? (pow(1.0 - min(motion.y, 0.99), age) - 1.0) / log(1.0 - min(motion.y, 0.99)) : age;
  vec3 flight = firstWay(from) * mix(speed.x, speed.y, chance());
  vec3 at = from + flight * flown;
  at.y -= 0.5 * motion.x * age * age;
  float orbit = motion.z * age;
  at.xz = mat2(cos(orbit), -sin(orbit), sin(orbit), cos(orbit)) * at.xz;

  bool stays = staysBehind > 0.5;
  float scale = stays ? birthPlace.w : length(stands[1].xyz);
  vec4 mvPosition = viewMatrix * (stays ? vec4(birthPlace.xyz + turned(birthTurn, at * scale), 1.0) : stands * vec4(at, 1.0));
  float tilt = motion.w == 0.0 ? 0.0 : chance() * PI2 + motion.w * age * (chance() < 0.5 ? -1.0 : 1.0);
  vec2 corner = mat2(cos(tilt), sin(tilt), -sin(tilt), cos(tilt)) * position.xy;
  corner *= mix(size.x, size.y, t) * (1.0 - size.z * chance()) * scale;
  if (stretch > 0.0) {
    vec3 now = flight * pow(1.0 - min(motion.y, 0.99), age) - vec3(0.0, motion.x * age, 0.0);
    now = stays ? turned(birthTurn, now * scale) : (stands * vec4(now, 0.0)).xyz;
    vec2 way = (viewMatrix * vec4(now, 0.0)).xy * min(stretch, age);
    float drawn = length(way);
    vec2 along = drawn > 1e-4 ? way / drawn : vec2(0.0, 1.0);
    corner = along * (corner.y + position.y * drawn) + vec2(along.y, -along.x) * corner.x;
  }
  mvPosition.xy += corner;
  gl_Position = projectionMatrix * mvPosition;
  #include <fog_vertex>

  vColour = mix(colourFrom, colourTo, t);
  if (peak >= 0.0) vColour.a = t < 0.5 ? mix(colourFrom.a, peak, t * 2.0) : mix(peak, colourTo.a, t * 2.0 - 1.0);
// Fades near the camera, wide particles earlier: figures in smoke stay visible.
  float veils = (1.0 - adds) * mix(size.x, size.y, t) * scale;
  vColour.a *= smoothstep(0.3, 1.6 + 1.6 * veils, -mvPosition.z);
  vAt = vec2(picture.x + (position.x + 0.5) * picture.y, position.y + 0.5);
  vAdds = adds;
}`;

/** Premultiplied output, so that additive and normal particles share one draw call. */
export const PARTICLE_FRAGMENT = `
#include <fog_pars_fragment>
uniform sampler2D pictures;
varying vec4 vColour;
varying vec2 vAt;
varying float vAdds;
void main() {
  gl_FragColor = vec4(vColour.rgb, vColour.a * texture2D(pictures, vAt).r);
  #ifdef USE_FOG
  float far = smoothstep(fogNear, fogFar, vFogDepth);
  gl_FragColor.rgb = mix(gl_FragColor.rgb, fogColor, far * (1.0 - vAdds));
  gl_FragColor.a *= 1.0 - far * vAdds;
  #endif
  gl_FragColor = vec4(gl_FragColor.rgb, 1.0 - vAdds) * gl_FragColor.a;
}`;
