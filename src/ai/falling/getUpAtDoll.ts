import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

/** The effect that heals the doll's owner. */
const HEALING = 3020601;
/** Kinds of buffs that others have put on the owner. */
const HARMFUL = new Set([1, 2]);

/** Who has a doll standing somewhere gets up there instead of lying here. False without one. */
export function getUpAtDoll(entity: GameEntity): boolean {
  const { attrSystem, stateSystem, transform } = entity;
  const buff = attrSystem.buffs.find(({ cfg }) => cfg.id === BuffId.Doll);
  if (!buff || stateSystem.skillFall) return false;
  if (buff.doll) transform.position = buff.doll.transform.position;
  attrSystem.countHp(ConfigMgr.instance.getEffectCfgById(HEALING)!.effectValue1 as number);
  stateSystem.isFall = false;
  const ended = attrSystem.buffs.filter(({ cfg }) => cfg.id === BuffId.Doll || HARMFUL.has(cfg.buffStateType));
  for (const { cfg } of ended) attrSystem.removeBuffById(cfg.id);
  GlobalEvents.instance.event(EventName.UpdateHeadIcon, entity);
  return true;
}
