import { chance } from "../../core/common/chance.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Shows the player where catchers and machines are. A computer hider rules out some places where it needn't look. */
export class ReleaseSkill700501 extends OwnSkillAction {
  protected override begin(use: SkillUse): void {
    super.begin(use);
    if (this.isMainRole()) return;
    const { selfMachineMState } = this.entity.memorySystem;
    for (let i = 0; i < 5; i++) {
      const machine = selfMachineMState[chance.IntRange(4, 23)];
      if (machine) machine.memoryState = MachineState.triggered;
    }
  }
}
