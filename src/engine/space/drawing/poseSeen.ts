import { Frustum, Matrix4, Sphere } from "three";
import type { Animator3D } from "../Animator3D.ts";
import type { Camera3D } from "../Camera3D.ts";

/** Metres from a body's feet within which all of it is, arms and weapons too. */
const REACH = 5;

const sight = new Frustum();
const matrix = new Matrix4();
const around = new Sphere();

/** Bends the bodies that the camera may see; nobody notices how the others stand. */
export function poseSeen(animators: Iterable<Animator3D>, camera: Camera3D): void {
  matrix.copy(camera.transform.worldMatrix).invert().premultiply(camera.object.projectionMatrix);
  sight.setFromProjectionMatrix(matrix);
  for (const animator of animators) {
    around.set(animator.node.transform.position, REACH);
    if (sight.intersectsSphere(around)) animator.show();
  }
}
