import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { BTDatabase } from "../framework/tree/BTDatabase.ts";
import type { BTDataKey } from "../framework/tree/BTDataKey.ts";
import { BTSlot } from "../framework/tree/BTSlot.ts";

/** One side of a character's life, such as its health or what it hears. Made by the character's `sysMgr`. */
export class EntitySystem {
  /** Ticks between two passed checks; 0 lets every one pass. */
  coolFrames = 0;
  /** Holds back `checkCoolTime`, not `_update`. */
  paused = false;
  private lastCheckFrame = -1;

  constructor(readonly entity: GameEntity) {}

  /** Of the character's tree. */
  get database(): BTDatabase {
    return this.entity.mind.database;
  }

  /** Writes a field of the system by its name. */
  setData<T>(name: string, value: T): T {
    (this as Record<string, unknown>)[name] = value;
    return value;
  }

  /** Undefined for a field that was never set. @agreed */
  getData<T = unknown>(name: string): T | undefined {
    return (this as Record<string, unknown>)[name] as T | undefined;
  }

  init(_arg?: unknown): void {}

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  /** Called for every system when a match starts. */
  resetCheckTimer(): void {
    this.lastCheckFrame = matchTimer.frame;
  }

  /** For work that needn't be done in every tick: true once in `coolFrames` ticks. */
  checkCoolTime(): boolean {
    if (this.paused || matchTimer.frame - this.lastCheckFrame < this.coolFrames) return false;
    this.lastCheckFrame = matchTimer.frame;
    return true;
  }

  /** Called in every tick, before the character's tree. */
  _update(): void {}

  /** For a field of the system; it can be read and written once the character has its tree. */
  protected slot<Name extends BTDataKey>(name: Name): BTSlot<Name> {
    return new BTSlot(this, name);
  }
}
