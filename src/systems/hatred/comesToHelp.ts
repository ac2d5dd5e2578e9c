import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { helperOf } from "../memory/helperOf.ts";

/** Metres from a catcher within which it guards who lies there, and from that one within which a friend has nearly come. */
const GUARDS = 12;
const COMES = 10;

/** Whether somebody is about to help up whom this catcher has felled. */
export function comesToHelp(catcher: GameEntity, friend: GameEntity): boolean {
  const isGuarded = ({ stateSystem, transform }: GameEntity) => stateSystem.isDown && isInReach(transform.position, catcher.transform.position, GUARDS);
  return catcher.match.gameMgr.hiderEntities.some((hider) => isGuarded(hider) && helperOf(hider, COMES) === friend);
}
