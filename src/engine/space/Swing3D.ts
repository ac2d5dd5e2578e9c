import { timer } from "../time/timer.ts";
import { Component3D } from "./Component3D.ts";
import type { SwingSettings } from "./SwingSettings.ts";

/** The trail of a blow, shown once whenever its node is enabled. */
export class Swing3D extends Component3D {
  settings: SwingSettings | undefined;
  /** Start in ms of the game's timer. */
  startedAt = 0;

  override onEnable(): void {
    this.startedAt = timer.now;
    this.node.scene?.swings.add(this);
  }

  override onDisable(): void {
    this.node.scene?.swings.delete(this);
  }
}
