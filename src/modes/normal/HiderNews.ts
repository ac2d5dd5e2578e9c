import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import { CRY_DELAY } from "../../systems/cry.ts";
import { playFrom } from "../../systems/playFrom.ts";
import type { NormalPattern } from "./NormalPattern.ts";

/** Time between the message of a fall and the call for help, in ms. */
const HELP_CALL_DELAY = 1000;

/** Shows what happens to hiders, and updates the player's controls after it. */
export class HiderNews {
  /** A circle takes the player's soul. */
  private isDrained = false;

  constructor(private readonly mode: NormalPattern) {
    const { match } = mode;
    match.listen(EventName.RoleFallDown, this, this.onRoleFallDown);
    match.listen(EventName.RoleTreatSuc, this, this.onRoleTreat);
    match.listen(EventName.RoleDead, this, this.onRoleDead);
    match.listen(EventName.RoleBecomePuppet, this, this.onRoleBecomePuppet);
    match.listen(EventName.MainRoleBeAbsorb, this, this.onMainRoleBeAbsorb);
  }

  private onRoleFallDown(hider: GameEntity): void {
    const { match } = this.mode;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
    if (hider === match.roleEntity) return this.onPlayerFallDown(hider);
    const name1 = hider.roleData.getName();
    announce(match, { desc: "玩家", name1, desc1: "被击倒了", headType: 2, type: 2 });
    matchTimer.once(HELP_CALL_DELAY, hider, () =>
      announce(match, { desc: "玩家", name1, desc1: "需要你的帮助", type: 2 }),
    );
  }

  private onPlayerFallDown(player: GameEntity): void {
    const { match } = this.mode;
    player.gameInfo.flag_failNoTreat = true;
    announce(match, { desc: "已经被击倒 ", isself: true, type: 2 });
    matchTimer.once(HELP_CALL_DELAY, player, () => announce(match, { desc: "等待队友救援", type: 2 }));
    playFrom(player, player.roleData.role.fallSound, {
      delay: CRY_DELAY,
      speed: player.roleData.role.throat,
      ducksOthers: true,
    });
    this.showSkills(false);
    // The player can crawl in any case.
    match.gameViewMgr.showRocker(true);
    match.gameViewMgr.updatePropBox(player.propSystem.suitPropEntities);
    this.mode.stopCheckObj();
  }

  private onRoleTreat(hider: GameEntity): void {
    const { match, controls } = this.mode;
    if (hider !== match.roleEntity) return;
    hider.gameInfo.flag_failNoTreat = false;
    SoundMgr.instance.stopSoundByName(hider.roleData.role.fallSound);
    match.gameViewMgr.showStrugleView(false);
    match.player.dailyStruggleOut++;
    this.mode.startCheckObj();
    match.gameViewMgr.showRocker(true);
    match.gameViewMgr.showSneakBtn(true);
    // The stick may still be in use.
    if (!controls.isRockerControl) controls.addRockerControl();
    this.showSkills(true);
  }

  /** Shows the player's defeat. The match ends when the player confirms it. */
  private onRoleDead(hider: GameEntity): void {
    const { match, controls } = this.mode;
    if (hider !== match.roleEntity) return;
    const hud = match.gameViewMgr;
    hud.showRocker(false);
    hud.showSneakBtn(false);
    controls.removeRockerControl();
    this.showSkills(false);
    hud.showStrugleView(false);
    hud.showRoleIndication(false);
    hud.setTipsLimitTime(false);
    // Tips would cover the message.
    match.screens.clearTips();
    hud.showGameFailView(true);
    hud.setGameFailBtnClick(() => {
      hud.showGameFailView(false);
      void this.mode.endInTheDark(false, 1000);
    });
  }

  private onRoleBecomePuppet(hider: GameEntity): void {
    const { match } = this.mode;
    if (hider === match.roleEntity) return;
    announce(match, { desc: "玩家", name1: hider.roleData.getName(), desc1: "变成了木偶", headType: 2, type: 2 });
  }

  /** Called in each tick while a circle takes the player's soul. */
  private onMainRoleBeAbsorb(): void {
    matchTimer.frameOnce(2, this, this.onDrainEnd);
    if (this.isDrained) return;
    this.isDrained = true;
    const { match, isEscapeToPortalState } = this.mode;
    const canBeHelped = match.hiderEntities.some((hider) => hider !== match.roleEntity && hider.stateSystem.isUp);
    if (canBeHelped || isEscapeToPortalState) match.gameViewMgr.showStrugleView(true);
  }

  private onDrainEnd(): void {
    this.isDrained = false;
    this.mode.match.gameViewMgr.showStrugleView(false);
  }

  private showSkills(show: boolean): void {
    const hud = this.mode.match.gameViewMgr;
    hud.showPropBoxWithAni(show);
    hud.showBuffBoxWithAni(show);
    hud.showSkillBtn(show);
    hud.showroleSelfSkillBtn(show);
  }
}
