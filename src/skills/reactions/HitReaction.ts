import { RoleActionNode } from "../../ai/RoleActionNode.ts";
import { debugLog } from "../../core/debugLog.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { pointAtStriker } from "../../systems/pointAtStriker.ts";
import { showHitOn } from "../../systems/showHitOn.ts";
import { Slide } from "../Slide.ts";

/** Share of the remaining turn made in each tick. */
const TURN_RATE = 0.6;
/** Distance from the middle of a hide point to its walls, in metres. */
const HIDE_POINT_RADIUS = 0.7;

/** Reaction to the last hit: the character is pushed away. The skill system ends it. */
export abstract class HitReaction extends RoleActionNode {
  private direction: Vector3 | undefined;
  private push: Slide | undefined;

  override enter(): void {
    const hit = this.entity.skillSystem.lastBeAttkSkill;
    if (!hit?.skillCfg) return;
    const { originEntity, skillCfg } = hit;
    debugLog(`技能${skillCfg.id}受击开始`);
    this.playHit();
    // A failed machine throws backwards, along the model's `forward`.
    const attacker = hit.extra.isMachineFailResile ? undefined : originEntity;
    this.direction = this.hidePointExit() ?? attacker?.sp?.transform.forward.negate() ?? this.entity.transform.forward;
    this.push = this.pushOf(skillCfg, this.direction);
    if (attacker?.sp) showHitOn(this.entity, skillCfg.id, attacker.sp);
    bodyLooks.strike(this.entity.sp);
    if (!this.isMainRole()) return;
    this.match.mapMgr.cameraScript.jolt(1);
    if (attacker?.sp) pointAtStriker(this.entity, attacker);
  }

  override execute(): BTStatus {
    if (this.direction && this.push) {
      faceAlong(this.entity.transform, this.direction, TURN_RATE);
      this.push.advance();
    }
    return super.execute();
  }

  override exit(): void {
    this.direction = this.push = undefined;
  }

  protected abstract playHit(): void;

  /** The direction of the door, for a hider that is struck while it climbs out of a hide point. */
  private hidePointExit(): Vector3 | undefined {
    const { position } = this.entity.transform;
    const hidePoint = this.match.gameMgr.hidePoints.find(
      ({ sp }) => sp.transform.position.distanceTo(position) < HIDE_POINT_RADIUS,
    );
    return hidePoint?.camera.transform.forward;
  }

  private pushOf({ hitlSlidingDistance, hitlSlidingTime }: SkillRow, direction: Vector3): Slide | undefined {
    if (!hitlSlidingDistance || hitlSlidingTime <= 1) return undefined;
    const step = hitlSlidingDistance / hitlSlidingTime;
    return new Slide(this.entity, direction, hitlSlidingDistance, step, (hitlSlidingTime - 1) * 2);
  }
}
