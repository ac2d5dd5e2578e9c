import { SoundMgr } from "../core/SoundMgr.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { volumeBetween } from "./volumeBetween.ts";

/** Volume at which cries and calls still reach the castle's other end. */
export const ECHO = 0.2;

/** The player hears himself whole, and others the quieter the farther they are from the camera. */
function loudnessOf({ isMainRole, sp, match }: GameEntity): number {
  if (isMainRole || !sp) return 1;
  return volumeBetween(sp.transform.position, match.mapMgr.camera.transform.position);
}

/** Plays what a character is heard by, after `delay` ms; never fainter than `faintest`, 0 to 1. */
export function playFrom(entity: GameEntity, name: string, { delay = 0, faintest = 0 } = {}): void {
  const volume = Math.max(faintest, loudnessOf(entity));
  const place = entity.isMainRole || !entity.sp ? undefined : entity.transform;
  SoundMgr.instance.playAt(place, () => SoundMgr.instance.playSoundByName(name, delay, 1, volume));
}
