/*
 * Builds the tree of the hider that the player steers, in one of two forms. Both share the skills,
 * the steering and the hiding steps, which are made first and then put into the list for the
 * pattern. The guided form is short and leaves out death, falling, stun, the catcher's control and
 * rescue. The other form has them all, with the states of the hider above what the player asks
 * for.
 */
import { CheckFlagCondition } from "../../ai/conditions/CheckFlagCondition.ts";
import { DeadCondition } from "../../ai/conditions/DeadCondition.ts";
import { ExHideTargetCondition } from "../../ai/conditions/ExHideTargetCondition.ts";
import { FallDownCondition } from "../../ai/conditions/FallDownCondition.ts";
import { HasBuffCondition } from "../../ai/conditions/HasBuffCondition.ts";
import { InputActiveCondition } from "../../ai/conditions/InputActiveCondition.ts";
import { StandInputCondition } from "../../ai/conditions/StandInputCondition.ts";
import { TargetHidePointCondition } from "../../ai/conditions/TargetHidePointCondition.ts";
import { TargetMachineCondition } from "../../ai/conditions/TargetMachineCondition.ts";
import { RoleCrawlAction } from "../../ai/falling/RoleCrawlAction.ts";
import { EnterExHidePointAction } from "../../ai/hiding/EnterExHidePointAction.ts";
import { EnterHidePointAction } from "../../ai/hiding/EnterHidePointAction.ts";
import { MoveIntoHidePointAction } from "../../ai/hiding/MoveIntoHidePointAction.ts";
import { StayHiddenAction } from "../../ai/hiding/StayHiddenAction.ts";
import { ControlMachineAction } from "../../ai/machines/ControlMachineAction.ts";
import { InputMoveAction } from "../../ai/player/InputMoveAction.ts";
import { InputStanceAction } from "../../ai/player/InputStanceAction.ts";
import { InputPickPropAction } from "../../ai/props/InputPickPropAction.ts";
import { RescueAction } from "../../ai/rescue/RescueAction.ts";
import { LeaveMatchAction } from "../../ai/states/LeaveMatchAction.ts";
import { ResetTargetsAction } from "../../ai/states/ResetTargetsAction.ts";
import { StunAction } from "../../ai/states/StunAction.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { holds } from "./holds.ts";
import { inTurn } from "./inTurn.ts";
import { obeyCatcher } from "./obeyCatcher.ts";
import { reactToHits } from "./reactToHits.ts";
import { useChosenSkill } from "./useChosenSkill.ts";

/** Skills of all props. */
const propSkills = () => Object.values(ConfigMgr.instance.getPropCfg()).map((prop) => prop.skillID);

/** Tree of the player's hider, which follows the buttons and the stick. In the guided match it can't fall. */
export function playerHiderTree({ SpecialSkill, skillID }: SkinRoleRow, pattern: PatternType): BTPrioritySelector {
  // The own skill has its own slot and comes first. The second node accepts the skills of all
  // props together with the character's: props with skills 7 and 8 and a skillID of [5] give [7,
  // 8, 5]. The props are read when the tree is built.
  const skills = [
    useChosenSkill("roleSelfSkill", SpecialSkill),
    useChosenSkill("SelSkill", [...propSkills(), ...skillID]),
  ];
  // Stands at the end of both lists. Working a machine comes before moving, so the stick doesn't
  // walk the hider away while TargetMachineCondition holds.
  const steer = [
    new ControlMachineAction(new TargetMachineCondition()),
    new InputPickPropAction(holds("PickProp")),
    new InputMoveAction(new InputActiveCondition()),
    new InputStanceAction(new StandInputCondition()),
  ];
  // Goes into one of the two lists, since the guided branch returns early. Entering must come
  // before staying hidden, as they run in turn.
  const hide = [new EnterHidePointAction(), new StayHiddenAction()];
  if (pattern === PatternType.Guide) {
    // Here the hider first walks into the hide point by an extra step, and hiding goes before
    // skills. Entering through ExHideTargetCondition even goes before the reaction to hits.
    return firstOf(null, [
      new EnterExHidePointAction(new ExHideTargetCondition()),
      reactToHits("hider"),
      inTurn(new TargetHidePointCondition(), [new MoveIntoHidePointAction(), ...hide]),
      ...skills,
      ...steer,
    ]);
  }
  // Skills go before hiding here, so using one can interrupt a hidden hider. Targets are reset
  // before the crawl, so a fallen hider doesn't keep its old task.
  return firstOf(null, [
    new LeaveMatchAction(new DeadCondition()),
    reactToHits("hider"),
    inTurn(new FallDownCondition(), [new ResetTargetsAction(), new RoleCrawlAction()]),
    new StunAction(new HasBuffCondition(BuffId.Stunned)),
    ...skills,
    obeyCatcher(new EnterExHidePointAction(new CheckFlagCondition())),
    new EnterExHidePointAction(new ExHideTargetCondition()),
    new RescueAction(holds("TreatTarget")),
    inTurn(new TargetHidePointCondition(), hide),
    ...steer,
  ]);
}
