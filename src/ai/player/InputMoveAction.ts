import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { pullOn } from "../walking/pullOn.ts";
import { followStick } from "./followStick.ts";

/** Tows by a skill that leaves its hands free. */
const HANDS_FREE = 2008;

/** The player's character goes where the stick points. */
export class InputMoveAction extends RoleActionNode {
  private readonly input = this.slot("KeyBoradInput");

  override execute(): BTStatus {
    const { entity } = this;
    const input = this.input.value!;
    entity.stateSystem.isSneak = input.click_SneakBtn;
    entity.stateSystem.isMove = !input.click_SneakBtn;
    const speed = entity.getSpeed();
    this.animate(speed);
    followStick(entity, input, speed, this.isCatcher ? pullOn(entity) : undefined);
    return BTStatus.Running;
  }

  override exit(): void {
    this.entity.stateSystem.isMove = false;
  }

  private get isCatcher(): boolean {
    return this.entity.roleData.type === EntityType.Boss;
  }

  private animate(speed: number): void {
    const { entity } = this;
    const { isSneak, TractionOther } = entity.stateSystem;
    const tows = this.isCatcher && TractionOther && entity.roleData.cfg.id !== HANDS_FREE;
    const ownClip = isSneak ? AnimationTable.role.walk_squat : AnimationTable.role.run;
    const clip = tows ? AnimationTable.monster.walk_qianyin : ownClip;
    entity.playAniAtPace(clip, entity.getRoleActAnimatorSpeed(speed, isSneak, true));
  }
}
