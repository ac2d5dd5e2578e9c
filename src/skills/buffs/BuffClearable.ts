import { BuffDataBase } from "./BuffDataBase.ts";

/** Stays until somebody takes it off, whatever its row says. */
export class BuffClearable extends BuffDataBase {
  override update(): void {}
}
