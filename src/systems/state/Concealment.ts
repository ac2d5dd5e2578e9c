import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";

/** Time without movement before a character becomes invisible, in ms. */
const STILL_TIME = 1000;

/** Own skill of a hider: it becomes invisible while it doesn't move. */
export class Concealment {
  /** ms of the match's clock since when it hasn't moved. */
  private stillSince = matchTimer.now;

  constructor(private readonly entity: GameEntity) {}

  update(): void {
    const { entity } = this;
    const { stateSystem, attrSystem } = entity;
    const { isUp, isMove, isBeHit, beAttackMove, isControlMachine } = stateSystem;
    // Crouching without walking isn't a movement.
    const walksCrouched = entity.curAniName === AnimationTable.role.walk_squat.name;
    const moves = !isUp || isMove || walksCrouched || isBeHit || beAttackMove || isControlMachine;
    if (moves || !attrSystem.hasBuff(BuffId.Concealed)) this.stillSince = matchTimer.now;
    const isUnseen = matchTimer.now - this.stillSince > STILL_TIME;
    if (isUnseen === stateSystem.isTransparent) return;
    stateSystem.isTransparent = isUnseen;
    entity.setStealthLook(isUnseen);
  }
}
