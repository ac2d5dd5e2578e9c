import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PropItem } from "../../world/objects/PropItem.ts";

/** Puts a prop into a character's slot, counted from 0. */
export function giveProp(entity: GameEntity, propId: number, slot: number): void {
  const prop = new PropItem(entity.match.mapMgr, ConfigMgr.instance.getPropCfgById(propId)!);
  prop.bindOwener(entity);
  entity.propSystem.addPropEntityByIndex(prop, slot);
}
