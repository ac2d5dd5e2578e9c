import { thresholdsOf } from "../../core/common/thresholdsOf.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { Prize } from "../../core/tables/prizePools.ts";
import { random } from "../../engine/time/random.ts";
import type { RewardEntry } from "../../account/grantRewards.ts";
import { changeConstellationsChip } from "./changeConstellationsChip.ts";

/** Placeholder in the pools for a fragment of the sign's character. */
const SIGN_FRAGMENT = 105;

/** Goods of a card, or undefined for the demon. */
export type CardContent = Pick<Prize, "goodsID" | "goodsName" | "goodsNum"> | undefined;

export interface TurnedCards {
  gold: boolean;
  picked: CardContent;
  /** The three cards that were not picked. */
  others: CardContent[];
}

function resolveSign({ goodsID, goodsName, goodsNum }: Prize): CardContent {
  const fragment = goodsID === SIGN_FRAGMENT ? changeConstellationsChip()?.goodId : undefined;
  if (fragment === undefined) return { goodsID, goodsName, goodsNum };
  return { goodsID: fragment, goodsName: ConfigMgr.instance.getGoodsLogicNameById(fragment), goodsNum };
}

/** Draws different entries of a pool by weight. */
function drawPrizes(pool: readonly Prize[], count: number): CardContent[] {
  const thresholds = thresholdsOf(pool.map(({ power }) => power));
  return CommonUtils.weightedPicksDistinct(thresholds, count).map((index) => resolveSign(pool[index]));
}

/**
 * Rules of one divination. The player turns a card in each round and collects its goods. The demon can't appear in the
 * first rounds, in gold rounds, and in the first rounds after he was driven away. Otherwise his chance grows with each
 * round.
 */
export class DivinationRun {
  /** Rounds played. */
  round = 0;
  /** Collected goods in order of their first appearance. */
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
    // One of the other cards shows the demon.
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
