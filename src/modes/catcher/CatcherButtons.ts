import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { announce } from "../../framework/match/announce.ts";
import { MatchPhase } from "../../framework/match/MatchPhase.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";
import { fallsNear } from "./fallsNear.ts";
import { learnsToHunt } from "./learnsToHunt.ts";

/** ms between two blows */
const BLOW = 2800;
/** Metres from which the circle is meant for who falls. */
const REACH = 7;

/** What the player's catcher can do: strike, use its skill, call its creature, lay the circle, and tow. */
export class CatcherButtons extends PlayerButtons {
  bind(): void {
    const { skillSystem, roleData } = this.player;
    const { skillID, summonSkill, transversionSkill, tractionSkill } = roleData.monsterSkin;
    const tables = ConfigMgr.instance;
    const coolDown = (id: number | undefined) => (id === undefined ? 0 : (tables.getSkillById(id)?.cdTime ?? 0));
    const hud = this.match.gameViewMgr;
    hud.setAttkBtnClick(() => this.use(() => skillSystem.getAttkSkill()), BLOW);
    hud.setSkillIcon(tables.getSkillIconById(skillID[0]), tables.getSkillById(skillID[0])?.skillShowName);
    hud.setSkillBtnClick(() => this.onSkillBtn(), coolDown(skillID[0]));
    hud.setCallBtnClick(() => this.onCallBtnClick(), coolDown(summonSkill[0]));
    hud.setTransferBtnClick(() => this.onCircleBtn(), coolDown(transversionSkill));
    hud.setTractionBtnClick(() => this.use(() => skillSystem.getTractionSkill()), coolDown(tractionSkill));
  }

  /**
   * Who is bound would only waste it. Who still swings does it right after, as soon as that has worked: prey doesn't wait
   * until its hunter stands upright again.
   */
  private use(choose: () => BuffRecord | undefined): boolean | undefined {
    if (this.orders.get("SelSkill")?.isEffect) this.orders.takeBack("SelSkill");
    if (this.orders.isActing) return undefined;
    if (!this.player.attrSystem.hasBuff(BuffId.Bound)) return this.orders.useSkill(choose);
    this.match.screens.showTips("你被锁链困住了");
    return false;
  }

  /** Beginners would waste it where nobody lies, or falls at this moment. */
  private onCircleBtn(): boolean | undefined {
    const { match, player } = this;
    if (nearestFallen(player) || match.playerCampEntities.some(fallsNear(player, REACH)) || !learnsToHunt(match)) return this.use(() => player.skillSystem.getTransSkill());
    const isSomebodyDown = match.playerCampEntities.some(({ stateSystem }) => stateSystem.isDown);
    match.screens.showTips(isSomebodyDown ? "先走到倒下的人身边" : "先击倒一个人，再在旁边展开法阵");
    return false;
  }

  private onSkillBtn(): boolean | undefined {
    if (this.orders.get("AbsortTarget")) {
      this.match.screens.showTips("吸取灵魂时无法使用技能");
      return false;
    }
    return this.use(() => this.player.skillSystem.getGiftSkill());
  }

  private onCallBtnClick(): boolean | undefined {
    const { match, orders } = this;
    const [creature] = match.monsterEntities;
    if (orders.isActing) return undefined;
    if (orders.get("CallEntity")) return false;
    if (creature.inScene) {
      match.screens.showTips("你的帮手还在古堡里");
      return false;
    }
    match.gameViewMgr.showCallVideo(() => {
      if (match.curPhase !== MatchPhase.game) return;
      orders.give("CallEntity", creature);
      announce(match, { desc: "帮手正在赶来，它会替你找人", headType: 1 });
      match.player.dailySummon++;
    });
    return true;
  }
}
