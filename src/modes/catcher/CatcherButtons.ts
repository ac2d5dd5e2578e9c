import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { announce } from "../../framework/match/announce.ts";
import { MatchPhase } from "../../framework/match/MatchPhase.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";

/** Cooldown of a blow in ms. */
const BLOW_COOLDOWN = 2800;

/** The buttons of the player's catcher. */
export class CatcherButtons extends PlayerButtons {
  bind(): void {
    const { skillSystem, roleData } = this.player;
    const { skillID, summonSkill, transversionSkill, tractionSkill } = roleData.monsterSkin;
    const tables = ConfigMgr.instance;
    const coolDown = (id: number | undefined) => (id === undefined ? 0 : (tables.getSkillById(id)?.cdTime ?? 0));
    const hud = this.match.gameViewMgr;
    hud.setAttkBtnClick(() => this.use(() => skillSystem.getAttkSkill()), BLOW_COOLDOWN);
    hud.setSkillIcon(tables.getSkillIconById(skillID[0]));
    hud.setSkillBtnClick(() => this.onSkillBtn(), coolDown(skillID[0]));
    hud.setCallBtnClick(() => this.onCallBtnClick(), coolDown(summonSkill[0]));
    hud.setTransferBtnClick(() => this.use(() => skillSystem.getTransSkill()), coolDown(transversionSkill));
    hud.setTractionBtnClick(() => this.use(() => skillSystem.getTractionSkill()), coolDown(tractionSkill));
  }

  /** Uses a skill, unless a buff prevents it. */
  private use(choose: () => BuffRecord | undefined): boolean {
    if (this.player.attrSystem.canUseSkills) return this.orders.useSkill(choose);
    this.match.screens.showTips("你被锁链困住了");
    return false;
  }

  private onSkillBtn(): boolean {
    if (this.orders.get("AbsortTarget")) {
      this.match.screens.showTips("吸取灵魂时无法使用技能");
      return false;
    }
    const isUsed = this.use(() => this.player.skillSystem.getGiftSkill());
    if (isUsed) announce(this.match, { desc: "你使用了技能", headType: 1 });
    return isUsed;
  }

  private onCallBtnClick(): boolean {
    const { match, orders } = this;
    const [creature] = match.monsterEntities;
    if (orders.isActing || orders.get("CallEntity")) return false;
    if (creature.inScene) {
      match.screens.showTips("你的帮手还在古堡里");
      return false;
    }
    match.gameViewMgr.showCallVideo(() => {
      if (match.curPhase !== MatchPhase.game) return;
      orders.give("CallEntity", creature);
      match.player.dailySummon++;
    });
    return true;
  }
}
