import type { HatredSystem } from "../HatredSystem.ts";
import { HatredSource } from "./HatredSource.ts";

const FULL = 1000;

/** Who fills a machine while it is heard or seen. */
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
    const share = (bttree?.database.getDataByName("TargetMahine")?.waterPro ?? 0) / FULL;
    this.rise(i, share * this.row.coeffi_1 + this.row.coeffi_2);
  }
}
