import { SkillInsteadOfHideAction } from "./SkillInsteadOfHideAction.ts";

/** Uses its own skill beside the one who lies there, then helps. */
export class SkillBeforeRescueAction extends SkillInsteadOfHideAction {}
