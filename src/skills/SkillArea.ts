import type { ActionClass, BuffClass } from "../framework/records/skillClasses.ts";

/** By the id of the row. */
type Classes<Type> = Readonly<Record<number, Type>>;

/** The classes of one kind of skills. `areas` joins them all. */
export interface SkillArea {
  /** Uses of skills. */
  actions?: Classes<ActionClass>;
  /** Reactions of who is hit, by the skill that hit. */
  reactions?: Classes<ActionClass>;
  buffs?: Classes<BuffClass>;
}
