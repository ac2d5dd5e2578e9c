import type { ActionClass, BuffClass } from "../framework/records/skillClasses.ts";

type ClassesById<Type> = Readonly<Record<number, Type>>;

/** Classes for a group of skills, by the id of their table row. `areas` lists all groups. */
export interface SkillArea {
  /** Uses of skills. */
  actions?: ClassesById<ActionClass>;
  /** Reactions of a character that is hit, by the id of the skill. */
  reactions?: ClassesById<ActionClass>;
  buffs?: ClassesById<BuffClass>;
}
