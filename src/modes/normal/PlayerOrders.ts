import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { SlotValues } from "../../framework/tree/SlotValues.ts";

/** What the player has told its character to do, as the character's tree reads it. */
export class PlayerOrders {
  constructor(private readonly player: GameEntity) {}

  get<Name extends keyof SlotValues>(name: Name): SlotValues[Name] | undefined {
    return (this.player.bttree!.database.getDataByName(name) as SlotValues[Name] | null | undefined) ?? undefined;
  }

  give<Name extends keyof SlotValues>(name: Name, value: SlotValues[Name]): void {
    this.player.bttree!.database.setData(name, value as never);
  }

  /** Goes into a hide point, or comes out. */
  get hides(): boolean {
    return !!(this.get("TargetHidePoint") ?? this.get("ExTargetHidePoint"));
  }

  /** Down, dead, gone, held, or thrown back. */
  get isHelpless(): boolean {
    const { isFall, isDead, isClear, isAbsorb, beAttackMove } = this.player.stateSystem;
    return isFall || isDead || isClear || isAbsorb || beAttackMove || this.player.attrSystem.healthPoint === 0;
  }
}
