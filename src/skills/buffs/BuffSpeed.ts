import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";

/** Wades through blood that rains on it. */
export class BuffSpeed extends BuffSelfSpeed {
  override enter(): void {
    super.enter();
    this.showSpecialEffect(0.7);
  }
}
