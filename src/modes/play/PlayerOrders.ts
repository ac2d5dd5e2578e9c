import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import type { SlotValues } from "../../framework/tree/SlotValues.ts";

/** The player's orders for its character, in the database of its tree. */
export class PlayerOrders {
  /** A skill begins in the next tick. */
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

  /** Whether a skill is waiting or running. */
  get isActing(): boolean {
    return this.isOrdering || !!(this.get("SelSkill") ?? this.get("roleSelfSkill"));
  }

  /** Orders a skill for the next tick. Returns false if there is none, or another one is waiting or running. */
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

  /** Whether the character enters, uses or leaves a hide point. */
  get hides(): boolean {
    return !!(this.get("TargetHidePoint") ?? this.get("ExTargetHidePoint"));
  }

  /** Orders it to leave the hide point. Returns false if it isn't in one. */
  comeOut(): boolean {
    const hidePoint = this.get("TargetHidePoint");
    if (!hidePoint || !this.player.stateSystem.isHide) return false;
    this.give("ExTargetHidePoint", hidePoint);
    return true;
  }

  /** Whether it stands, and no catcher controls it. */
  get isFree(): boolean {
    const { stateSystem, attrSystem } = this.player;
    return stateSystem.isUp && !stateSystem.isBeControl && attrSystem.healthPoint > 0;
  }

  /** Whether it can follow an order at once. */
  get canAct(): boolean {
    const { stateSystem, skillSystem } = this.player;
    return this.isFree && !stateSystem.isAbsorb && !stateSystem.beAttackMove && !skillSystem.lastBeAttkSkill;
  }
}
