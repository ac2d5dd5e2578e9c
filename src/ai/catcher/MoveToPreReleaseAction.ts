import { MoveToSkillPointAction } from "./MoveToSkillPointAction.ts";

/** Steps back if the target is too close for the chosen skill. */
export class MoveToPreReleaseAction extends MoveToSkillPointAction {}
