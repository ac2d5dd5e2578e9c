import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { HatredSystem } from "../HatredSystem.ts";
import { HatredSource } from "./HatredSource.ts";

/** Hatred of hiders that work at a machine while they are heard or seen. */
export class MachineHatred extends HatredSource {
  constructor(sys: HatredSystem) {
    super(sys, 301);
  }

  updateItem(i: number, perceived: boolean): void {
    const { stateSystem, bttree } = this.sys.targets[i];
    if (!perceived || !stateSystem.isControlMachine) {
      this.fade(i);
      return;
    }
    const share = (bttree?.database.getDataByName("TargetMahine")?.waterPro ?? 0) / fullMachine;
    this.rise(i, share * this.row.coeffi_1 + this.row.coeffi_2);
  }
}
