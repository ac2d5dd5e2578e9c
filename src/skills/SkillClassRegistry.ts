import { type AnyClass, classRegistry } from "../engine/base/classRegistry.ts";
import { areas } from "./areas.ts";

function register(prefix: string, classes: Readonly<Record<number, AnyClass>> = {}): void {
  for (const [id, type] of Object.entries(classes)) classRegistry.register(prefix + id, type);
}

/** Registers all classes of `areas` under a prefix and their id, such as "BuffData30101". */
export class SkillClassRegistry {
  static readonly instance = new SkillClassRegistry();

  /** Called once, before any match. */
  init(): void {
    for (const { actions, reactions, buffs } of areas) {
      register("ReleaseSkill", actions);
      register("BeHitAction", reactions);
      register("BuffData", buffs);
    }
  }
}
