import { BuffId } from "../../framework/records/BuffId.ts";
import { ThrowingSkill } from "./ThrowingSkill.ts";

/** A gaze of death that marks the first one it meets. */
export class MountedBulletSkill extends ThrowingSkill {
  protected override readonly lift = 1;
  protected override readonly manner = { mostHeight: 1.8, spares: BuffId.Doomed };
}
