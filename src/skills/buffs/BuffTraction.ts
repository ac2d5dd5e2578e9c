import { BuffDataBase } from "./BuffDataBase.ts";

/** Pull for each unit of the row's first value, in metres per tick. */
const PULL_UNIT = 0.02;

/** Held back by the called robot, as long as it is near. `stateSystem.pullSpeed` slows the carrier's steps. */
export class BuffTraction extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.beTraction = true;
    stateSystem.pullSpeed = (this.effects[0].effectValue1 as number) * PULL_UNIT;
    this.undo(() => (stateSystem.beTraction = false));
  }

  override update(): void {
    super.update();
    if (!this.holds()) this.breakOff();
  }

  /** Distance at which the hold breaks, in metres. */
  protected get breakDistance(): number {
    return this.effects[0].effectValue2 as number;
  }

  protected breakOff(): void {
    this.targetEntity.attrSystem.removeBuffById(this.cfg.id);
  }

  protected holds(): boolean {
    const [puller, pulled] = [this.originEntity.sp, this.targetEntity.sp];
    return !!puller && !!pulled && puller.transform.position.distanceTo(pulled.transform.position) < this.breakDistance;
  }
}
