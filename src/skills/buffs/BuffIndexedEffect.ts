import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MaterialKind } from "../../framework/entity/modelMaterialSets.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Metres from which on crystals are shown as large as if they were so near, and at most how much larger. */
const CLEAR = 9;
const LARGEST = 5;

/** The parts that shine through walls: not the first one, the machine's foot. */
function partsOf({ sp }: MachineObject): MeshNode3D[] {
  const [frame, crystals] = sp.children;
  const parts = [...(frame?.children ?? []), ...(crystals?.children.slice(1) ?? [])];
  return parts.filter((part) => part instanceof MeshNode3D);
}

/** Deduction: the player sees where catchers and machines are. */
export class BuffIndexedEffect extends BuffDataBase {
  private showsMonsters = false;
  /** Crystals that are shown, and how large they are. */
  private readonly crystals = new Map<MeshNode3D, Vector3>();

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
    const eye = this.targetEntity.transform.position;
    for (const [{ transform }, size] of this.crystals) {
      transform.localScale = size.clone().multiplyScalar(Math.min(LARGEST, Math.max(1, transform.position.distanceTo(eye) / CLEAR)));
    }
  }

  private markMonsters(show: boolean): void {
    for (const monster of this.gameMgr.monsterCampEntities) {
      this.gameViewMgr.setTipIconAlphainHide(true, this.targetEntity, monster, show && monster.inScene, true);
    }
  }

  private showMachines(kind: MaterialKind): void {
    for (const [{ transform }, size] of this.crystals) if (transform) transform.localScale = size;
    this.crystals.clear();
    for (const machine of this.gameMgr.machines) {
      const waits = machine.state !== MachineState.triggered;
      for (const part of partsOf(machine)) {
        machine.changeMat(kind, part);
        if (waits && kind !== "DefaultMat") this.crystals.set(part, part.transform.localScale);
      }
    }
  }
}
