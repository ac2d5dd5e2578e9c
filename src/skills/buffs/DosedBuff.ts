import { BuffDataBase } from "./BuffDataBase.ts";

/** A buff that calls `work` at the end of each interval. */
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

  /** In ms; 0: never works. */
  protected get interval(): number {
    return this.cfg.buffIntervalTime;
  }

  protected abstract work(): void;
}
