import { reportError } from "../../engine/base/reportError.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GlobalSystem } from "../../systems/GlobalSystem.ts";

/** Updates the systems of the whole match. Start it after `EntityMgr`, so that it runs second. */
export class SystemUpdater {
  static readonly instance = new SystemUpdater();
  private systems: GlobalSystem[] = [];

  addSystem(system: GlobalSystem): void {
    this.systems.push(system);
  }

  clearAllSystem(): void {
    this.systems = [];
  }

  startUpdate(): void {
    matchTimer.frameLoop(1, this, this._update);
  }

  stopUpdate(clear = false): void {
    if (clear) this.clearAllSystem();
    matchTimer.clear(this, this._update);
  }

  /** An error stops only the system that threw it. */
  _update(): void {
    const { systems } = this;
    const count = systems.length;
    for (let i = 0; i < count; i++) {
      try {
        systems[i].update();
      } catch (error) {
        reportError(systems[i], error);
      }
    }
  }
}
