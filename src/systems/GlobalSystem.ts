/** A system of the whole match. `SystemUpdater` updates it in each tick, after all characters. */
export class GlobalSystem {
  update(): void {}
}
