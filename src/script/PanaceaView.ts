/*
 * Sells random props from three pools, each with its own price, animation and odds. `onAwake`
 * binds one panel per draw, and all three share `buy`, so a draw differs only in its constant and
 * its widgets. `buy` tests the balance, blocks input while the animation plays, tests the balance
 * again, then pays and hands the picked prize to `showRewards`. Prices, weights and names come
 * from the config tables.
 */
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { thresholdsOf } from "../core/common/thresholdsOf.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import type { Prize } from "../core/tables/prizePools.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Label } from "../engine/stage/Label.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { stage } from "../engine/stage/stage.ts";
import type { Timeline } from "../engine/stage/Timeline.ts";
import { timer } from "../engine/time/timer.ts";
import { PanaceaViewUI } from "../ui/view/PanaceaViewUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { widenTouch } from "./buttons/widenTouch.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { showRewards } from "./rewards/showRewards.ts";

/** A draw: pool, currency of the price, length of the animation in ms, and title picture of its odds. */
const potion = {
  pool: 811,
  currency: "gold",
  show: 2000,
  sound: "drawPotion",
  event: "2",
  head: "shop_panacea_1.png",
  poor: "金币不足",
} as const;
const relic = {
  pool: 812,
  currency: "diamond",
  show: 2200,
  sound: "drawRelic",
  event: "1",
  head: "shop_box_1.png",
  poor: "结晶不足",
} as const;
const artifact = {
  pool: 813,
  currency: "diamond",
  show: 1500,
  sound: "drawArtifact",
  event: "3",
  head: "shop_artifact_1.png",
  poor: "结晶不足，无法唤醒神器",
} as const;
/**
 * `as const` keeps `currency` as the literal "gold" or "diamond", so
 * `UserData.instance[draw.currency]` is type-checked as a balance.
 */
type Draw = typeof potion | typeof relic | typeof artifact;

interface Panel {
  draw: Draw;
  button: Node2D;
  price: Label;
  odds: Node2D;
  show: Timeline;
}

/**
 * A pool that is absent from the table counts as empty, so its list of odds is empty, too.
 */
const poolOf = ({ pool }: Draw): readonly Prize[] => ConfigMgr.instance.getPackagePoolsCfg()[pool] ?? [];

/**
 * The price is the second element of `expend` in the first row whose `jackpotId` is the pool.
 * Without such a row it is Infinity, which no finite balance reaches, so `buy` refuses the draw.
 */
function priceOf({ pool }: Draw): number {
  const row = Object.values(ConfigMgr.instance.getWelfarePropcfg()).find(({ jackpotId }) => jackpotId === pool);
  return row?.expend[1] ?? Infinity;
}

/** One entry of the odds, such as "生命药水25%". */
function oddsOf(draw: Draw): string[] {
  const pool = poolOf(draw);
  const all = pool.reduce((sum, { power }) => sum + power, 0);
  // Weights are relative to their sum: 20 of 80 gives 2000 / 80 = 25%. Shares are rounded down, so
  // they may add up to less than 100: three equal weights show 33% each.
  return pool.map(({ goodsName, power }) => `${goodsName}${Math.floor((power * 100) / all)}%`);
}

/**
 * The pick is an index into the thresholds, which are built in the order of the pool, so the same
 * index finds the prize. Sorting or filtering just one of the two lists would grant wrong prizes.
 */
function drawPrize(draw: Draw): number {
  const pool = poolOf(draw);
  return pool[CommonUtils.weightedPicks(thresholdsOf(pool.map(({ power }) => power)), 1)[0]].goodsID;
}

/** Random draws of props: a potion for gold, a relic or an artifact for crystals. */
export class PanaceaView extends PanaceaViewUI {
  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.contentBox.children[0]]);
    UmengPlatform.trackEvent("outside", { outside_in: "1" });
    for (const panel of this.panels) this.bindPanel(panel);
    bindCloseButton(this, this.quitBtn, ScreenTable.PanaceaView);
  }

  private get panels(): Panel[] {
    return [
      { draw: potion, button: this.drawBtn1, price: this.priceText1, odds: this.infoBtn1, show: this.poolEffect1.ani1 },
      { draw: relic, button: this.drawBtn2, price: this.priceText2, odds: this.infoBtn2, show: this.poolEffect2.ani1 },
      { draw: artifact, button: this.drawBtn3, price: this.priceText3, odds: this.infoBtn3, show: this.crystal.ani1 },
    ];
  }

  private bindPanel({ draw, button, price, odds, show }: Panel): void {
    show.gotoAndStop(0);
    price.text = String(priceOf(draw));
    this.regClick(button, () => this.buy(draw, show));
    widenTouch(odds);
    this.regClick(odds, () =>
      UIManager.openUI(ScreenTable.Announcement, [[{ title: "获得概率", content: oddsOf(draw) }], draw.head]),
    );
  }

  /** Plays the animation, then pays the price and grants the prize together. */
  private async buy(draw: Draw, show: Timeline): Promise<void> {
    // A balance equal to the price is enough. This return comes before input is blocked, so a
    // refusal needs no clean-up.
    if (UserData.instance[draw.currency] < priceOf(draw)) return UIManager.showTips(draw.poor);
    UmengPlatform.trackEvent("medicine", { medicine_time: draw.event });
    SoundMgr.instance.playSoundByName(draw.sound);
    show.play(0, false);
    stage.blockInput(draw);
    await timer.wait(draw.show, draw);
    // Must come before the second price test, or a refusal there would leave input blocked.
    stage.allowInput(draw);
    // Another tab may have spent the price.
    if (UserData.instance[draw.currency] < priceOf(draw)) return UIManager.showTips(draw.poor);
    UserData.instance[draw.currency] -= priceOf(draw);
    // The prize is picked only after payment. The shop may be gone when the rewards close, and
    // then its animation is not rewound.
    showRewards({ arr: [{ id: drawPrize(draw), num: 1 }], closeCb: () => this.destroyed || show.gotoAndStop(0) });
  }
}
