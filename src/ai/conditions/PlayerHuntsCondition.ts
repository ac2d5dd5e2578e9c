import { NoHatredTargetCondition } from "./NoHatredTargetCondition.ts";

/** The player hunts somebody, and this helper nobody. Only one comes along: the others drive prey out elsewhere. */
export class PlayerHuntsCondition extends NoHatredTargetCondition {
  override check(): boolean {
    const { prey, monsterCampEntities } = this.match.gameMgr;
    const companion = monsterCampEntities.find(({ isMainRole, isPause }) => !isMainRole && !isPause);
    return prey !== undefined && companion === this.entity && super.check();
  }
}
