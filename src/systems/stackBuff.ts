import type { BuffStackResult } from "../core/config/buffStacking.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/**
 * The name of a buff consists of its kind, its source and its effect. In names of catchers' skills the catcher comes
 * first.
 */
const SOURCE_PATTERN = /^(?:道具-|技能-|boss技能-[^-]+-)?([^-]+)/;
const sourceOf = (buffName: string): string => SOURCE_PATTERN.exec(buffName)?.[1] ?? buffName;

/** What a new buff changes in a character's buffs. The player reads which effects cancel each other. */
export function stackBuff({ roleData, match, attrSystem }: GameEntity, newId: number): BuffStackResult {
  const news = new Set<string>();
  const hear = (winner: string, loser: string) => news.add(`${sourceOf(winner)}抵消了${sourceOf(loser)}`);
  if (roleData.isPlayerRole) GlobalEvents.instance.on(EventName.BuffTips, news, hear);
  const result = ConfigMgr.instance.getBuffStackResult(
    attrSystem.buffs.map(({ cfg }) => cfg.id),
    newId,
  );
  GlobalEvents.instance.off(EventName.BuffTips, news, hear);
  for (const text of news) match.screens.showTips(text);
  return result;
}
