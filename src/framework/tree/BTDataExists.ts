import { BTDataPrecondition } from "./BTDataPrecondition.ts";

export type BTExistType = "NotNull" | "Null";

/** True while a slot holds a value, or while it is empty. */
export class BTDataExists extends BTDataPrecondition {
  constructor(
    name: string,
    private readonly type: BTExistType,
  ) {
    super(name);
  }

  override check(): boolean {
    return (this.value != null) === (this.type === "NotNull");
  }
}
