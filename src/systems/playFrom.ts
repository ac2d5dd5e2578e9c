import { SoundMgr } from "../core/SoundMgr.ts";
import type { SoundSettings } from "../engine/device/SoundSettings.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { volumeAt } from "./volumeAt.ts";

/** Volume at which cries and calls still reach the castle's other end. */
export const ECHO = 0.36;

/** A character, or a thing. Without `sp` it is nowhere. */
interface Source {
  sp?: Node3D | undefined;
  isMainRole?: boolean;
}

interface Manner extends Pick<SoundSettings, "speed" | "ducksOthers" | "isDucked"> {
  /** ms */
  delay?: number;
  /** 0 to 1: it is never fainter. */
  faintest?: number;
}

/**
 * Plays what a character or thing is heard by. The player hears himself whole, and others from where they are: the farther
 * away, the quieter.
 */
export function playFrom({ isMainRole, sp }: Source, name: string, manner: Manner = {}): void {
  const { delay = 0, faintest = 0, speed = 1, ducksOthers = false, isDucked = false } = manner;
  const way =
    isMainRole || !sp ? {} : { place: sp.transform, reach: (metres: number) => Math.max(faintest, volumeAt(metres)) };
  SoundMgr.instance.playSoundByName(name, delay, 1, 1, { speed, ducksOthers, isDucked, isVaried: true, ...way });
}
