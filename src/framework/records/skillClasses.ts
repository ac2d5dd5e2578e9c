import { classRegistry } from "../../engine/base/classRegistry.ts";
import type { BTNode } from "../tree/BTNode.ts";
import type { BTPrecondition } from "../tree/BTPrecondition.ts";
import type { Buff } from "./Buff.ts";

/** A node of a behaviour tree. */
export type ActionClass = new (precondition?: BTPrecondition | null) => BTNode;
export type BuffClass = new () => Buff;

/** Classes of skills and buffs by the id of their row. `src/skills/` registers them. Undefined without a class. */
export const skillClasses = {
  /** Use of a skill. */
  action: (skillId: number): ActionClass | undefined => classRegistry.get(`ReleaseSkill${skillId}`),
  /** Reaction to a hit by a skill. */
  reaction: (skillId: number): ActionClass | undefined => classRegistry.get(`BeHitAction${skillId}`),
  buff: (buffId: number): BuffClass | undefined => classRegistry.get(`BuffData${buffId}`),
};
