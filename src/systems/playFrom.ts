import { SoundMgr } from "../core/SoundMgr.ts";
import type { SoundSettings } from "../engine/device/SoundSettings.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { volumeAt } from "./volumeAt.ts";

/** Smallest volume of cries and calls, which are heard in the whole castle. */
export const CRY_VOLUME = 0.36;

/** A character or an object. Its sounds have no position without `sp`. */
interface Source {
  sp?: Node3D | undefined;
  isMainRole?: boolean;
}

interface Manner extends Pick<SoundSettings, "speed" | "ducksOthers" | "isDucked"> {
  /** In ms. */
  delay?: number;
  /** Smallest volume, from 0 to 1. */
  faintest?: number;
}

/** Plays a sound of a character or object. It gets quieter with the distance, except for the player's own sounds. */
export function playFrom({ isMainRole, sp }: Source, name: string, manner: Manner = {}): void {
  const { delay = 0, faintest = 0, speed = 1, ducksOthers = false, isDucked = false } = manner;
  const way =
    isMainRole || !sp ? {} : { place: sp.transform, reach: (metres: number) => Math.max(faintest, volumeAt(metres)) };
  SoundMgr.instance.playSoundByName(name, delay, 1, 1, { speed, ducksOthers, isDucked, isVaried: true, ...way });
}
