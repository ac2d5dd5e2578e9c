import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Who gets up has as much health as before a skill knocked it down, or, after a blow, this share of all it can have. */
export function giveBackHealth({ attrSystem, stateSystem }: GameEntity, share: number): void {
  if (stateSystem.rescueHp === -1) attrSystem.setHpByRatio(share);
  else attrSystem.addHp(stateSystem.rescueHp);
  stateSystem.rescueHp = -1;
  stateSystem.skillFall = false;
}
