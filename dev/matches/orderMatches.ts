import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { standIns, type StandInName } from "../standIns/standIns.ts";
import type { MatchOrder } from "./startOrder.ts";

/** Stand-ins in the order of the seeds. */
const PLAYERS: readonly StandInName[] = [
  "hider",
  "hider-beginner",
  "catcher",
  "catcher-beginner",
  "hider",
  "hider-beginner",
  "hider-idle",
  "newcomer",
];
const PROP_SLOTS = 3;

/**
 * Orders matches with consecutive seeds, in which all characters and props take turns.
 * `only` and `skin` fix the stand-in and its character. The tables must be loaded.
 */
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
      props: Array.from({ length: PROP_SLOTS }, (_, slot) => props[(seed * PROP_SLOTS + slot) % props.length]),
    };
  });
}
