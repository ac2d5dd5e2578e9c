import {
  type BufferGeometry,
  type Camera,
  DoubleSide,
  Frustum,
  type InstancedBufferGeometry,
  type InstancedMesh,
  type Material,
  Matrix4,
  type Mesh,
  type Object3D,
  type WebGLRenderer,
} from "three";
import { SceneRenderer } from "../src/engine/space/drawing/SceneRenderer.ts";

const frustum = new Frustum();
const viewProjection = new Matrix4();

/** Number of triangles in one copy of a geometry; 0 while it is still empty. */
function trianglesOf({ index, attributes, drawRange, ...others }: BufferGeometry): number {
  const corners = Math.min((index ?? attributes.position)?.count ?? 0, drawRange.count);
  const { instanceCount = 1 } = others as Partial<InstancedBufferGeometry>;
  return (corners / 3) * instanceCount;
}

/** A renderer that draws nothing and counts draw calls and triangles. For Node, where there is no graphics card. */
export class CountingRenderer {
  calls = 0;
  triangles = 0;

  /** Creates a scene renderer that draws through a new counter. */
  static open(): { renderer: SceneRenderer; counted: CountingRenderer } {
    const counted = new CountingRenderer();
    const renderer = new SceneRenderer();
    const gl = { getParameter: () => null, drawingBufferHeight: 750 } as unknown as WebGL2RenderingContext;
    renderer.attach(gl, {} as HTMLCanvasElement, counted as unknown as WebGLRenderer);
    return { renderer, counted };
  }

  resetState(): void {}
  setRenderTargetFramebuffer(): void {}
  setRenderTarget(): void {}
  setClearColor(): void {}
  clear(): void {}

  render(scene: Object3D, camera: Camera): void {
    scene.updateMatrixWorld();
    if (!camera.parent) camera.updateMatrixWorld();
    frustum.setFromProjectionMatrix(
      viewProjection.multiplyMatrices(camera.projectionMatrix, camera.matrixWorldInverse),
    );
    this.visit(scene, camera);
  }

  private visit(object: Object3D, camera: Camera): void {
    if (!object.visible) return;
    if ("isMesh" in object && object.layers.test(camera.layers)) this.count(object as Mesh);
    for (const child of object.children) this.visit(child, camera);
  }

  private count(mesh: Mesh): void {
    const material = mesh.material as Material;
    const triangles = trianglesOf(mesh.geometry);
    if (!triangles || !material.visible || (mesh.frustumCulled && !frustum.intersectsObject(mesh))) return;
    const copies = (mesh as Partial<InstancedMesh>).count ?? 1;
    const passes = material.transparent && material.side === DoubleSide && !material.forceSinglePass ? 2 : 1;
    this.calls += passes;
    this.triangles += triangles * copies * passes;
  }
}
