import { chance } from "../core/common/chance.ts";
import { numbers } from "../core/common/numbers.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { dailyCounters } from "../core/tables/dailyCounters.ts";
import type { DynamicDifficultyRow } from "../core/tables/dynamicDifficulty.ts";
import { videoCounters } from "../core/tables/videoCounters.ts";
import { PlayerGoods } from "./PlayerGoods.ts";

const SIGN_DAYS = [1, 2, 3, 4, 5, 6, 7, 8];

/** The player's progress: sign-in, tasks, level, streaks and tips. */
export class PlayerProgress extends PlayerGoods {
  isSigned(day: number): boolean {
    return numbers.getBit(this._sign, day) === 1;
  }

  /** The day to sign in, or today's if that is done; 8 at the end of the cycle. */
  getSignDay(): number {
    const day = this.canSign
      ? SIGN_DAYS.find((day) => !this.isSigned(day))
      : [...SIGN_DAYS].reverse().find((day) => this.isSigned(day));
    return day ?? 8;
  }

  /** Returns false if the day can't be signed. */
  addSign(day: number): boolean {
    if (!this.canSign || day !== this.getSignDay()) return false;
    this.canSign = false;
    this.sign = numbers.setBit(this._sign, day);
    this.sendEvents(EventName.RewardStateChanged, EventName.RED_POINT_REFRESH);
    return true;
  }

  /** Value of a task's counter; 0 for unknown names. */
  getTaskNum(typeField: string): number {
    const counter = [...dailyCounters, ...videoCounters].find((name) => name === typeField);
    return counter ? this[counter] : 0;
  }

  countVideo(): void {
    for (const counter of videoCounters) this[counter]++;
  }

  isGetDailyTaskRw(id: number): boolean {
    return this._dailyTaskRw.includes(id);
  }

  addDailyTaskRw(id: number): void {
    this.addOnce("_dailyTaskRw", id);
  }

  isGetdailyTaksExpRw(id: number): boolean {
    return this._dailyTaksExpRw.includes(id);
  }

  addDailyTaksExpRw(id: number): void {
    this.addOnce("_dailyTaksExpRw", id);
  }

  isGetMoneyTaskRw(id: number): boolean {
    return this._moneyTaskRw.includes(id);
  }

  addMoneyTaskRw(id: number): void {
    this.addOnce("_moneyTaskRw", id);
  }

  isMoneyReceivePhase(id: number): boolean {
    return this._moneyReceivePhase.includes(id);
  }

  setMoneyReceivePhase(id: number): void {
    this.addOnce("_moneyReceivePhase", id);
  }

  isGetLevelTaskRw(id: number): boolean {
    return this._LevelTaskRw.includes(id);
  }

  adddLevelTaskRw(id: number): void {
    this.addOnce("_LevelTaskRw", id);
  }

  isGetLevelTaskVideoRw(id: number): boolean {
    return this._LevelTaskVideoRw.includes(id);
  }

  addLevelTaskVideoRw(id: number): void {
    this.addOnce("_LevelTaskVideoRw", id);
  }

  isGetPartyTaskRw(id: number): boolean {
    return this._PartyTaskRw.includes(id);
  }

  /** @agreed */
  addPartyTaskRw(id: number): void {
    this.addOnce("_PartyTaskRw", id);
  }

  isGetnineTaskRw(id: number): boolean {
    return this._nineTaskRw.includes(id);
  }

  getPlayerName(): string {
    return this.playerName;
  }

  setPlayerName(name: string): void {
    this.playerName = name;
  }

  /** @agreed */
  getPlayerHeadIcon(): number {
    return this.playerHeadIcon;
  }

  /** @agreed */
  setPlayerHeadIcon(icon: number): void {
    this.playerHeadIcon = icon;
  }

  getPlayerLevel(): number {
    return this.playerLevel;
  }

  getPlayerExp(): number {
    return this.playerExp;
  }

  /** @agreed */
  getPlayerMaxExp(): number {
    return this.playerMaxExp;
  }

  /**
   * Adds experience, by default for a match, and updates the level. Returns the amount, or -1 beyond the last level.
   */
  addGameExp(amount = ConfigMgr.instance.getGlobalCfg().basicExpPerGame.value): number {
    this.playerExp += amount;
    const levels = Object.values(ConfigMgr.instance.getPlayerLevelCfg());
    const level = levels.find((row) => row.scoreSectionA <= this.playerExp && this.playerExp < row.scoreSectionB);
    if (!level) return -1;
    this.playerLevel = level.id;
    this.playerMaxExp = level.scoreSectionB;
    return amount;
  }

  getRoleProficiency(roleId: number): number {
    return this._roleProficiency[roleId] ?? 0;
  }

  addRoleProficiency(roleId: number, amount: number): void {
    this.setEntry("_roleProficiency", roleId, Math.floor(this.getRoleProficiency(roleId) + amount));
  }

  /** Next tip of the first rotation: one that was shown less often than the last one. */
  getrand(): number {
    const tip = leastShown(this.randTip, this.lastId);
    this.setRandIndexTime(tip, false);
    return tip;
  }

  /** Counts a tip as shown; with `init` only adds it to the rotation. */
  setRandIndexTime(tip: number, init: boolean): void {
    if (!init) this.lastId = tip;
    this.setEntry("_randTip", tip, (this.randTip[tip] ?? 0) + (init ? 0 : 1));
  }

  /** As `getrand`, for the second rotation. */
  getrand1(): number {
    const tip = leastShown(this.randTip1, this.lastId1);
    this.setRandIndexTime1(tip, false);
    return tip;
  }

  setRandIndexTime1(tip: number, init: boolean): void {
    if (!init) this.lastId1 = tip;
    this.setEntry("_randTip1", tip, (this.randTip1[tip] ?? 0) + (init ? 0 : 1));
  }

  /** Difficulty for the player's streak; undefined for short ones. */
  getDynamicDifficultyCfgByStreak(): DynamicDifficultyRow | undefined {
    const rows = ConfigMgr.instance.getDynamicDifficultyCfg()[this.winOrLoseStreak > 0 ? "1" : "2"];
    const streak = Math.abs(this.winOrLoseStreak);
    const reached = rows.filter((row) => row.seriesNum <= streak);
    return reached.sort((a, b) => b.seriesNum - a.seriesNum)[0];
  }
}

function leastShown(counts: Record<string, number>, last: number): number {
  const tips = Object.keys(counts).filter((tip) => counts[tip] < counts[last]);
  return Number(chance.randomInArray(tips) ?? 0);
}
