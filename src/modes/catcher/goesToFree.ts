import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Whether a hider is on the way to somebody in the circle. */
export function goesToFree({ stateSystem, mind }: GameEntity): boolean {
  return stateSystem.isUp && (mind.database.getDataByName("TreatTarget")?.stateSystem.isAbsorb ?? false);
}
