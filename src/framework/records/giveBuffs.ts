import type { GameEntity } from "../entity/GameEntity.ts";
import type { Buff } from "./Buff.ts";

/** Gives a character copies of buffs. The buffs that it carries may block them. */
export function giveBuffs(templates: readonly Buff[], entity: GameEntity): void {
  for (const template of templates) {
    const buff = template.clone();
    buff.targetEntity = entity;
    entity.attrSystem.addBuff(buff);
  }
}
