import { InstancedMesh, Matrix4, PlaneGeometry, ShaderMaterial, Sphere, Vector3 } from "three";
import { RenderQueue } from "../Material3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import { setDrawStates } from "./drawStates.ts";
import type { Sight } from "./Sight.ts";

const MAX_SHADOWS = 32;
const DISC_WIDTH = 1.3; // m
const FLOOR_OFFSET = 0.025; // m

// The z scale of the instance matrix holds the darkness: a flat disc doesn't need it.
const VERTEX = `
varying vec2 vAt;
varying float vDark;
void main() {
  vAt = position.xy * 2.0;
  vDark = instanceMatrix[2][2];
  vec3 place = instanceMatrix[3].xyz + vec3(position.x, 0.0, -position.y) * instanceMatrix[0][0];
  gl_Position = projectionMatrix * viewMatrix * vec4(place, 1.0);
}`;

const FRAGMENT = `
varying vec2 vAt;
varying float vDark;
void main() {
  float inside = max(0.0, 1.0 - dot(vAt, vAt));
  gl_FragColor = vec4(0.0, 0.0, 0.0, vDark * inside * inside);
}`;

/** Bounds of the disc, around the hips. */
const bounds = new Sphere(undefined, 2);
const feet = new Vector3();
const matrix = new Matrix4();

/** Soft shadows below all figures, drawn in one call. */
export class GroundShadows {
  readonly discs: InstancedMesh;

  constructor() {
    const material = new ShaderMaterial({
      vertexShader: VERTEX,
      fragmentShader: FRAGMENT,
      transparent: true,
      toneMapped: false,
    });
    setDrawStates(material, { blend: true, depthWrite: false });
    this.discs = new InstancedMesh(new PlaneGeometry(), material, MAX_SHADOWS);
    this.discs.frustumCulled = false;
    // Drawn before other transparent objects.
    this.discs.renderOrder = RenderQueue.cutout;
  }

  /** Called after all nodes have their world matrices. */
  update(scene: Scene3D, sight: Sight): void {
    let count = 0;
    for (const renderer of scene.figures) {
      if (!renderer.castShadow || !renderer.hips || count === MAX_SHADOWS) continue;
      bounds.center.setFromMatrixPosition(renderer.hips.matrixWorld);
      if (!sight.isInView(bounds)) continue;
      const { renderMode, albedoColor } = renderer.sharedMaterial;
      const dark = 0.75 * (renderMode === "transparent" ? albedoColor.w : 1);
      const { y } = renderer.node.transform.readPosition(feet);
      matrix.makeScale(DISC_WIDTH, 1, dark).setPosition(bounds.center.x, y + FLOOR_OFFSET, bounds.center.z);
      this.discs.setMatrixAt(count++, matrix);
    }
    this.discs.count = count;
    this.discs.instanceMatrix.needsUpdate = true;
  }
}
