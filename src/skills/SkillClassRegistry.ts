import { type AnyClass, classRegistry } from "../engine/base/classRegistry.ts";
import { areas } from "./areas.ts";

function register(prefix: string, classes: Readonly<Record<number, AnyClass>> = {}): void {
  for (const [id, type] of Object.entries(classes)) classRegistry.register(prefix + id, type);
}

/** Makes all classes of `areas` known by the names under which trees and skill records look for them. */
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
