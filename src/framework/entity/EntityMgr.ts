import { reportError } from "../../engine/base/reportError.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { MatchServices } from "../match/MatchServices.ts";
import type { GameEntity } from "./GameEntity.ts";

/** All characters of a match. Updates them in each tick, in the order of their creation. */
export class EntityMgr {
  static readonly instance = new EntityMgr();
  readonly entities: GameEntity[] = [];
  /** The match of new characters. Set by the mode. */
  match!: MatchServices;
  private _eId = 0;
  /** Characters to update in this tick. Undefined in place of removed ones. */
  private readonly turns: (GameEntity | undefined)[] = [];

  createEntity<T extends GameEntity>(entityClass: new (id: number) => T): T {
    const entity = new entityClass(this.getId());
    this.addEntity(entity);
    return entity;
  }

  /** Counts from 0 in each match. */
  getId(): number {
    return this._eId++;
  }

  addEntity(entity: GameEntity): void {
    entity.match = this.match;
    this.entities.push(entity);
  }

  removeAt(index: number): GameEntity | undefined {
    const [entity] = this.entities.splice(index, 1);
    const turn = this.turns.indexOf(entity);
    if (turn >= 0) this.turns[turn] = undefined;
    return entity;
  }

  clearEntities(): void {
    while (this.entities.length) this.removeAt(0);
    this._eId = 0;
  }

  startUpdate(): void {
    for (const entity of this.entities) entity.sysMgr.updateSysCoolTimer();
    this.resume();
  }

  resume(): void {
    matchTimer.frameLoop(1, this, this._update);
  }

  stopUpdate(): void {
    matchTimer.clear(this, this._update);
  }

  /** An error stops only the character that threw it. */
  _update(): void {
    const { turns } = this;
    turns.length = 0;
    for (const entity of this.entities) turns.push(entity);
    for (const entity of turns) {
      try {
        entity?.update();
      } catch (error) {
        reportError(entity, error);
      }
    }
    turns.length = 0;
  }
}
