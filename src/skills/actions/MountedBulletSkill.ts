import { ThrowingSkill } from "./ThrowingSkill.ts";

/** A gaze of death that marks the first one it meets. */
export class MountedBulletSkill extends ThrowingSkill {
  protected override readonly manner = { mostHeight: 1.8, spares: 20801 };
}
