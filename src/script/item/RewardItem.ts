import { CurrencyId } from "../../account/CurrencyId.ts";
import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { GoodsType } from "../../core/GoodsType.ts";
import { RewardItemUI } from "../../ui/item/RewardItemUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { isFirstSkin } from "../../account/isFirstSkin.ts";
import { MatchGain } from "../../modes/result/MatchGain.ts";

const { EXPERIENCE, MASTERY } = MatchGain;
const SKINS = new Set<number>([GoodsType.hiderSkin, GoodsType.catcherSkin]);
/** Pictures of currencies fill their frame more than the others. */
const CURRENCY_SCALE = 0.6;
/** For goods that the tables don't know. */
const PARCEL = `${Folder.goods}home_redeem_gift_package.png`;

/** A reward: its picture with name and number. */
export class RewardItem extends RewardItemUI {
  /** `extra`: the mastery points that a match gave. */
  setItem(id: number, num: number, extra = 0): void {
    this.glowBox.visible = true;
    this.ani1.play(0, false);
    if (id === EXPERIENCE) this.showExperience();
    else if (id === MASTERY) this.showMastery(extra);
    else if (isFirstSkin(id)) this.showSkin(id);
    else this.showGoods(id, num);
  }

  /** Comes to rest, when the next reward appears. */
  recover(): void {
    this.ani1.stop();
    this.iconBox.visible = true;
    this.ani2.play(0, false);
  }

  private show(picture: string, text: string, scale = 1): void {
    this.theObj.skin = picture;
    this.theObj.scaleX = this.theObj.scaleY = scale;
    this.name_txt.text = text;
  }

  /** The first catcher's skin isn't among the goods: he has name and picture of the one that he wears in matches. */
  private showSkin(id: number): void {
    const goods = ConfigMgr.instance.getGoodsCfgById(id);
    if (goods) return this.show(Folder.headIcons + goods.peripheryIcon, goods.goodsName);
    const worn = ConfigMgr.instance.getSkinMonsterArr().find(({ monsterID }) => monsterID === Math.floor(id / 100));
    if (worn) this.show(Folder.headIcons + worn.countIcon, worn.name);
  }

  private showExperience(): void {
    this.show(`${Folder.goods}obtain_exp.png`, `经验+${ConfigMgr.instance.getGlobalCfg().basicExpPerGame.value}`);
  }

  private showMastery(points: number): void {
    const role = GameMgr.instance.roleData?.cfg.id;
    if (role === undefined) return;
    const score = UserData.instance.getRoleProficiency(role);
    const rank = Object.values(ConfigMgr.instance.getMasteryCfg())
      .reverse()
      .find(({ scoreSectionA }) => scoreSectionA <= score)!;
    this.show(Folder.commercializeIV + rank.leveIcon, `熟练度+${points}`);
  }

  private showGoods(id: number, num: number): void {
    const goods = ConfigMgr.instance.getGoodsCfgById(id);
    const text = goods && SKINS.has(goods.goodType) ? goods.goodsName : `${goods?.goodsName ?? "神秘礼物"}×${num}`;
    const scale = goods?.goodType === GoodsType.currency && id !== CurrencyId.jetton ? CURRENCY_SCALE : 1;
    this.show(ConfigMgr.instance.getGoodsImageUrlById(id) || PARCEL, text, scale);
  }
}
