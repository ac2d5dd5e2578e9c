import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import type { GrantedRewards, RewardEntry } from "../../account/grantRewards.ts";
import { isFirstSkin } from "../../account/isFirstSkin.ts";
import { isHider } from "../../core/isHider.ts";
import { MatchGain } from "./MatchGain.ts";

/** Whom a match rewards: the match itself knows. */
export interface Rewarded {
  player: PlayerService;
  /** Adds goods to what the player has. */
  grant(entries: readonly RewardEntry[]): GrantedRewards;
}

const isGoods = ({ id }: RewardEntry) => id > 0 && !isFirstSkin(id);

/** Gives the player all that a match has earned. `mastery`: points for the character that was played. */
export function grantMatchRewards(whom: Rewarded, entries: readonly RewardEntry[], mastery: number): GrantedRewards {
  const { player } = whom;
  const granted = whom.grant(entries.filter(isGoods));
  grantProgress(player, entries, mastery);
  for (const { id } of entries) if (isFirstSkin(id)) grantFirstSkin(player, id);
  return granted;
}

/** Experience, and skill with the character that was played. */
function grantProgress(player: PlayerService, entries: readonly RewardEntry[], mastery: number): void {
  const has = (gain: number) => entries.some(({ id }) => id === gain);
  const role = GameMgr.instance.roleData?.cfg.id;
  if (has(MatchGain.EXPERIENCE)) player.addGameExp();
  if (has(MatchGain.MASTERY) && role) player.addRoleProficiency(role, mastery);
}

/** The player is that character from now on. A newcomer has no others. */
function grantFirstSkin(player: PlayerService, id: number): void {
  if (!isHider(id)) {
    player.addMonsterSkin(id);
    player.curMonsterSkin = id;
    return;
  }
  if (player.isnoviciate) player.roleSkins = [];
  player.addRoleSkin(id);
  player.curSkin = id;
}
