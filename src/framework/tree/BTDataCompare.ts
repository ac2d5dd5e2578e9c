import { BTDataPrecondition } from "./BTDataPrecondition.ts";

export type BTCompareType = "LessThan" | "GreaterThan" | "EqualTo";

/** Compares the number in a slot. False for an empty slot. */
export class BTDataCompare extends BTDataPrecondition {
  constructor(
    name: string,
    private readonly limit: number,
    private readonly type: BTCompareType,
  ) {
    super(name);
  }

  override check(): boolean {
    const value = this.value as number | null | undefined;
    if (value == null) return false;
    if (this.type === "LessThan") return value < this.limit;
    if (this.type === "GreaterThan") return value > this.limit;
    return value === this.limit;
  }
}
