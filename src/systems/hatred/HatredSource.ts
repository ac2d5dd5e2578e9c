import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { EnmityTriggerRow } from "../../core/tables/enmityTrigger.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { HatredSystem } from "../HatredSystem.ts";

/** Hatred for one reason, for each target. It rises at once, and fades linearly when the reason is gone. */
export abstract class HatredSource {
  /** Rounded down to two decimals. */
  readonly hatredValues: number[];
  readonly row: EnmityTriggerRow;
  /** Hatred at the beginning of its fading. */
  private readonly marks: number[];
  /** ms of the match's clock at which the fading began; undefined before. */
  private readonly fadingSince: (number | undefined)[];

  constructor(
    protected readonly sys: HatredSystem,
    rowId: number,
  ) {
    this.row = ConfigMgr.instance.getEnmityTriggerCfg()[rowId];
    this.hatredValues = sys.targets.map(() => 0);
    this.marks = sys.targets.map(() => 0);
    this.fadingSince = sys.targets.map(() => undefined);
  }

  /** Begins fading from the present value. */
  markDampingValue(i: number): void {
    this.marks[i] = this.hatredValues[i];
    this.fadingSince[i] = matchTimer.now;
  }

  /** Sets the hatred to a share of its value at the beginning of its fading. */
  damping(share: number, i: number): void {
    this.publish(i, this.marks[i] * share);
  }

  clearAllValues(i: number): void {
    this.hatredValues[i] = this.marks[i] = 0;
  }

  setMaxValue(i: number): void {
    this.rise(i, this.row.enmityMax);
  }

  protected rise(i: number, value: number): void {
    this.fadingSince[i] = undefined;
    this.publish(i, value);
  }

  protected fade(i: number): void {
    if (this.fadingSince[i] === undefined) this.markDampingValue(i);
    const { attenuationTime } = this.row;
    const passed = matchTimer.now - this.fadingSince[i]!;
    this.damping(passed < attenuationTime ? 1 - passed / attenuationTime : 0, i);
  }

  /** Hatred for a distance. It grows with the nearness. */
  protected nearness(i: number): number {
    const { coeffi_1, coeffi_2, coeffi_3, coeffi_4, coeffi_5 } = this.row;
    return (coeffi_1 + coeffi_2 * this.sys.disToTargets[i]) ** coeffi_3 * coeffi_4 + coeffi_5;
  }

  private publish(i: number, value: number): void {
    this.hatredValues[i] = Math.floor(Math.min(Math.max(value, 0), this.row.enmityMax) * 100) / 100;
  }
}
