import type { Node3D } from "../engine/space/Node3D.ts";
import { EntitySystem } from "./EntitySystem.ts";

/** Sounds that a character repeats, the quieter the farther away it is. */
export class SoundSystem extends EntitySystem {
  /** Where they are heard from. */
  setTargets(_listener: Node3D): void {}
  /** Times in ms. */
  addSound(_name: string, _soundNames: readonly string[], _replayInterval = 4000, _onChannel = false, _delay = 1000): void {}
  clearByName(_name: string): void {}
  stopAll(): void {}
}
