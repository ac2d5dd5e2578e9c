import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MaterialKind } from "../../framework/entity/modelMaterialSets.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** Distance up to which crystals keep their size, in metres. Farther ones are enlarged to look as big as there. */
const FULL_SIZE_DISTANCE = 9;
const MAX_CRYSTAL_SCALE = 5;

/** The parts of a machine that shine through walls: all but its foot. */
function partsOf({ sp }: MachineObject): MeshNode3D[] {
  const [frame, crystals] = sp.children;
  const parts = [...(frame?.children ?? []), ...(crystals?.children.slice(1) ?? [])];
  return parts.filter((part) => part instanceof MeshNode3D);
}

/** Deduction: the player sees hunters and machines through walls. */
export class BuffIndexedEffect extends BuffDataBase {
  private showsHunters = false;
  /** The shown crystals with their normal scale. */
  private readonly crystals = new Map<MeshNode3D, Vector3>();

  override enter(): void {
    super.enter();
    if (!this.targetEntity.isMainRole) return;
    const [hunters, machines] = this.effects[0].effectValue1 as number[];
    if (hunters) {
      this.showsHunters = true;
      this.undo(() => this.markHunters((this.showsHunters = false)));
    }
    if (machines) {
      this.showMachines("PerXrayMat");
      this.undo(() => this.showMachines("DefaultMat"));
    }
  }

  override update(): void {
    super.update();
    if (this.showsHunters) this.markHunters(true);
    const { position } = this.targetEntity.transform;
    for (const [{ transform }, normalScale] of this.crystals) {
      const scale = transform.position.distanceTo(position) / FULL_SIZE_DISTANCE;
      transform.localScale = normalScale.clone().multiplyScalar(Math.min(MAX_CRYSTAL_SCALE, Math.max(1, scale)));
    }
  }

  /** Places or removes the marks of all hunters. */
  private markHunters(show: boolean): void {
    for (const hunter of this.gameMgr.monsterCampEntities) {
      this.gameViewMgr.setTipIconAlphainHide(true, this.targetEntity, hunter, show && hunter.inScene, true);
    }
  }

  private showMachines(kind: MaterialKind): void {
    for (const [{ transform }, normalScale] of this.crystals) if (transform) transform.localScale = normalScale;
    this.crystals.clear();
    for (const machine of this.gameMgr.machines) {
      const isOpen = machine.state !== MachineState.triggered;
      for (const part of partsOf(machine)) {
        machine.changeMat(kind, part);
        if (isOpen && kind !== "DefaultMat") this.crystals.set(part, part.transform.localScale);
      }
    }
  }
}
