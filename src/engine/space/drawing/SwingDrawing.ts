import {
  DynamicDrawUsage,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBufferAttribute,
  Mesh,
  PlaneGeometry,
  ShaderMaterial,
} from "three";
import { RenderQueue } from "../Material3D.ts";
import type { Swing3D } from "../Swing3D.ts";
import { setDrawStates } from "./drawStates.ts";
import { shaderUniforms } from "./shaderUniforms.ts";
import { BLADE_SIZE, SwingNumbers } from "./SwingNumbers.ts";

const MAX_BLADES = 24;
const ARC_SEGMENTS = 36;
const ATTRIBUTES = ["place0", "place1", "place2", "place3", "edge", "trail", "arc", "clock"];

const VERTEX = `
attribute vec4 place0; attribute vec4 place1; attribute vec4 place2; attribute vec4 place3;
attribute vec4 edge; attribute vec4 trail; // edge.w: 1 when it is widest at its head
attribute vec4 arc; // from, to, radius, width
attribute vec4 clock; // how far the blade is, how far the trail has faded, which blade, height
varying vec2 vAt;
varying vec3 vEdge; varying vec3 vTrail; varying vec3 vClock;
varying float vFar;
void main() {
  vAt = uv;
// Widest a little behind the middle, with pointed ends.
  float bow = mix(pow(sin(3.14159 * pow(uv.x, 0.8)), 0.75), pow(uv.x, 1.5), edge.w);
  float angle = mix(arc.x, arc.y, uv.x);
  float radius = arc.z - arc.w * bow * (1.0 - uv.y);
  vec4 at = vec4(sin(angle) * radius, clock.w, cos(angle) * radius, 1.0);
  vec4 mvPosition = viewMatrix * mat4(place0, place1, place2, place3) * at;
  gl_Position = projectionMatrix * mvPosition;
  vFar = length(mvPosition.xyz);
  vEdge = edge.rgb; vTrail = trail.rgb; vClock = clock.xyz;
}`;

/** A bright edge, followed by brush strokes that break up as they fade. */
const FRAGMENT = `
varying vec2 vAt;
varying vec3 vEdge; varying vec3 vTrail; varying vec3 vClock;
varying float vFar;
float dice(float n) { return fract(sin(n * 91.17 + vClock.z * 7.3) * 43758.5453); }
float noise(float n) { float i = floor(n); float f = n - i; return mix(dice(i), dice(i + 1.0), f * f * (3.0 - 2.0 * f)); }
void main() {
  float behind = vClock.x - vAt.x;
  if (behind < 0.0) discard;
  float inwards = 1.0 - vAt.y;
// Strokes along the arc, which last for different times.
  float hairs = 0.55 * noise(inwards * 15.0 + vAt.x * 1.3) + 0.45 * noise(inwards * 41.0 - vAt.x * 2.1);
  float age = behind * 0.75 + vClock.y * 1.5 + inwards * 0.45;
  float body = smoothstep(age - 0.22, age + 0.12, hairs + 0.2) * pow(1.0 - inwards, 1.4) * (0.45 + 0.9 * hairs);
  float rim = exp(-inwards * 11.0) * (1.0 - smoothstep(0.35, 1.0, behind * 0.6 + vClock.y));
  float head = exp(-behind * 16.0) * (1.0 - vClock.y) * (1.0 - inwards);
  float ends = smoothstep(0.0, 0.05, vAt.x) * smoothstep(1.0, 0.88, vAt.x);
  vec3 colour = vTrail * body * 0.9 + vEdge * (rim * 1.25 + head * 0.8);
// Fades near the camera, where it would hide the attacker.
  float near = smoothstep(0.8, 3.0, vFar);
  gl_FragColor = vec4(colour * ends * near * (1.0 - smoothstep(0.7, 1.0, vClock.y)), 0.0);
}`;

/** Draws the trails of all blows in one call. */
export class SwingDrawing {
  visible: readonly Mesh[] = [];
  private readonly numbers = new InstancedInterleavedBuffer(
    new Float32Array(MAX_BLADES * BLADE_SIZE),
    BLADE_SIZE,
  ).setUsage(DynamicDrawUsage);
  private readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;

  constructor() {
    const strip = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry(1, 1, ARC_SEGMENTS, 2);
    strip.setIndex(index).setAttribute("position", attributes.position).setAttribute("uv", attributes.uv);
    ATTRIBUTES.forEach((name, i) => strip.setAttribute(name, new InterleavedBufferAttribute(this.numbers, 4, i * 4)));
    const material = new ShaderMaterial({
      vertexShader: VERTEX,
      fragmentShader: FRAGMENT,
      uniforms: shaderUniforms({}),
      toneMapped: false,
      transparent: true,
    });
    setDrawStates(material, {
      blend: true,
      blendSource: "one",
      blendDestination: "one",
      depthWrite: false,
      cull: "none",
    });
    this.mesh = new Mesh(strip, material);
    this.mesh.frustumCulled = false;
    this.mesh.renderOrder = RenderQueue.transparent + 1;
  }

  update(swings: Iterable<Swing3D>): void {
    let count = 0;
    for (const swing of swings)
      for (const blade of SwingNumbers.of(swing)?.blades ?? [])
        if (count < MAX_BLADES) this.numbers.array.set(blade, count++ * BLADE_SIZE);
    this.visible = count ? [this.mesh] : [];
    this.mesh.geometry.instanceCount = count;
    this.numbers.needsUpdate = true;
  }
}
