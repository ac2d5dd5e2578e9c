import { timer } from "../time/timer.ts";
import { Component3D } from "./Component3D.ts";
import type { ParticleSettings } from "./ParticleSettings.ts";

/** Throws particles while its node is on. Only drawing them costs time: without a screen it does nothing. */
export class ParticleEmitter3D extends Component3D {
  settings: ParticleSettings | undefined;
  /** When the present run began, in ms of the game's timer. */
  startedAt = 0;
  /** When it was told to throw no more; those in the air live on. */
  stoppedAt = Infinity;

  /** Begins again with no particle in the air. */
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
