import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { BTDatabase } from "../framework/tree/BTDatabase.ts";
import type { BTDataKey } from "../framework/tree/BTDataKey.ts";
import { BTSlot } from "../framework/tree/BTSlot.ts";

/** Base class of a character's systems, such as its health or its hearing. Created by the character's `sysMgr`. */
export class EntitySystem {
  /** Ticks between two successful calls of `checkCoolTime`. */
  coolFrames = 0;
  /** Stops `checkCoolTime`, not `_update`. */
  paused = false;
  private lastCheckFrame = -1;

  constructor(readonly entity: GameEntity) {}

  /** Database of the character's tree. */
  get database(): BTDatabase {
    return this.entity.mind.database;
  }

  /** Writes a field by its name. */
  setData<T>(name: string, value: T): T {
    (this as Record<string, unknown>)[name] = value;
    return value;
  }

  /** Reads a field by its name. @agreed */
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

  /** Called for all systems when a match starts. */
  resetCheckTimer(): void {
    this.lastCheckFrame = matchTimer.frame;
  }

  /** Returns true once in `coolFrames` ticks. For work that isn't needed in every tick. */
  checkCoolTime(): boolean {
    if (this.paused || matchTimer.frame - this.lastCheckFrame < this.coolFrames) return false;
    this.lastCheckFrame = matchTimer.frame;
    return true;
  }

  /** Called in each tick, before the character's tree. */
  _update(): void {}

  /** A field of the system that is also in the tree's database. Usable when the character has its tree. */
  protected slot<Name extends BTDataKey>(name: Name): BTSlot<Name> {
    return new BTSlot(this, name);
  }
}
