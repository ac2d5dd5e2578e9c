import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Ticks between two looks. */
const LOOK = 15;

/** Goes faster or slower for as long as there is a reason. */
export abstract class Pace {
  private ticks = 0;
  private share = 0;

  constructor(protected readonly entity: GameEntity) {}

  /** By what share it goes faster at present. */
  protected abstract readonly change: number;

  /** Called in each tick. */
  update(): void {
    if (this.ticks++ % LOOK) return;
    const { change } = this;
    this.entity.attrSystem.speedPer += change - this.share;
    this.share = change;
  }
}
