import { MoveToSkillPointAction } from "./MoveToSkillPointAction.ts";

/** The same before the skill that it has chosen. */
export class MoveToPreReleaseAction extends MoveToSkillPointAction {}
