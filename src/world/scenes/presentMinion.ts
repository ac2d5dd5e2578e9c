import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Match } from "../Match.ts";

/** Shows the creature that the catcher can call, and its time in seconds. */
export function presentMinion({ participants, gameViewMgr }: Match): void {
  const { monsterSummon, monsterSummonSkin } = participants.bossDatas[0].monsterSkin;
  const minion = monsterSummon && ConfigMgr.instance.getMonsterCfgById(monsterSummon);
  if (minion && monsterSummonSkin) gameViewMgr.setAddMonstIcon(monsterSummonSkin, minion.survivalTime);
}
