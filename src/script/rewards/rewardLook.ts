import { CurrencyId } from "../../account/CurrencyId.ts";
import type { RewardEntry } from "../../account/grantRewards.ts";
import { isFirstSkin } from "../../account/isFirstSkin.ts";
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { GoodsType } from "../../core/GoodsType.ts";
import { MatchGain } from "../../modes/result/MatchGain.ts";
import { GameMgr } from "../../world/GameMgr.ts";

export interface RewardLook {
  picture: string;
  /** Its name with the count. */
  text: string;
  /** Pictures of currencies fill their frame more than the others. */
  scale: number;
}

const SKINS = new Set<number>([GoodsType.hiderSkin, GoodsType.catcherSkin]);
const CURRENCY_SCALE = 0.6;
/** For goods that the tables don't know. */
const PARCEL = `${Folder.goods}home_redeem_gift_package.png`;

const look = (picture: string, text: string, scale = 1): RewardLook => ({ picture, text, scale });

/** The first catcher's skin isn't among the goods: he has name and picture of the one that he wears in matches. */
function lookOfSkin(id: number): RewardLook | undefined {
  const goods = ConfigMgr.instance.getGoodsCfgById(id);
  if (goods) return look(Folder.headIcons + goods.peripheryIcon, goods.goodsName);
  const worn = ConfigMgr.instance.getSkinMonsterArr().find(({ monsterID }) => monsterID === Math.floor(id / 100));
  return worn && look(Folder.headIcons + worn.countIcon, worn.name);
}

function lookOfMastery(points: number): RewardLook | undefined {
  const role = GameMgr.instance.roleData?.cfg.id;
  if (role === undefined) return undefined;
  const score = UserData.instance.getRoleProficiency(role);
  const rank = Object.values(ConfigMgr.instance.getMasteryCfg())
    .reverse()
    .find(({ scoreSectionA }) => scoreSectionA <= score)!;
  return look(Folder.commercializeIV + rank.leveIcon, `熟练度+${points}`);
}

function lookOfGoods({ id, num }: RewardEntry): RewardLook {
  const goods = ConfigMgr.instance.getGoodsCfgById(id);
  const text = goods && SKINS.has(goods.goodType) ? goods.goodsName : `${goods?.goodsName ?? "神秘礼物"}×${num}`;
  const scale = goods?.goodType === GoodsType.currency && id !== CurrencyId.jetton ? CURRENCY_SCALE : 1;
  return look(ConfigMgr.instance.getGoodsImageUrlById(id) || PARCEL, text, scale);
}

/** How a reward is shown. `mastery`: the points that a match gave for its character. Undefined: nobody has played. */
export function rewardLook(entry: RewardEntry, mastery = 0): RewardLook | undefined {
  const { id } = entry;
  if (id === MatchGain.EXPERIENCE)
    return look(`${Folder.goods}obtain_exp.png`, `经验+${ConfigMgr.instance.getGlobalCfg().basicExpPerGame.value}`);
  if (id === MatchGain.MASTERY) return lookOfMastery(mastery);
  return isFirstSkin(id) ? lookOfSkin(id) : lookOfGoods(entry);
}
