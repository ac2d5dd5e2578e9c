import { classRegistry } from "../../engine/base/classRegistry.ts";
import type { BTNode } from "../tree/BTNode.ts";
import type { BTPrecondition } from "../tree/BTPrecondition.ts";
import type { Buff } from "./Buff.ts";

/** A node of a character's tree, made with the condition under which it runs. */
export type ActionClass = new (precondition?: BTPrecondition | null) => BTNode;
export type BuffClass = new () => Buff;

/** What skills do, by the ids of their rows. `src/skills/` brings the classes; absent where there is none. */
export const skillClasses = {
  /** Uses a skill. */
  action: (skillId: number): ActionClass | undefined => classRegistry.get(`ReleaseSkill${skillId}`),
  /** Reels from a skill. */
  reaction: (skillId: number): ActionClass | undefined => classRegistry.get(`BeHitAction${skillId}`),
  buff: (buffId: number): BuffClass | undefined => classRegistry.get(`BuffData${buffId}`),
};
