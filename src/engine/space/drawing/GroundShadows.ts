import { InstancedMesh, Matrix4, PlaneGeometry, ShaderMaterial, Sphere, Vector3 } from "three";
import { RenderQueue } from "../Material3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import { setDrawStates } from "./drawStates.ts";
import type { Sight } from "./Sight.ts";

/** The most figures whose shadows are drawn. */
const MOST = 32;
/** Metres: width of a disc, and its height over the floor, so that the floor doesn't cover it. */
const WIDTH = 1.3;
const LIFT = 0.025;

// The darkness stands where an instance' matrix holds its height, which a flat disc doesn't need.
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

/** Around somebody's hips, and what lies below them. */
const disc = new Sphere(undefined, 2);
const feet = new Vector3();
const matrix = new Matrix4();

/** Soft discs below all figures, drawn in one call. */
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
    this.discs = new InstancedMesh(new PlaneGeometry(), material, MOST);
    this.discs.frustumCulled = false;
    // Before everything else that is see-through.
    this.discs.renderOrder = RenderQueue.cutout;
  }

  /** All that stands in the scene has been placed. */
  update(scene: Scene3D, sight: Sight): void {
    let count = 0;
    for (const renderer of scene.figures) {
      if (!renderer.castShadow || !renderer.hips || count === MOST) continue;
      disc.center.setFromMatrixPosition(renderer.hips.matrixWorld);
      if (!sight.isInView(disc)) continue;
      const { renderMode, albedoColor } = renderer.sharedMaterial;
      const dark = 0.75 * (renderMode === "transparent" ? albedoColor.w : 1);
      const { y } = renderer.node.transform.readPosition(feet);
      matrix.makeScale(WIDTH, 1, dark).setPosition(disc.center.x, y + LIFT, disc.center.z);
      this.discs.setMatrixAt(count++, matrix);
    }
    this.discs.count = count;
    this.discs.instanceMatrix.needsUpdate = true;
  }
}
