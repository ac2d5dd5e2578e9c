import { reportError } from "../../engine/base/reportError.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { MatchServices } from "../match/MatchServices.ts";
import type { GameEntity } from "./GameEntity.ts";

/** All characters of a match. Gives each its turn in every tick, in the order in which they were made. */
export class EntityMgr {
  static readonly instance = new EntityMgr();
  readonly entities: GameEntity[] = [];
  /** Set by the mode before it makes its characters, who get it as `match`. */
  match!: MatchServices;
  private _eId = 0;
  /** Whose turn it is in this tick. Who is removed meanwhile leaves a gap. */
  private readonly turns: (GameEntity | undefined)[] = [];

  createEntity<T extends GameEntity>(entityClass: new (id: number) => T): T {
    const entity = new entityClass(this.getId());
    this.addEntity(entity);
    return entity;
  }

  /** From 0 in each match. */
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

  /** One character's error doesn't stop the others. */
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
