/** Serves the whole match. `SystemUpdater` calls it once a tick, after all characters. */
export class GlobalSystem {
  update(): void {}
}
