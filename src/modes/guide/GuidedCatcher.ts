import { SoundMgr } from "../../core/SoundMgr.ts";
import type { PatrolRow } from "../../core/tables/scenesInfo.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";

/** Metres: the player is in danger, or out of it; the catcher is nearly, and quite, at the end of its way. */
const DANGER = 10;
const SAFE = 16;
const NEARLY = 10;
const THERE = 1;

/** Metres from who hides at which it notices that somebody does. */
const NOTICES = 4;

/** Shows what a catcher is: it walks its way once, frightens who hides beside it, hunts whom it sees, and stays at the end. */
export class GuidedCatcher {
  readonly entity: GameEntity;
  /** It has gone by: a good moment to leave one's hide point. */
  isGone = false;
  private hasPassed = false;
  private hasFrightened = false;
  private readonly end: Vector3;

  constructor(private readonly match: Match) {
    this.entity = match.bossMonsterEntities[0];
    const way = this.entity.mind.database.getDataByName("PatrolPathCfg") as PatrolRow;
    this.end = new Vector3(...way.PathPoint.at(-1)!.position);
    this.entity.inScene = false;
    match.mapMgr.guideBossEntity = this.entity.sp;
  }

  appear(): void {
    this.entity.inScene = this.entity.model.active = this.entity.checkOb = true;
  }

  taunt(): void {
    this.entity.playAni(AnimationTable.monster.taunt);
    SoundMgr.instance.playSoundByName(this.entity.roleData.monsterSkin.appearanceSound);
  }

  walk(): void {
    this.isGone = this.hasPassed = this.hasFrightened = false;
    this.entity.mind.database.setData("MonsterStandBy", false);
    this.entity.setPause(false);
    matchTimer.frameLoop(1, this, this.watch);
  }

  rest(): void {
    matchTimer.clearAll(this);
    this.entity.setPause(true);
    this.match.gameViewMgr.showRedScreenEffect(false);
  }

  backToStart(): void {
    const { hatredSystem, mind, transform, bornPosData } = this.entity;
    this.rest();
    hatredSystem.clearAllHatred();
    mind.reset();
    transform.position = bornPosData.pos;
    transform.rotationEuler = bornPosData.rotation;
    this.entity.playAni(AnimationTable.monster.stand, false);
  }

  private watch(): void {
    const { transform, mind } = this.entity;
    const player = this.match.roleEntity;
    const left = transform.position.distanceTo(this.end);
    const { isHide } = player.stateSystem;
    const distance = transform.position.distanceTo(player.transform.position);
    const isNear = distance <= DANGER;
    this.hasPassed ||= isNear && isHide;
    this.isGone ||= left < NEARLY || (this.hasPassed && distance > SAFE);
    if (left < THERE) mind.database.setData("MonsterStandBy", true);
    this.match.gameViewMgr.showRedScreenEffect(isNear && !isHide);
    if (this.hasFrightened || !isHide || distance > NOTICES) return;
    this.hasFrightened = true;
    mind.database.setData("ScareTarget", player);
  }
}
