import type { GameEntity } from "../entity/GameEntity.ts";
import type { Buff } from "./Buff.ts";

/** Each character gets copies of its own; whether they stay is up to those that it carries. */
export function giveBuffs(templates: readonly Buff[], entity: GameEntity): void {
  for (const template of templates) {
    const buff = template.clone();
    buff.targetEntity = entity;
    entity.attrSystem.addBuff(buff);
  }
}
