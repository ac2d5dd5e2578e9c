import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { clipSpeed } from "../../framework/entity/clipSpeed.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { followStick } from "../player/followStick.ts";
import { dropProps } from "../props/dropProps.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { pullOn } from "../walking/pullOn.ts";
import { lieDown } from "./lieDown.ts";

/** Effect that heals the doll's owner. */
const HEALING_EFFECT = 3020601;
/** `buffStateType` of buffs that others have given to the owner. */
const HARMFUL_STATES = new Set([1, 2]);

/** Moves a fallen hider to its doll, where it gets up. Returns false without a doll. */
function getUpAtDoll(entity: GameEntity): boolean {
  const { attrSystem, stateSystem, transform } = entity;
  const buff = attrSystem.buffs.find(({ cfg }) => cfg.id === BuffId.Doll);
  if (!buff || stateSystem.skillFall) return false;
  if (buff.doll) transform.position = buff.doll.transform.position;
  attrSystem.countHp(ConfigMgr.instance.getEffectCfgById(HEALING_EFFECT)!.effectValue1 as number);
  stateSystem.isFall = false;
  const ended = attrSystem.buffs.filter(({ cfg }) => cfg.id === BuffId.Doll || HARMFUL_STATES.has(cfg.buffStateType));
  for (const { cfg } of ended) attrSystem.removeBuffById(cfg.id);
  GlobalEvents.instance.event(EventName.UpdateHeadIcon, entity);
  return true;
}

/** The player's fallen hider drops its props, and crawls where the stick points. */
export class RoleCrawlAction extends RoleActionNode {
  private readonly input = this.slot("KeyBoradInput");

  override enter(): void {
    const { entity, match } = this;
    if (entity.isMainRole) this.trackEvent(ReportedAction.fall, entity.roleData.skinCfg.id);
    entity.stateSystem.isSneak = false;
    if (getUpAtDoll(entity)) return;
    match.mapMgr.cameraScript.setTarget(entity.model, "fall");
    this.showSkills(false);
    dropProps(entity);
    lieDown(entity);
  }

  override execute(): BTStatus {
    const { entity } = this;
    const { stateSystem, roleData } = entity;
    const input = this.input.value!;
    const isHeld = stateSystem.isBeTreat || stateSystem.isStruggling;
    stateSystem.isMove = !isHeld && input.rockerPer > 0;
    const pull = isHeld ? undefined : pullOn(entity);
    const speed = entity.getSpeed() * (pull ? roleData.cfg.tractionRatio1 : 1);
    if (stateSystem.isMove) entity.playAniAtPace(AnimationTable.role.walk_crawl, clipSpeed(speed, "roleCrawl"));
    else entity.playAni(AnimationTable.role.fall);
    if (!isHeld) followStick(entity, input, speed, pull);
    return BTStatus.Running;
  }

  override exit(): void {
    const { entity } = this;
    entity.stateSystem.isFall = entity.stateSystem.skillFall = false;
    this.match.mapMgr.cameraScript.setTarget(entity.model);
    // A hider that is out of the match has no skills any more.
    if (!entity.stateSystem.isOut) this.showSkills(true);
  }

  private showSkills(show: boolean): void {
    const hud = this.match.gameViewMgr;
    hud.showSkillBtn(show);
    hud.showroleSelfSkillBtn(show);
    hud.showSneakBtn(show);
    hud.showPropBox(show);
  }
}
