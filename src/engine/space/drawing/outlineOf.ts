import { Float32BufferAttribute, InstancedBufferAttribute, InstancedBufferGeometry, Mesh, ShaderMaterial } from "three";
import type { BodyPiece } from "../BodyPiece.ts";
import { RenderQueue } from "../Material3D.ts";
import { setDrawStates } from "./drawStates.ts";
import { sharpEdges } from "./sharpEdges.ts";

/** After the see-through piece itself, which hides its farther edges. */
const QUEUE = RenderQueue.transparent + 600;
/** As wide wherever it is, and gone right before the camera. */
const VERTEX = `
attribute vec3 from;
attribute vec3 to;
varying vec2 vAt;
void main() {
  vec3 a = (viewMatrix * vec4(from, 1.0)).xyz;
  vec3 b = (viewMatrix * vec4(to, 1.0)).xyz;
  vec3 at = mix(a, b, position.x);
  float far = length(at);
  vAt = vec2(position.y, far);
  at += normalize(cross(b - a, at)) * position.y * far * 0.0026;
  gl_Position = projectionMatrix * vec4(at * 0.99, 1.0);
}`;

const FRAGMENT = `
uniform float strength;
varying vec2 vAt;
void main() {
  gl_FragColor = vec4(vec3(0.36, 0.27, 0.2) * strength * smoothstep(1.0, 2.6, vAt.y) * (1.0 - vAt.x * vAt.x), 0.0);
}`;

const outlines = new WeakMap<BodyPiece, Mesh<InstancedBufferGeometry, ShaderMaterial>>();

function draw(edges: number[]): Mesh<InstancedBufferGeometry, ShaderMaterial> {
  const strips = new InstancedBufferGeometry();
  strips.setIndex([0, 1, 2, 2, 1, 3]).setAttribute("position", new Float32BufferAttribute([0, -1, 0, 1, -1, 0, 0, 1, 0, 1, 1, 0], 3));
  const ends = [0, 3].map((end) => edges.filter((_, i) => Math.floor((i % 6) / 3) * 3 === end));
  strips.setAttribute("from", new InstancedBufferAttribute(new Float32Array(ends[0]), 3)).setAttribute("to", new InstancedBufferAttribute(new Float32Array(ends[1]), 3));
  strips.instanceCount = edges.length / 6;
  const material = new ShaderMaterial({ vertexShader: VERTEX, fragmentShader: FRAGMENT, uniforms: { strength: { value: 0 } }, toneMapped: false, transparent: true });
  setDrawStates(material, { blend: true, blendSource: "one", blendDestination: "one", depthWrite: false, cull: "none" });
  const mesh = new Mesh(strips, material);
  mesh.frustumCulled = false;
  mesh.renderOrder = QUEUE;
  return mesh;
}

/** The edges of a see-through piece of furniture, as strong as it is thin: one sees what stands there. `part`: the body that it belongs to. */
export function outlineOf(piece: BodyPiece, part: Mesh): Mesh {
  let outline = outlines.get(piece);
  if (!outline) outlines.set(piece, (outline = draw(sharpEdges(piece, part.geometry, part.matrixWorld))));
  outline.material.uniforms.strength.value = (1 - piece.opacity) * piece.outline;
  return outline;
}
