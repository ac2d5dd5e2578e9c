import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { Folder } from "../core/Folder.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { Blur } from "../engine/stage/Blur.ts";
import type { Label } from "../engine/stage/Label.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import type { Timeline } from "../engine/stage/Timeline.ts";
import { timer } from "../engine/time/timer.ts";
import { tweens } from "../engine/time/tweens.ts";
import { DrawStartViewUI } from "../ui/view/DrawStartViewUI.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { playBackSound } from "./buttons/playBackSound.ts";
import { type CardContent, DivinationRun } from "./divination/DivinationRun.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { showRewards } from "./rewards/showRewards.ts";

const SLOTS = [1, 2, 3, 4] as const;
type Slot = (typeof SLOTS)[number];
const TRACK = [0, 1, 2, 3, 4, 5] as const;

/** Dealing: delay of each card, and total time, in ms. */
const DEAL_DELAYS = { 1: 0, 2: 80, 3: 120, 4: 160 } as const;
const DEAL_TIME = 260;
/** ms from the picked card to the other cards, the same in a gold round, and ms until the next deal. */
const REVEAL_DELAY = 1000;
const GOLD_REVEAL_DELAY = 1500;
const NEXT_DEAL_DELAY = 1000;
/** Flip of the other cards: ms until the back is hidden, and frame at which the face appears. */
const FLIP_TIME = 117;
const FACE_FRAME = 7;
const BLUR_STRENGTH = 5;

const WELCOME_TEXT = "欢迎来到星座占卜屋，占卜有几率获得绝美皮肤哦~";
const GOLD_ROUND_TEXT = "黄金轮到了！这一轮没有恶魔，张张有奖";

interface CardEffect extends Node2D {
  ani1: Timeline;
}
interface PrizeCard extends CardEffect {
  prop: Picture;
  propCount: Label;
}

function play(card: CardEffect, from = 0): void {
  card.visible = true;
  card.ani1.play(from, false);
}

function putAway(card: CardEffect): void {
  card.ani1.stop();
  card.ani1.resetNodes();
  card.visible = false;
}

function fill(card: PrizeCard, content: NonNullable<CardContent>): void {
  const { goodsID, goodsName, goodsNum } = content;
  card.prop.skin = ConfigMgr.instance.getGoodsImageUrlById(goodsID);
  // A single fragment shows the name of its character only.
  card.propCount.text = goodsNum === 1 ? goodsName.slice(0, -2) : `${goodsName}x${goodsNum}`;
}

/** Card game of one divination. It lasts until the player takes the collected goods or loses them to the demon. */
export class DrawStartView extends DrawStartViewUI {
  private readonly run = new DivinationRun();
  /** Whether cards are being dealt or turned, so that touches are ignored. */
  private isOpen = false;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.contentBox.children[0]]);
    this.headBackBtn.centerY *= this.contentBox.scaleX;
    this.collectBtn.visible = false;
    this.welcomeStrip.ani1.play();
    for (const slot of SLOTS) this.regClick(this.pageOf(slot), () => this.onPickCard(slot), false, 0);
    bindMainButton(this, this.collectBtn, this.onReceive);
    this.bindLeaving();
    this.reset(1);
  }

  private pageOf(slot: Slot): Node2D {
    return [this.page1, this.cardPage2, this.cardPage3, this.cardPage4][slot - 1];
  }

  private async onPickCard(slot: Slot): Promise<void> {
    if (this.isOpen) return;
    this.isOpen = true;
    this.collectBtn.visible = false;
    const { gold, picked, others } = this.run.turn();
    this[`enter${slot}`].visible = false;
    this.showPicked(slot, gold, picked);
    await timer.wait(gold ? GOLD_REVEAL_DELAY : REVEAL_DELAY, this);
    SoundMgr.instance.playSoundByName("pokerShow");
    for (const [index, other] of SLOTS.filter((left) => left !== slot).entries()) this.showOther(other, others[index]);
    await timer.wait(NEXT_DEAL_DELAY, this);
    for (const each of SLOTS) {
      for (const card of [this[`select${each}`], this[`selectGold${each}`], this[`demon${each}`], this[`other${each}`]])
        putAway(card);
    }
    if (picked) this.collectBtn.visible = true;
    else this.meetDemon();
    this.reset(this.run.round + 1);
  }

  private showPicked(slot: Slot, gold: boolean, content: CardContent): void {
    if (!content) {
      SoundMgr.instance.playSoundByName("demonAppear");
      UIManager.showTips("恶魔出现了！");
      return play(this[`demon${slot}`]);
    }
    SoundMgr.instance.playSoundByName(gold ? "cardGold" : "cardPrize");
    const card = gold ? this[`selectGold${slot}`] : this[`select${slot}`];
    fill(card, content);
    play(card);
    this.showCollected(content.goodsID);
  }

  private showOther(slot: Slot, content: CardContent): void {
    const card = this[`other${slot}`];
    card.demon.visible = !content;
    if (content) fill(card, content);
    const back = this[`enter${slot}`];
    tweens.to(back.cardSkin, { scaleX: 0, skewY: 50 }, FLIP_TIME, {
      onDone: () => {
        back.visible = false;
        play(card, FACE_FRAME);
      },
    });
  }

  /** Updates and animates the collected goods of this id. */
  private showCollected(id: number): void {
    const places = [
      [this.item0, this.firstRewardIcon, this.firstRewardCount],
      [this.item1, this.logo1, this.itemNum1],
      [this.item2, this.logo2, this.itemNum2],
      [this.item3, this.logo3, this.itemNum3],
    ] as const;
    const index = this.run.itemObj.findIndex((entry) => entry.id === id);
    const place = places[index];
    if (!place) return;
    const [box, icon, count] = place;
    box.visible = true;
    icon.skin = ConfigMgr.instance.getGoodsImageUrlById(id);
    count.text = `X ${this.run.itemObj[index].num}`;
    CommonUtils.showDialog(icon, 1);
  }

  /** Opens the dialog of the demon above the next cards. */
  private meetDemon(): void {
    const showCards = (shown: boolean) => SLOTS.forEach((slot) => (this.pageOf(slot).visible = shown));
    showCards(false);
    this.filters = [new Blur(BLUR_STRENGTH)];
    const closeCb = () => {
      this.filters = [];
      this.collectBtn.visible = true;
      showCards(true);
    };
    UIManager.openUI(ScreenTable.DrawEmoView, { data: this.run.itemObj, closeCb });
  }

  /** Deals the next round, or ends the divination after the last one. */
  private reset(next: number): void {
    if (next > this.run.maxTimes) return this.onReceive();
    const gold = this.run.isGold(next);
    this.welcomeStrip.lab.text = gold ? GOLD_ROUND_TEXT : WELCOME_TEXT;
    for (const row of TRACK) this.showRound(row, next + row);
    this.isOpen = true;
    SoundMgr.instance.playSoundByName("cardDeal");
    for (const slot of SLOTS) {
      const card = this[`enter${slot}`];
      card.cardSkin.skin = `${Folder.commercializeIV}zb_card_${gold ? 1 : 2}.png`;
      putAway(card);
      timer.once(DEAL_DELAYS[slot], card, () => play(card));
    }
    timer.once(DEAL_TIME, this, () => (this.isOpen = false));
  }

  private showRound(row: (typeof TRACK)[number], round: number): void {
    const gold = this.run.isGold(round);
    const mark = this[`n${row}`];
    mark.visible = gold || row === 0;
    mark.skin = `${Folder.commercializeIV}zb_hdjl_round${gold ? "_gold" : ""}.png`;
    mark.width = mark.height = gold ? 62 : 43;
    const label = this[`l${row}`];
    label.visible = round <= this.run.maxTimes;
    label.text = String(round);
    label.color = mark.visible ? "#312c21" : "#c3caff";
  }

  private onReceive(): void {
    const arr = this.run.itemObj;
    UIManager.closeUI(ScreenTable.DrawStartView);
    showRewards({ arr, closeCallback: () => UIManager.openUI(ScreenTable.DrawContinueView) });
  }

  private bindLeaving(): void {
    const { leaveConfirm: confirm } = this;
    this.regClick(this.headBackBtn, () => {
      playBackSound();
      confirm.visible = true;
      CommonUtils.showDialog(confirm.no, 1);
    });
    this.regClick(confirm.no, () => {
      playBackSound();
      confirm.visible = false;
    });
    this.regClick(confirm.yes, () => this.leave());
  }

  /** Leaves without the collected goods. */
  private async leave(): Promise<void> {
    this.leaveConfirm.visible = false;
    await inTheDark(() => {
      UIManager.closeUI(ScreenTable.DrawStartView);
      UIManager.openUI(ScreenTable.DrawContinueView);
    });
  }
}
