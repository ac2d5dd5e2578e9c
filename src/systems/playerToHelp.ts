import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** The player who lies on the floor, if this friend is on the way there, or helps already. */
export function playerToHelp({ bttree }: GameEntity): GameEntity | undefined {
  const patient = bttree?.database.getDataByName("TreatTarget");
  return patient?.isMainRole ? patient : undefined;
}
