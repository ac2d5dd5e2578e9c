import { OwnSkillAction } from "./OwnSkillAction.ts";

/** An own skill after which its user doesn't mind for some ms who hunts it. */
export function calming(ms: number): typeof OwnSkillAction {
  return class extends OwnSkillAction {
    protected override readonly calm = ms;
  };
}
