import { BuffId } from "../../framework/records/BuffId.ts";
import { ThrowingSkill } from "./ThrowingSkill.ts";

/** A stick that whirls through everybody in its way and leaves them dizzy. */
export class BossBulletSkill extends ThrowingSkill {
  protected override readonly manner = { mostHeight: 1.8, isBox: true, lift: 1, spares: BuffId.Stunned };
}
