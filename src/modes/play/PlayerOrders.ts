import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import type { SlotValues } from "../../framework/tree/SlotValues.ts";

/** What the player has told its character to do, as the character's tree reads it. */
export class PlayerOrders {
  /** A skill is on its way, so that one tick takes one at the most. */
  private isOrdering = false;

  constructor(private readonly player: GameEntity) {}

  get<Name extends keyof SlotValues>(name: Name): SlotValues[Name] | undefined {
    return (this.player.mind.database.getDataByName(name) as SlotValues[Name] | null | undefined) ?? undefined;
  }

  give<Name extends keyof SlotValues>(name: Name, value: SlotValues[Name]): void {
    this.player.mind.database.setData(name, value as never);
  }

  takeBack(...names: (keyof SlotValues)[]): void {
    for (const name of names) this.player.mind.database.setData(name, null);
  }

  /** A skill waits or runs. */
  get isActing(): boolean {
    return this.isOrdering || !!(this.get("SelSkill") ?? this.get("roleSelfSkill"));
  }

  /** Orders a skill for the next tick. False when there is none, or another one waits or runs. */
  useSkill(choose: () => BuffRecord | undefined): boolean {
    if (this.isActing) return false;
    const record = choose();
    if (!record) return false;
    this.isOrdering = true;
    matchTimer.frameOnce(1, this, () => {
      this.isOrdering = false;
      this.give("SelSkill", record);
    });
    return true;
  }

  /** Goes into a hide point, or comes out. */
  get hides(): boolean {
    return !!(this.get("TargetHidePoint") ?? this.get("ExTargetHidePoint"));
  }

  /** Out of the hide point again. False when it sits in none. */
  comeOut(): boolean {
    const hidePoint = this.get("TargetHidePoint");
    if (!hidePoint || !this.player.stateSystem.isHide) return false;
    this.give("ExTargetHidePoint", hidePoint);
    return true;
  }

  /** On its own feet, and nobody leads it. */
  get isFree(): boolean {
    const { stateSystem, attrSystem } = this.player;
    return stateSystem.isUp && !stateSystem.isBeControl && attrSystem.healthPoint > 0;
  }

  /** What it is told otherwise would only come later. */
  get canAct(): boolean {
    const { stateSystem, skillSystem } = this.player;
    return this.isFree && !stateSystem.isAbsorb && !stateSystem.beAttackMove && !skillSystem.lastBeAttkSkill;
  }
}
