import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { standIns, type StandInName } from "../standIns/standIns.ts";
import type { MatchOrder } from "./startOrder.ts";

/** Who plays how often. */
const PLAYERS: readonly StandInName[] = ["hider", "hider-beginner", "catcher", "catcher-beginner", "hider", "hider-beginner", "hider-idle", "newcomer"];
const SLOTS = 3;

/** Every character and every prop has its turn, unless one `skin` plays all. The tables must have been loaded. */
export function orderMatches(count: number, first: number, only?: StandInName, skin?: number): MatchOrder[] {
  const tables = ConfigMgr.instance;
  const { skinRoleID, skinBossID } = tables.getSkinPools();
  const props = Object.values(tables.getPropCfg()).flatMap(({ id }) => (tables.getSkillById(id) ? [id] : []));
  return Array.from({ length: count }, (_, i) => {
    const seed = first + i;
    const player = only ?? PLAYERS[seed % PLAYERS.length];
    const skins = standIns[player].pattern === PatternType.CatcherIII ? skinBossID : skinRoleID;
    return {
      seed,
      player,
      skin: skin ?? skins[Math.floor(seed / PLAYERS.length) % skins.length],
      props: Array.from({ length: SLOTS }, (_, slot) => props[(seed * SLOTS + slot) % props.length]),
    };
  });
}
