import { BufferAttribute, type BufferGeometry, Color, LineBasicMaterial, LineSegments, type Vector3Like } from "three";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";

const colours = new Map<string, Color>();

function colourOf(value: string): Color {
  const known = colours.get(value) ?? new Color(value);
  colours.set(value, known);
  return known;
}

/** Draws coloured lines, for debugging. */
export class LineSprite3D extends Node3D {
  declare readonly object: LineSegments<BufferGeometry, LineBasicMaterial>;
  private count = 0;

  /** `capacity`: initial number of lines; it grows as needed. */
  constructor(name = "", capacity = 1000) {
    super(name, new LineSegments(undefined, new LineBasicMaterial({ vertexColors: true, toneMapped: false })));
    this.object.frustumCulled = false;
    this.reserve(capacity);
    this.clear();
  }

  get lineCount(): number {
    return this.count;
  }

  /** Adds a line in local space. Colours are "#rrggbb". */
  addLine(from: Vector3Like, to: Vector3Like, colourFrom: string, colourTo = colourFrom): void {
    if (this.count * 2 >= this.attribute("position").count) this.reserve(this.count * 2);
    this.setEnd(this.count * 2, from, colourFrom);
    this.setEnd(this.count * 2 + 1, to, colourTo);
    this.count += 1;
    this.object.geometry.setDrawRange(0, this.count * 2);
  }

  clear(): void {
    this.count = 0;
    this.object.geometry.setDrawRange(0, 0);
  }

  override destroy(): void {
    this.object.geometry.dispose();
    this.object.material.dispose();
    super.destroy();
  }

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.lines.delete(this);
    this.scene?.lines.add(this);
  }

  private attribute(name: "position" | "color"): BufferAttribute {
    return this.object.geometry.getAttribute(name) as BufferAttribute;
  }

  private setEnd(index: number, point: Vector3Like, value: string): void {
    const { r, g, b } = colourOf(value);
    this.attribute("position").setXYZ(index, point.x, point.y, point.z).needsUpdate = true;
    this.attribute("color").setXYZ(index, r, g, b).needsUpdate = true;
  }

  private reserve(lines: number): void {
    const { geometry } = this.object;
    for (const name of ["position", "color"] as const) {
      const values = new Float32Array(Math.max(lines, 1) * 6);
      const old = geometry.getAttribute(name);
      if (old) values.set(old.array);
      geometry.setAttribute(name, new BufferAttribute(values, 3));
    }
  }
}
