import { chance } from "../../core/common/chance.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Places that a computer hider rules out, drawn among these of the list of machines: where none stands, but could. */
const RULED_OUT = 5;
const [FIRST_EMPTY, LAST_EMPTY] = [4, 23];

/** Shows the player where catchers and machines are. A computer hider rules out some places where it needn't look. */
export class ReleaseSkill700501 extends OwnSkillAction {
  protected override begin(use: SkillUse): void {
    super.begin(use);
    if (this.isMainRole()) return;
    const { selfMachineMState } = this.entity.memorySystem;
    for (let i = 0; i < RULED_OUT; i++) {
      const machine = selfMachineMState[chance.IntRange(FIRST_EMPTY, LAST_EMPTY)];
      if (machine) machine.memoryState = MachineState.triggered;
    }
  }
}
