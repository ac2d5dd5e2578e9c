import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { MaterialKind } from "../../framework/entity/modelMaterialSets.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** The parts that shine through walls: not the first one, the machine's foot. */
function wear(machine: MachineObject, kind: MaterialKind): void {
  const [frame, crystals] = machine.sp.children;
  const parts = [...(frame?.children ?? []), ...(crystals?.children.slice(1) ?? [])];
  for (const part of parts) if (part instanceof MeshNode3D) machine.changeMat(kind, part);
}

/** Deduction: the player sees where catchers and machines are. */
export class BuffIndexedEffect extends BuffDataBase {
  private showsMonsters = false;

  override enter(): void {
    super.enter();
    if (!this.targetEntity.isMainRole) return;
    const [monsters, machines] = this.effects[0].effectValue1 as number[];
    if (monsters) {
      this.showsMonsters = true;
      this.undo(() => this.markMonsters((this.showsMonsters = false)));
    }
    if (machines) {
      this.showMachines("PerXrayMat");
      this.undo(() => this.showMachines("DefaultMat"));
    }
  }

  /** Marks are placed anew in each tick. */
  override update(): void {
    super.update();
    if (this.showsMonsters) this.markMonsters(true);
  }

  private markMonsters(show: boolean): void {
    for (const monster of this.gameMgr.monsterCampEntities) {
      this.gameViewMgr.setTipIconAlphainHide(true, this.targetEntity, monster, show && monster.inScene, true);
    }
  }

  private showMachines(kind: MaterialKind): void {
    for (const machine of this.gameMgr.machines) wear(machine, kind);
  }
}
