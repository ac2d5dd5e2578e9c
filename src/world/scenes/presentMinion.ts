import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Match } from "../Match.ts";

/** Shows which creature the catcher may call, and for how many seconds it stays. */
export function presentMinion({ participants, gameViewMgr }: Match): void {
  const { monsterSummon, monsterSummonSkin } = participants.bossDatas[0].monsterSkin;
  const minion = monsterSummon && ConfigMgr.instance.getMonsterCfgById(monsterSummon);
  if (minion && monsterSummonSkin) gameViewMgr.setAddMonstIcon(monsterSummonSkin, minion.survivalTime);
}
