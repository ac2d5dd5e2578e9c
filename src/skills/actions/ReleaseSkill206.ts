import { BuffId } from "../../framework/records/BuffId.ts";
import { ThrowingSkill } from "./ThrowingSkill.ts";

/** A rain of blood that creeps along the floor. */
export class ReleaseSkill206 extends ThrowingSkill {
  protected override readonly manner = { mostHeight: 0.5, creeps: true, isSilent: true, spares: BuffId.Slowed };
}
