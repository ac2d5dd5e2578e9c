import type { PlayerIconInfo } from "../framework/records/PlayerIconInfo.ts";

/** The participants of a match. They are chosen before it is loaded, and shown meanwhile. */
export interface Participants {
  /** The player's character, which is also in one of the lists. */
  roleData: PlayerIconInfo;
  /** The hiders. */
  playerDatas: PlayerIconInfo[];
  bossDatas: PlayerIconInfo[];
  /** Creatures that catchers can call, and puppets. */
  monsterDatas: PlayerIconInfo[];
  /** Helpers that hiders can call. */
  callRoBotDatas: PlayerIconInfo[];
}
