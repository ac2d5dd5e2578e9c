import type { StickInput } from "../../framework/match/StickInput.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { pullOn } from "../walking/pullOn.ts";
import { stepsOf } from "../walking/stepsOf.ts";
import { steer } from "./steer.ts";

/** Tows by a skill that leaves its hands free. */
const HANDS_FREE = 2008;

/** The player's character goes where the stick points. */
export class InputMoveAction extends RoleActionNode {
  private readonly slotOfInput = this.slot("KeyBoradInput");

  override execute(): BTStatus {
    const { entity } = this;
    const { transform, stateSystem } = entity;
    const input = this.input;
    stateSystem.isSneak = input.click_SneakBtn;
    stateSystem.isMove = !input.click_SneakBtn;
    const speed = entity.getSpeed();
    this.animate(speed);
    const { x, z } = transform.rotationEuler;
    transform.rotationEuler = { x, y: input.rockerDeg + input.cameraRtY, z };
    const step = transform.forward.setY(0).setLength(-speed * input.rockerPer * stepsOf(entity)).negate();
    const pull = entity.roleData.type === EntityType.Boss ? pullOn(entity) : undefined;
    steer(entity, pull ? step.add(pull) : step);
    return BTStatus.Running;
  }

  override exit(): void {
    this.entity.stateSystem.isMove = false;
  }

  protected get input(): StickInput {
    return this.slotOfInput.value!;
  }

  private animate(speed: number): void {
    const { entity } = this;
    const { isSneak, TractionOther } = entity.stateSystem;
    const isCatcher = entity.roleData.type === EntityType.Boss;
    const tows = isCatcher && TractionOther && entity.roleData.cfg.id !== HANDS_FREE;
    const hiderClip = isSneak ? AnimationTable.role.walk_squat : AnimationTable.role.run;
    const clip = tows ? AnimationTable.monster.walk_qianyin : hiderClip;
    entity.playAni(clip, true, 0, false, false, entity.getRoleActAnimatorSpeed(speed, isSneak, true));
  }
}
