import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

/** ms */
const PATIENCE = 1000;

/** The own skill of one hider: after a second of standing still it isn't seen, until it stirs or falls. */
export class Concealment {
  /** ms */
  private stillSince = matchTimer.now;

  constructor(private readonly entity: GameEntity) {}

  update(): void {
    const { entity } = this;
    const { stateSystem, attrSystem } = entity;
    const { isUp, isMove, isBeHit, beAttackMove, isControlMachine } = stateSystem;
    // Who only crouches stands still, too.
    const sneaksAlong = entity.curAniName === AnimationTable.role.walk_squat.name;
    const stirs = !isUp || isMove || sneaksAlong || isBeHit || beAttackMove || isControlMachine;
    if (stirs || !attrSystem.hasBuff(BuffId.Concealed)) this.stillSince = matchTimer.now;
    const isUnseen = matchTimer.now - this.stillSince > PATIENCE;
    if (isUnseen === stateSystem.isTransparent) return;
    stateSystem.isTransparent = isUnseen;
    entity.setStealthLook(isUnseen);
  }
}
