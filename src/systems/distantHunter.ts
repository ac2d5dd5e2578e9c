import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";

/** How many hiders are left then, and metres from which on nobody hears the hunter. */
const FEW = 2;
const UNHEARD = 15;

/** The player's catcher when he hunts the last ones, and none of them is near him: they come nearer then, else he would run after them through empty rooms. */
export function distantHunter({ match: { gameMgr } }: GameEntity): GameEntity | undefined {
  const { hiderEntities, bossMonsterEntities } = gameMgr;
  if (hiderEntities.filter(({ stateSystem }) => !stateSystem.isOut).length > FEW) return undefined;
  const isNear = (catcher: GameEntity) =>
    hiderEntities.some(({ stateSystem, transform }) => stateSystem.isUp && isInReach(catcher.transform.position, transform.position, UNHEARD));
  return bossMonsterEntities.find((catcher) => catcher.isMainRole && !isNear(catcher));
}
