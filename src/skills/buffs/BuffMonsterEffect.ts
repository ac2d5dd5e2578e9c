import { BuffDataBase } from "./BuffDataBase.ts";

/** True sight: the player sees catchers through walls. */
export class BuffMonsterEffect extends BuffDataBase {
  override enter(): void {
    super.enter();
    if (!this.targetEntity.isMainRole) return;
    const monsters = [...this.gameMgr.monsterCampEntities];
    for (const monster of monsters) monster.showThroughWalls(this, true, "SeeThroughMat");
    this.undo(() => {
      for (const monster of monsters) monster.showThroughWalls(this, false);
    });
  }
}
