import type { Vector4 } from "../../engine/space/Vector4.ts";
import { TintedMaterial } from "./TintedMaterial.ts";

/** A material whose edges shine. */
export class RimMaterial extends TintedMaterial {
  get rimColor(): Vector4 {
    return this.tint;
  }

  set rimColor(colour: Vector4) {
    this.tint = colour;
  }

  /** Strength of the shine, 0 to 1. */
  get rimColorA(): number {
    return this.tint.w;
  }

  set rimColorA(strength: number) {
    this.tint.w = strength;
  }
}
