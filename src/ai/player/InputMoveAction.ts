import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { pullOn } from "../walking/pullOn.ts";
import { followStick } from "./followStick.ts";

/** Id of the catcher that tows without its hands. */
const MAGIC_TOWING_CATCHER = 2008;
/** Smallest free share of a step that counts as movement. */
const MOVEMENT_SHARE = 0.1;
/** Time without movement after which the running animation stops, in ms. */
const STOP_DELAY = 150;

/** Moves the player's character where the stick points. */
export class InputMoveAction extends RoleActionNode {
  private readonly input = this.slot("KeyBoradInput");
  /** ms of the match's clock at the last movement. */
  private movedAt = 0;

  override enter(): void {
    this.movedAt = matchTimer.now;
  }

  override execute(): BTStatus {
    const { entity } = this;
    const input = this.input.value!;
    entity.stateSystem.isSneak = input.click_SneakBtn;
    entity.stateSystem.isMove = !input.click_SneakBtn;
    const speed = entity.getSpeed();
    const free = followStick(entity, input, speed, this.isCatcher ? pullOn(entity) : undefined);
    if (free > MOVEMENT_SHARE) this.movedAt = matchTimer.now;
    if (matchTimer.now - this.movedAt < STOP_DELAY) this.animate(speed * free);
    else entity.playAni(input.click_SneakBtn ? AnimationTable.role.squat : AnimationTable.role.stand);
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
    const tows = this.isCatcher && TractionOther && entity.roleData.cfg.id !== MAGIC_TOWING_CATCHER;
    const ownClip = isSneak ? AnimationTable.role.walk_squat : AnimationTable.role.run;
    const clip = tows ? AnimationTable.monster.walk_qianyin : ownClip;
    entity.playAniAtPace(clip, entity.getRoleActAnimatorSpeed(speed, isSneak, true));
  }
}
