import { AppConfig } from "../core/AppConfig.ts";
import type { SkillRow } from "../core/tables/skill.ts";
import type { Node3D } from "../engine/space/Node3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { CareerKind } from "../framework/entity/CareerKind.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { speedStep } from "../framework/entity/speedStep.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";
import { nearestOn } from "../framework/geometry/nearestOn.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import type { BuffRecord } from "../framework/records/BuffRecord.ts";
import { difficultyOf } from "./difficultyOf.ts";

/** Prediction for a skill: the target's position when it lands, whether that is in reach, and whether it is ahead. */
export interface SkillPreJudgment {
  pos: Vector3;
  can: boolean;
  angle: boolean;
}

interface SkillUseCase {
  isUseful: boolean;
  target?: Node3D | undefined;
}

/** Movement between two checks below which a target stands still, in metres. */
const STILL_DISTANCE = 0.05;
/** Smallest distance for a blow, as a share of its reach. */
const MIN_REACH_SHARE = 0.2;
/** Upper limit of the smallest distance, in metres. */
const MIN_REACH_LIMIT = 2;
/** Distance at which two running characters collide, in metres. */
const COLLISION_DISTANCE = 0.8;
/** Largest health of a hider that needs a healer. */
const PATIENT_HEALTH = 500;
/** Range of the healer's skill, in metres. */
const HEALING_RANGE = 5;

/** Decides whether a computer character should use a skill now. */
export class SkillAim {
  private lastTarget: GameEntity | undefined;
  private readonly lastPlace = new Vector3();
  /** Factor on the distance from which it strikes. */
  private readonly reach: number;
  /** Factor on the angle within which it strikes. */
  private readonly width: number;

  constructor(private readonly entity: GameEntity) {
    const difficulty = difficultyOf(entity);
    this.reach = difficulty?.preAttackDistanceRangeMultiplier ?? 1;
    this.width = difficulty?.preAttackAngleRangeMultiplier ?? 1;
  }

  /** Aims ahead of a running target. */
  judge({ skillCfg }: BuffRecord, target: GameEntity): SkillPreJudgment {
    const { attackForwardTime, operantTime, predictionHitDistance, predictionHitAngle } = skillCfg!;
    const { transform } = target;
    const { position, forward } = this.entity.transform;
    const place = transform.position;
    const speed = this.speedOf(target, place);
    const lead = transform.forward.multiplyScalar((speed * (attackForwardTime + operantTime)) / speedStep);
    const goal = place.clone().add(lead);
    // A target that runs at the character gets no farther than there.
    const pos = nearestOn(place, goal, position).distanceTo(position) < COLLISION_DISTANCE ? place : goal;
    const distance = position.distanceTo(pos);
    const most = predictionHitDistance * this.reach;
    // A towed catcher can't step back for a blow, and others step back only once.
    const { stateSystem, skillSystem } = this.entity;
    const least =
      stateSystem.beTraction || skillSystem.stepBack.isOver ? 0 : Math.min(MIN_REACH_SHARE * most, MIN_REACH_LIMIT);
    const can = distance > least && distance < most;
    const angle = can || AppConfig.showPreDis ? VectorMath.getFacingAngle(forward, position, pos) : 0;
    if (AppConfig.showPreDis) this.showPrediction(skillCfg!, target, distance, angle);
    return { pos, can, angle: can && angle <= predictionHitAngle * this.width };
  }

  /** Speed in metres a tick. It is negative, since characters walk against their `forward`. */
  private speedOf(target: GameEntity, place: Vector3): number {
    const isStill = target === this.lastTarget && place.distanceTo(this.lastPlace) <= STILL_DISTANCE;
    this.lastTarget = target;
    this.lastPlace.copy(place);
    return target.stateSystem.isMove && !isStill ? target.getSpeed() : 0;
  }

  /** Whether the own skill of this kind of hider helps now, and its target. */
  findUse(): SkillUseCase {
    const { entity } = this;
    const [catcher] = entity.match.gameMgr.monsterCampEntities;
    // Skills don't affect a catcher that hasn't entered the match.
    if (!catcher?.sp || catcher.isPause || !entity.sp) return { isUseful: false };
    const way = catcher.sp.transform.position.sub(entity.sp.transform.position);
    const [distance, height] = [way.length(), Math.abs(way.y)];
    const isHunted = catcher.hatredSystem?.target === entity;
    const target = catcher.sp;
    switch (entity.CareerType) {
      case CareerKind.assault:
        return { isUseful: distance < 10 && height < 1, target };
      case CareerKind.reconnoitre:
        return { isUseful: distance > 20 && !isHunted, target };
      case CareerKind.Compression_resistance:
        return { isUseful: distance < 5 && height < 1 && isHunted, target };
      case CareerKind.bring_a_patient_out_of_danger:
        return this.findPatient();
      default:
        return { isUseful: entity.CareerType === CareerKind.auxiliary };
    }
  }

  /** The nearest point of the patrol on the side away from the target, or else the nearest one. */
  findPointBeyond(target: GameEntity): Vector3 | undefined {
    const { transform, bttree } = this.entity;
    const own = transform.position;
    const away = own.clone().sub(target.transform.position).setY(0).normalize();
    const patrol = bttree?.database.getDataByName("PatrolPathCfg")?.PathPoint ?? [];
    const points = patrol.map(({ position }) => new Vector3(...position));
    const beyond = points.filter((point) => point.clone().sub(own).setY(0).dot(away) > 0);
    const candidates = beyond.length ? beyond : points;
    return candidates.reduce<Vector3 | undefined>(
      (best, point) => (best && best.distanceTo(own) <= point.distanceTo(own) ? best : point),
      undefined,
    );
  }

  /** Shows developers the prediction. */
  private showPrediction(
    { predictionHitDistance, predictionHitAngle }: SkillRow,
    target: GameEntity,
    distance: number,
    angle: number,
  ): void {
    const { roleData, transform, match } = this.entity;
    if (roleData.type !== EntityType.Boss) return;
    const real = target.transform.position.distanceTo(transform.position);
    const distances = `与预测位置的距离：${distance.toFixed(2)} 实际距离：${real.toFixed(2)} 技能距离：${predictionHitDistance}`;
    match.gameViewMgr.showPreDis(`${distances}\n与预测位置的角度：${angle.toFixed(1)} 技能角度：${predictionHitAngle}`);
  }

  /** A hurt hider within the healer's range, which may be the healer itself. Fallen ones need a rescue instead. */
  private findPatient(): SkillUseCase {
    const own = this.entity.transform.position;
    const patient = this.entity.match.gameMgr.playerCampEntities.find(({ sp, attrSystem, stateSystem }) => {
      const canHeal = stateSystem.isUp && attrSystem.healthPoint <= PATIENT_HEALTH;
      return canHeal && sp && isInReach(sp.transform.position, own, HEALING_RANGE);
    });
    return { isUseful: patient !== undefined, target: patient?.sp };
  }
}
