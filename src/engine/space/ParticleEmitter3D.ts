import { timer } from "../time/timer.ts";
import { Component3D } from "./Component3D.ts";
import type { ParticleSettings } from "./ParticleSettings.ts";

/** Emits particles while its node is enabled. They are computed when drawn. */
export class ParticleEmitter3D extends Component3D {
  settings: ParticleSettings | undefined;
  /** Start of the current run, in ms of the game's timer. */
  startedAt = 0;
  /** End of the emission, in ms of the game's timer. Existing particles live on. */
  stoppedAt = Infinity;

  /** Restarts without particles. */
  play(): void {
    this.startedAt = timer.now;
    this.stoppedAt = Infinity;
  }

  stop(): void {
    this.stoppedAt = timer.now;
  }

  override onEnable(): void {
    this.play();
    this.node.scene?.emitters.add(this);
  }

  override onDisable(): void {
    this.node.scene?.emitters.delete(this);
  }
}
