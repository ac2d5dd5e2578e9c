import { BuffDataBase } from "./BuffDataBase.ts";

/** Metres a tick for each unit of the row's value. */
const PULL = 0.02;

/** Held back by the called robot until it falls behind. Whoever lets the carrier walk pulls it along. */
export class BuffTraction extends BuffDataBase {
  /** Metres at which the hold breaks. */
  protected readonly limit: number = 3;

  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.beTraction = true;
    stateSystem.pullSpeed = (this.effects[0].effectValue1 as number) * PULL;
    this.undo(() => (stateSystem.beTraction = false));
  }

  override update(): void {
    super.update();
    if (!this.holds()) this.breakOff();
  }

  protected breakOff(): void {
    this.targetEntity.attrSystem.removeBuffById(this.cfg.id);
  }

  protected holds(): boolean {
    const [puller, pulled] = [this.originEntity.sp, this.targetEntity.sp];
    return !!puller && !!pulled && puller.transform.position.distanceTo(pulled.transform.position) < this.limit;
  }
}
