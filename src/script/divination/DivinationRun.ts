import { thresholdsOf } from "../../core/common/thresholdsOf.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Prize } from "../../core/tables/prizePools.ts";
import { random } from "../../engine/time/random.ts";
import type { RewardEntry } from "../../account/grantRewards.ts";
import { changeConstellationsChip } from "./changeConstellationsChip.ts";

/** Stands in the pools for a fragment of the sign's character. */
const SIGN_FRAGMENT = 105;

/** What a card holds: goods, or nothing for the demon. */
export type CardContent = Pick<Prize, "goodsID" | "goodsName" | "goodsNum"> | undefined;

export interface TurnedCards {
  gold: boolean;
  picked: CardContent;
  /** The three cards left lying. */
  others: CardContent[];
}

function resolveSign({ goodsID, goodsName, goodsNum }: Prize): CardContent {
  const fragment = goodsID === SIGN_FRAGMENT ? changeConstellationsChip()?.goodId : undefined;
  if (fragment === undefined) return { goodsID, goodsName, goodsNum };
  return { goodsID: fragment, goodsName: ConfigMgr.instance.getGoodsLogicNameById(fragment), goodsNum };
}

/** Different entries of a pool, each as likely as its weight says. */
function drawPrizes(pool: readonly Prize[], count: number): CardContent[] {
  const thresholds = thresholdsOf(pool.map(({ power }) => power));
  return CommonUtils.weightedPicksDistinct(thresholds, count).map((index) => resolveSign(pool[index]));
}

/**
 * The rules of one divination: a card is turned in each round, and what it holds is collected until the player takes
 * it. The demon can't come in the first rounds, in gold rounds, and in the first ones after he was driven away;
 * otherwise he is the likelier the longer he stays away.
 */
export class DivinationRun {
  /** Rounds played. */
  round = 0;
  /** In order of their first appearance. */
  readonly itemObj: RewardEntry[] = [];
  /** Chance of the demon in percent. */
  private numerator = 1;
  private devilSafeLeft = 0;
  private readonly rules = ConfigMgr.instance.getGlobalCfg();
  private readonly openingSafeTimes = CommonUtils.IntRange(...this.rules.prizeDrawOpeningSafeTimes.value);

  get maxTimes(): number {
    return this.rules.prizeDrawMaxTimes.value;
  }

  isGold(round: number): boolean {
    return round % this.rules.prizeDrawRewardDrawTimes.value === 0;
  }

  /** Plays the next round. */
  turn(): TurnedCards {
    this.round++;
    const { normalJackpot, devilAppear } = ConfigMgr.instance.getDivinationCfg()[this.round];
    this.numerator *= devilAppear;
    const gold = this.isGold(this.round);
    const prizes = drawPrizes(ConfigMgr.instance.getDivinationPoolCfg(normalJackpot) ?? [], gold ? 4 : 3);
    if (!gold && this.meetsDemon()) return { gold, picked: undefined, others: prizes };
    const picked = prizes.shift();
    if (picked) this.checkIndex(picked.goodsID, picked.goodsNum);
    // One of the cards left lying would have been the demon.
    if (!gold) prizes.splice(Math.floor(random.next() * 3), 0, undefined);
    return { gold, picked, others: prizes };
  }

  private meetsDemon(): boolean {
    const safe = this.round <= this.openingSafeTimes || this.devilSafeLeft > 0;
    if (safe || random.next() * 100 > this.numerator) {
      this.devilSafeLeft--;
      return false;
    }
    this.devilSafeLeft = this.rules.prizeDrawWipeOutDevilSafeTimes.value;
    this.numerator = 1;
    return true;
  }

  private checkIndex(id: number, num: number): void {
    const known = this.itemObj.find((entry) => entry.id === id);
    if (known) known.num += num;
    else this.itemObj.push({ id, num });
  }
}
