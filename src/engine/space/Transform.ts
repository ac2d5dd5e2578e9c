import { Matrix4, type Object3D, Quaternion, type QuaternionLike, Vector3, type Vector3Like } from "three";
import { EulerAngles, quaternionFromEuler } from "./EulerAngles.ts";

const turn = new Quaternion();
const matrix = new Matrix4();

function worldRotation(object: Object3D | null, out: Quaternion): Quaternion {
  out.identity();
  for (let at = object; at; at = at.parent) out.premultiply(at.quaternion);
  return out;
}

function toWorld(parent: Object3D | null, point: Vector3): Vector3 {
  for (let at = parent; at; at = at.parent) point.multiply(at.scale).applyQuaternion(at.quaternion).add(at.position);
  return point;
}

function toLocal(parent: Object3D | null, point: Vector3): Vector3 {
  if (!parent) return point;
  toLocal(parent.parent, point).sub(parent.position).applyQuaternion(turn.copy(parent.quaternion).invert());
  const { x, y, z } = parent.scale;
  return point.set(point.x / (x || 1), point.y / (y || 1), point.z / (z || 1));
}

function composeWorldMatrix({ parent, position, quaternion, scale }: Object3D, out: Matrix4): Matrix4 {
  return parent
    ? composeWorldMatrix(parent, out).multiply(matrix.compose(position, quaternion, scale))
    : out.compose(position, quaternion, scale);
}

/** Position, rotation and scale of a node. Getters return copies. Angles are degrees in the order YXZ. */
export class Transform {
  private readonly localAngles = new EulerAngles();
  private readonly worldAngles = new EulerAngles();

  /** `onMove` is called after each change. */
  constructor(
    private readonly object: Object3D,
    private readonly onMove: () => void,
  ) {}

  get localPosition(): Vector3 {
    return this.object.position.clone();
  }

  set localPosition(value: Vector3Like) {
    this.object.position.copy(value);
    this.onMove();
  }

  get position(): Vector3 {
    return this.readPosition(new Vector3());
  }

  set position(value: Vector3Like) {
    toLocal(this.object.parent, this.object.position.copy(value));
    this.onMove();
  }

  /** As `position`, without creating a vector. */
  readPosition(out: Vector3): Vector3 {
    return toWorld(this.object.parent, out.copy(this.object.position));
  }

  get localRotation(): Quaternion {
    return this.object.quaternion.clone();
  }

  set localRotation(value: QuaternionLike) {
    this.object.quaternion.copy(value).normalize();
    this.onMove();
  }

  get rotation(): Quaternion {
    return worldRotation(this.object, new Quaternion());
  }

  set rotation(value: QuaternionLike) {
    worldRotation(this.object.parent, turn).invert();
    this.object.quaternion.copy(value).premultiply(turn).normalize();
    this.onMove();
  }

  /** Reads back as last written, also beyond 180 degrees. */
  get localRotationEuler(): Vector3 {
    return this.localAngles.read(this.object.quaternion);
  }

  set localRotationEuler(value: Vector3Like) {
    this.localRotation = this.localAngles.write(value);
  }

  /** Reads back as last written, also beyond 180 degrees. */
  get rotationEuler(): Vector3 {
    return this.worldAngles.read(worldRotation(this.object, turn));
  }

  set rotationEuler(value: Vector3Like) {
    this.rotation = this.worldAngles.write(value);
  }

  get localScale(): Vector3 {
    return this.object.scale.clone();
  }

  set localScale(value: Vector3Like) {
    this.object.scale.copy(value);
    this.onMove();
  }

  get worldMatrix(): Matrix4 {
    return composeWorldMatrix(this.object, new Matrix4());
  }

  /** The node's -z axis. Models face the other way. */
  get forward(): Vector3 {
    return this.axis(0, 0, -1);
  }

  get right(): Vector3 {
    return this.axis(1, 0, 0);
  }

  get up(): Vector3 {
    return this.axis(0, 1, 0);
  }

  /** Moves along local or world axes. */
  translate(offset: Vector3Like, local = true): void {
    if (local)
      this.localPosition = new Vector3().copy(offset).applyQuaternion(this.object.quaternion).add(this.object.position);
    else this.position = this.position.add(offset);
  }

  /** Rotates about local or world axes. */
  rotate(degrees: Vector3Like, local = true): void {
    const by = quaternionFromEuler(degrees, new Quaternion());
    if (local) this.localRotation = by.premultiply(this.object.quaternion);
    else this.rotation = by.multiply(this.rotation);
  }

  /** Points `forward` at a position in the world. */
  lookAt(target: Vector3Like, up: Vector3Like = { x: 0, y: 1, z: 0 }): void {
    const [from, to] = [this.position, new Vector3().copy(target)];
    if (from.equals(to)) return;
    this.rotation = new Quaternion().setFromRotationMatrix(matrix.lookAt(from, to, new Vector3().copy(up)));
  }

  private axis(x: number, y: number, z: number): Vector3 {
    return new Vector3(x, y, z).applyQuaternion(worldRotation(this.object, turn));
  }
}
