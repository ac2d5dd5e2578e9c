import { SkillInsteadOfHideAction } from "./SkillInsteadOfHideAction.ts";

/** Uses its own skill before a rescue. */
export class SkillBeforeRescueAction extends SkillInsteadOfHideAction {}
