import { SoundMgr } from "../core/SoundMgr.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { volumeAt } from "./volumeAt.ts";

/** Volume at which cries and calls still reach the castle's other end. */
export const ECHO = 0.2;

/** A character, or a thing. Without `sp` it is nowhere. */
interface Source {
  sp?: Node3D | undefined;
  isMainRole?: boolean;
}

/**
 * Plays what a character or thing is heard by, after `delay` ms. The player hears himself whole, and others from where they
 * are: the farther away, the quieter, but never fainter than `faintest`, 0 to 1.
 */
export function playFrom({ isMainRole, sp }: Source, name: string, { delay = 0, faintest = 0, speed = 1 } = {}): void {
  const way = isMainRole || !sp ? {} : { place: sp.transform, reach: (metres: number) => Math.max(faintest, volumeAt(metres)) };
  SoundMgr.instance.playSoundByName(name, delay, 1, 1, { speed, isAlive: true, ...way });
}
