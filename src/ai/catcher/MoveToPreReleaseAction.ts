import { MoveToSkillPointAction } from "./MoveToSkillPointAction.ts";

/** Stands too close for the skill that it has chosen, and backs off. */
export class MoveToPreReleaseAction extends MoveToSkillPointAction {}
