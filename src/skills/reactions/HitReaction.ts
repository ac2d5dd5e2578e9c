import { RoleActionNode } from "../../ai/RoleActionNode.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { Slide } from "../Slide.ts";

/** Share of a turn in each tick. */
const TURN = 0.1;
/** Metres towards who struck, and above the feet; ms. */
const EFFECT_AHEAD = 0.2;
const EFFECT_HEIGHT = 0.8;
const EFFECT_LIFE = 3000;

/** Reels from the last hit: is pushed away and turns to where it is pushed. Ends when the skill system says so. */
export abstract class HitReaction extends RoleActionNode {
  private way: Vector3 | undefined;
  private push: Slide | undefined;

  override enter(): void {
    const hit = this.entity.skillSystem.lastBeAttkSkill;
    if (!hit?.skillCfg) return;
    const { originEntity, skillCfg } = hit;
    this.playHit();
    // A failed machine throws backwards: against the look, along the model's `forward`.
    const thrower = hit.extra.isMachineFailResile ? undefined : originEntity;
    this.way = thrower?.sp?.transform.forward.negate() ?? this.entity.sp!.transform.forward;
    this.push = this.pushOf(skillCfg, this.way);
    if (thrower) this.showHit(skillCfg, thrower);
  }

  override execute(): BTStatus {
    if (this.way && this.push) {
      faceAlong(this.entity.sp!.transform, this.way, TURN);
      this.push.advance();
    }
    return super.execute();
  }

  override exit(): void {
    this.way = this.push = undefined;
  }

  protected abstract playHit(): void;

  private pushOf({ hitlSlidingDistance, hitlSlidingTime }: SkillRow, way: Vector3): Slide | undefined {
    if (!hitlSlidingDistance || hitlSlidingTime <= 1) return undefined;
    return new Slide(this.entity, way, hitlSlidingDistance, hitlSlidingDistance / hitlSlidingTime, (hitlSlidingTime - 1) * 2);
  }

  private showHit({ id }: SkillRow, thrower: GameEntity): void {
    const { instance: tables } = ConfigMgr;
    const { position } = this.entity.sp!.transform;
    const towards = thrower.sp?.transform.position.sub(position).normalize();
    if (towards) position.addScaledVector(towards, EFFECT_AHEAD);
    position.y += EFFECT_HEIGHT;
    const [name, path] = [tables.getSkillHitEffectNameById(id), tables.getSkillHitEffectUrlById(id)];
    void this.match.mapMgr.showEffectForTimeByName(name, path, position, EFFECT_LIFE);
  }
}
