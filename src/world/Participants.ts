import type { PlayerIconInfo } from "../framework/records/PlayerIconInfo.ts";

/** Who takes part in a match. They are chosen before it is loaded, and shown while it loads. */
export interface Participants {
  /** The player's own character, which also stands in one of the lists. */
  roleData: PlayerIconInfo;
  /** The hiders. */
  playerDatas: PlayerIconInfo[];
  bossDatas: PlayerIconInfo[];
  /** Creatures that catchers can call; puppets join them. */
  monsterDatas: PlayerIconInfo[];
  callRoBotDatas: PlayerIconInfo[];
}
