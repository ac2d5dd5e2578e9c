import { BuffDataBase } from "./BuffDataBase.ts";

/** Works at the end of each interval. */
export abstract class DosedBuff extends BuffDataBase {
  private doses = 0;

  override enter(): void {
    super.enter();
    this.doses = 0;
  }

  override update(): void {
    super.update();
    const { interval } = this;
    if (!interval || this.passed < (this.doses + 1) * interval) return;
    this.doses++;
    this.work();
  }

  /** ms; 0: never */
  protected get interval(): number {
    return this.cfg.buffIntervalTime;
  }

  protected abstract work(): void;
}
