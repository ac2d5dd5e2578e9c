import { giveBackHealth } from "../../ai/rescue/giveBackHealth.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { CastlePattern } from "../CastlePattern.ts";
import { GuideLine } from "./GuideLine.ts";

/** Length of a sprint in metres. */
const SPRINT_DISTANCE = 0.5;
/** Factor on the player's speed. */
const FAST_SPEED = 3;
/** Change of health that always kills. */
const DEADLY_DAMAGE = -100_000;

/** Developers' functions in a running match. */
export class DebugTools {
  private followed = 0;
  private readonly guideLine: GuideLine;

  constructor(private readonly mode: CastlePattern) {
    this.guideLine = new GuideLine(mode.match);
  }

  /** Connects the buttons of the panel. */
  bindPanel(): void {
    const hud = this.mode.match.gameViewMgr;
    hud.setGuideLineBtnClick(() => this.guideLine.toggle());
    hud.setGetClick(() => this.gather());
    hud.setChangeClick(() => this.changeCam());
    hud.setSpeedClick(() => this.onSuperSpeed());
    hud.setSprintClick(() => this.onSprint());
    hud.setaiPauseClick((index, paused) => this.entityPause(index, paused));
    hud.setBossaiPauseClick(() => this.onBossAiPause());
    hud.setreviveHpClick(() => this.reviveHp());
  }

  drawGuideLine(): void {
    this.guideLine.toggle();
  }

  /** Moves the camera to the next character. */
  changeCam(): void {
    const { roleAIEntities, bossMonsterEntities, roleEntity } = this.mode.match;
    const everybody = [...new Set([roleEntity, ...roleAIEntities, ...bossMonsterEntities])];
    this.followed = (this.followed + 1) % everybody.length;
    this.follow(everybody[this.followed]);
  }

  follow({ model }: GameEntity): void {
    this.mode.match.mapMgr.cameraScript.setTarget(model);
  }

  /** Toggles the pause without `paused`. */
  entityPause(index: number, paused?: boolean): void {
    const hider = this.mode.match.playerCampEntities[index];
    hider?.setPause(paused ?? !hider.isPause);
  }

  onBossAiPause(): void {
    const [catcher] = this.mode.match.bossMonsterEntities;
    catcher.setPause(!catcher.isPause);
    catcher.model.active = true;
  }

  onSuperSpeed(): void {
    const { attrSystem } = this.player;
    attrSystem.speedPer = attrSystem.speedPer === FAST_SPEED ? 1 : FAST_SPEED;
  }

  onSprint(): void {
    const { transform } = this.player;
    transform.translate(transform.forward.multiplyScalar(-SPRINT_DISTANCE), false);
  }

  /** Moves the player. In metres. */
  nudge(x: number, y: number, z: number): void {
    this.player.transform.translate(new Vector3(x, y, z), false);
  }

  /** Moves all computer hiders, or the one with this index, to the catcher. */
  gather(index?: number): void {
    const { roleAIEntities, bossMonsterEntities } = this.mode.match;
    const { position } = bossMonsterEntities[0].transform;
    for (const [i, hider] of roleAIEntities.entries())
      if (index === undefined || i === index) hider.transform.position = position;
  }

  callCatcher(): void {
    this.mode.match.bossMonsterEntities[0].transform.position = this.player.transform.position;
  }

  goToGrail(): void {
    this.player.transform.position = this.mode.match.portal.checkPos;
  }

  reviveHp(): void {
    const { player } = this;
    giveBackHealth(player, 1);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, player);
    if (player.stateSystem.isFall) GlobalEvents.instance.event(EventName.RoleTreatSuc, player);
  }

  fell(victim: GameEntity | undefined = this.player): void {
    victim.attrSystem.countHp(DEADLY_DAMAGE, 2);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, victim);
  }

  private get player(): GameEntity {
    return this.mode.match.roleEntity;
  }
}
