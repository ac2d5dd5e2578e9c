import { chance } from "../../core/common/chance.ts";
import type { PropRow } from "../../core/tables/prop.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MapService } from "../../framework/match/MapService.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";

/** Upper height of a floating prop above its position, in metres. */
const MAX_HEIGHT = 2;
/** Lower height in metres. */
const MIN_HEIGHT = 1.5;
/** Range of the first rise's duration, in ms. It is random, so that props float differently. */
const FIRST_RISE_TIME = [800, 2000] as const;
/** Duration of each later movement in ms. */
const MOVEMENT_TIME = 2000;

/** A prop, which a character carries, or which floats until it is picked up. */
export class PropItem implements PropObject {
  /** Created when it is dropped for the first time. */
  sp: Node3D | undefined;
  _index = 0;
  skillData: BuffRecord | undefined;
  private owener: GameEntity | undefined;
  /** Position of the model. */
  private readonly tempPos = new Vector3();

  constructor(
    private readonly mapMgr: MapService,
    readonly cfg: PropRow,
  ) {}

  canPick(): boolean {
    return !this.owener;
  }

  bindOwener(entity: GameEntity): void {
    this.owener = entity;
    const { skillID } = this.cfg;
    this.skillData = skillID === undefined ? undefined : skillRecords.ofSkill(skillID, entity);
  }

  unBindOwener(): void {
    this.owener = undefined;
  }

  showSp(visible: boolean): void {
    if (!this.sp) return;
    this.sp.active = visible;
    if (!visible) matchTweens.stopAll(this.tempPos);
  }

  showFloatAni({ x, y, z }: Vector3): void {
    this.sp ??= this.mapMgr.curMap.scene3d.addChild(this.mapMgr.createPropModel(this.cfg.id));
    this.tempPos.set(x, y, z);
    this.sp.transform.position = this.tempPos;
    this.showSp(true);
    matchTweens.stopAll(this.tempPos);
    this.floatTo(y + MAX_HEIGHT, y + MIN_HEIGHT, chance.RandomNum(...FIRST_RISE_TIME));
  }

  recover(): void {
    matchTweens.stopAll(this.tempPos);
    this.mapMgr.recoverEffect(this.sp);
    this.sp = undefined;
  }

  /** Moves it up and down endlessly. */
  private floatTo(y: number, next: number, time: number): void {
    matchTweens.to(this.tempPos, { y }, time, {
      ease: Ease.sineInOut,
      onStep: () => (this.sp!.transform.position = this.tempPos),
      onDone: () => this.floatTo(next, y, MOVEMENT_TIME),
    });
  }
}
