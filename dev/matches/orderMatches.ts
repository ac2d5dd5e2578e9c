import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import type { MatchOrder } from "./playMatch.ts";
import type { StandInName } from "./standIns.ts";

/** Who plays how often. */
const PLAYERS: readonly StandInName[] = ["expert", "beginner", "expert", "beginner", "idle"];
const SLOTS = 3;

/** Every hider and every prop has its turn. The tables must have been loaded. */
export function orderMatches(count: number, first: number, only?: StandInName): MatchOrder[] {
  const tables = ConfigMgr.instance;
  const skins = tables.getAiManagementCfgById(1)!.skinRoleID;
  const props = Object.values(tables.getPropCfg()).flatMap(({ id }) => (tables.getSkillById(id) ? [id] : []));
  return Array.from({ length: count }, (_, i) => {
    const seed = first + i;
    return {
      seed,
      player: only ?? PLAYERS[seed % PLAYERS.length],
      skin: skins[Math.floor(seed / PLAYERS.length) % skins.length],
      props: Array.from({ length: SLOTS }, (_, slot) => props[(seed * SLOTS + slot) % props.length]),
    };
  });
}
