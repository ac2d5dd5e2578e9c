import { UserData } from "../../account/UserData.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { type GrantedRewards, grantRewards, type RewardEntry } from "../rewards/grantRewards.ts";
import { isFirstSkin } from "../characters/isFirstSkin.ts";
import { isHider } from "../characters/isHider.ts";
import { MatchGain } from "./MatchGain.ts";

const isGoods = ({ id }: RewardEntry) => id > 0 && !isFirstSkin(id);

/** Gives the player all that a match has earned. `mastery`: points for the character that was played. */
export function grantMatchRewards(entries: readonly RewardEntry[], mastery: number): GrantedRewards {
  const granted = grantRewards(entries.filter(isGoods));
  grantProgress(entries, mastery);
  for (const { id } of entries) if (isFirstSkin(id)) grantFirstSkin(id);
  return granted;
}

/** Experience, and skill with the character that was played. */
function grantProgress(entries: readonly RewardEntry[], mastery: number): void {
  const has = (gain: number) => entries.some(({ id }) => id === gain);
  const role = GameMgr.instance.roleData?.cfg.id;
  if (has(MatchGain.EXPERIENCE)) UserData.instance.addGameExp();
  if (has(MatchGain.MASTERY) && role) UserData.instance.addRoleProficiency(role, mastery);
}

/** The player is that character from now on. A newcomer has no others. */
function grantFirstSkin(id: number): void {
  const player = UserData.instance;
  if (!isHider(id)) {
    player.addMonsterSkin(id);
    player.curMonsterSkin = id;
    return;
  }
  if (player.isnoviciate) player.roleSkins = [];
  player.addRoleSkin(id);
  player.curSkin = id;
}
