import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Restores a rescued hider's health: the value before a fall by a skill, or else a share of its maximum. */
export function giveBackHealth({ attrSystem, stateSystem }: GameEntity, share: number): void {
  if (stateSystem.rescueHp === -1) attrSystem.setHpByRatio(share);
  else attrSystem.addHp(stateSystem.rescueHp);
  stateSystem.rescueHp = -1;
  stateSystem.skillFall = false;
}
