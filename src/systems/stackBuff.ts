import type { BuffStackResult } from "../core/config/buffStacking.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** A buff is called after its kind, then what gives it, then what it does; a catcher's skill has her name before its own. */
const GIVER = /^(?:道具-|技能-|boss技能-[^-]+-)?([^-]+)/;
const giverOf = (buffName: string): string => GIVER.exec(buffName)?.[1] ?? buffName;

/** What becomes of a new buff and of those that somebody carries. Players read which effect has undone which. */
export function stackBuff({ roleData, match, attrSystem }: GameEntity, newId: number): BuffStackResult {
  const news = new Set<string>();
  const hear = (winner: string, loser: string) => news.add(`${giverOf(winner)}抵消了${giverOf(loser)}`);
  if (roleData.isPlayerRole) GlobalEvents.instance.on(EventName.BuffTips, news, hear);
  const result = ConfigMgr.instance.getBuffStackResult(
    attrSystem.buffs.map(({ cfg }) => cfg.id),
    newId,
  );
  GlobalEvents.instance.off(EventName.BuffTips, news, hear);
  for (const text of news) match.screens.showTips(text);
  return result;
}
