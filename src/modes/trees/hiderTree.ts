/*
 * Builds the tree of a computer hider from small groups: hiding, fleeing, rescuing, escaping,
 * picking up props and filling machines. The groups are functions, so each call makes new nodes
 * and no two trees share them. The final list puts them in order of urgency, with the hider's
 * states, such as dead, hit, fallen or stunned, above its goals. The pattern of the match decides
 * where its own skill stands and whether props are in the list.
 */
import { AbsorbOrderCondition } from "../../ai/conditions/AbsorbOrderCondition.ts";
import { AnytimeSkillCondition } from "../../ai/conditions/AnytimeSkillCondition.ts";
import { CheckFlagCondition } from "../../ai/conditions/CheckFlagCondition.ts";
import { DeadCondition } from "../../ai/conditions/DeadCondition.ts";
import { EscapePhaseCondition } from "../../ai/conditions/EscapePhaseCondition.ts";
import { ExHidePointCondition } from "../../ai/conditions/ExHidePointCondition.ts";
import { FallDownCondition } from "../../ai/conditions/FallDownCondition.ts";
import { FreeMachineCondition } from "../../ai/conditions/FreeMachineCondition.ts";
import { GateOpenCondition } from "../../ai/conditions/GateOpenCondition.ts";
import { HasBuffCondition } from "../../ai/conditions/HasBuffCondition.ts";
import { HuntedHiderCondition } from "../../ai/conditions/HuntedHiderCondition.ts";
import { ModelSkillCondition } from "../../ai/conditions/ModelSkillCondition.ts";
import { PropInSightCondition } from "../../ai/conditions/PropInSightCondition.ts";
import { ReleaseHidePointCondition } from "../../ai/conditions/ReleaseHidePointCondition.ts";
import { RememberedHidePointCondition } from "../../ai/conditions/RememberedHidePointCondition.ts";
import { RescueSkillCondition } from "../../ai/conditions/RescueSkillCondition.ts";
import { RoleSkillByNameCondition } from "../../ai/conditions/RoleSkillByNameCondition.ts";
import { SkillHidingCondition } from "../../ai/conditions/SkillHidingCondition.ts";
import { TargetMachineIdCondition } from "../../ai/conditions/TargetMachineIdCondition.ts";
import { WalkToHidePointCondition } from "../../ai/conditions/WalkToHidePointCondition.ts";
import { WalkToMachineCondition } from "../../ai/conditions/WalkToMachineCondition.ts";
import { MoveToExitDoorAction } from "../../ai/escape/MoveToExitDoorAction.ts";
import { PassPortalAction } from "../../ai/escape/PassPortalAction.ts";
import { TrueDoorExitAction } from "../../ai/escape/TrueDoorExitAction.ts";
import { WaitAtPortalAction } from "../../ai/escape/WaitAtPortalAction.ts";
import { DownedCrawlAction } from "../../ai/falling/DownedCrawlAction.ts";
import { FallCrawlAction } from "../../ai/falling/FallCrawlAction.ts";
import { ArriveHidePointAction } from "../../ai/hiding/ArriveHidePointAction.ts";
import { ExHideOutAction } from "../../ai/hiding/ExHideOutAction.ts";
import { ExHideStayAction } from "../../ai/hiding/ExHideStayAction.ts";
import { MoveToHidePointAction } from "../../ai/hiding/MoveToHidePointAction.ts";
import { PlayHideInAction } from "../../ai/hiding/PlayHideInAction.ts";
import { ReleaseHidePointAction } from "../../ai/hiding/ReleaseHidePointAction.ts";
import { InjectWaterAction } from "../../ai/machines/InjectWaterAction.ts";
import { MoveToMachineAction } from "../../ai/machines/MoveToMachineAction.ts";
import { ConcealPoseAction } from "../../ai/ownSkills/ConcealPoseAction.ts";
import { RoleSelfSkillAction } from "../../ai/ownSkills/RoleSelfSkillAction.ts";
import { SkillBeforeRescueAction } from "../../ai/ownSkills/SkillBeforeRescueAction.ts";
import { SkillInsteadOfHideAction } from "../../ai/ownSkills/SkillInsteadOfHideAction.ts";
import { InputPickPropAction } from "../../ai/props/InputPickPropAction.ts";
import { MoveToPropAction } from "../../ai/props/MoveToPropAction.ts";
import { PickPropAction } from "../../ai/props/PickPropAction.ts";
import { MoveToRescueAction } from "../../ai/rescue/MoveToRescueAction.ts";
import { RescueAction } from "../../ai/rescue/RescueAction.ts";
import { StandStillAction } from "../../ai/StandStillAction.ts";
import { LeaveMatchAction } from "../../ai/states/LeaveMatchAction.ts";
import { StunAction } from "../../ai/states/StunAction.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { BTDataEquals } from "../../framework/tree/BTDataEquals.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { holds } from "./holds.ts";
import { inTurn } from "./inTurn.ts";
import { obeyCatcher } from "./obeyCatcher.ts";
import { reactToHits } from "./reactToHits.ts";
import { useChosenSkill } from "./useChosenSkill.ts";

/**
 * The hider first plays the way in and then arrives, both under the same condition. It stands
 * before fleeing in the list, so a remembered hide point is entered before the hider runs on.
 */
const hide = () => inTurn(new RememberedHidePointCondition(), [new PlayHideInAction(), new ArriveHidePointAction()]);

/**
 * Runs while the hider is hunted. Letting go of a hide point comes before choosing what to do
 * next, and a skill that can replace hiding is tried before the walk to a hide point.
 */
const flee = () =>
  firstOf(new HuntedHiderCondition(), [
    new ReleaseHidePointAction(new ReleaseHidePointCondition()),
    new SkillInsteadOfHideAction(new RoleSkillByNameCondition()),
    new MoveToHidePointAction(new WalkToHidePointCondition()),
  ]);

/**
 * The open gate comes first, so a hider on its way to the portal turns to the gate once it opens.
 * When ArriveAtTargetPortal is no longer false, the portal step drops out. If no skill can run
 * either, the group gives up its turn and the waiting further down the list can start.
 */
const escape = () =>
  firstOf(new EscapePhaseCondition(), [
    new MoveToExitDoorAction(new GateOpenCondition()),
    new PassPortalAction(new BTDataEquals("ArriveAtTargetPortal", false)),
    new SkillInsteadOfHideAction(new RoleSkillByNameCondition()),
  ]);

/**
 * Returns two separate children to be spread into the list: walking to a prop in sight and taking
 * it, and taking the one that the PickProp slot already holds.
 */
const pickUpProps = () => [
  inTurn(new PropInSightCondition(), [new MoveToPropAction(), new PickPropAction()]),
  new InputPickPropAction(holds("PickProp")),
];

/**
 * The hider must reach its friend before the second step. There, a skill is used first if its
 * condition holds. RescueAction has no condition, so it has to stand second, or the skill would
 * not get a turn.
 */
const rescue = () =>
  inTurn(holds("TreatTarget"), [
    new MoveToRescueAction(),
    firstOf(null, [new SkillBeforeRescueAction(new RescueSkillCondition()), new RescueAction()]),
  ]);

/**
 * The group has no condition of its own, so it can run whenever one of its four children can.
 * Standing at the target machine goes before walking to one, and injecting water comes after the
 * skill.
 */
const fillMachines = () =>
  firstOf(null, [
    new StandStillAction(new TargetMachineIdCondition()),
    new MoveToMachineAction(new WalkToMachineCondition()),
    new RoleSelfSkillAction(new ModelSkillCondition()),
    new InjectWaterAction(new FreeMachineCondition()),
  ]);

/**
 * What a computer hider does, the most urgent first. Against a player's catcher, hits don't interrupt its own skill,
 * and it looks for props.
 */
export function hiderTree({ SpecialSkill }: SkinRoleRow, pattern: PatternType): BTPrioritySelector {
  // The player is the catcher in this pattern, the same one that marks a result as boss mode.
  const againstPlayer = pattern === PatternType.CatcherIII;
  // Built once and put in exactly one of two places in the list below, so that the tree doesn't
  // hold the same node twice.
  const useOwnSkill = useChosenSkill("roleSelfSkill", SpecialSkill);
  // Some neighbours depend on their order. Falling stands before the stun, so a stunned hider
  // without health falls instead of staying stunned. Fleeing stands before rescuing, so a hunted
  // hider runs from its hunter and leaves a friend beside it for later. Rescuing stands before
  // escaping, so a friend is helped even when the way out is known.
  return firstOf(null, [
    new LeaveMatchAction(new DeadCondition()),
    ...(againstPlayer ? [useOwnSkill] : []),
    reactToHits("hider"),
    new TrueDoorExitAction(new BTDataEquals("ArriveAtTrueDoor", true)),
    new DownedCrawlAction(new FallDownCondition()),
    new StunAction(new HasBuffCondition(BuffId.Stunned)),
    ...(againstPlayer ? [] : [useOwnSkill]),
    new FallCrawlAction(new AbsorbOrderCondition()),
    new ConcealPoseAction(new SkillHidingCondition()),
    new RoleSelfSkillAction(new AnytimeSkillCondition()),
    obeyCatcher(new ExHideOutAction(new CheckFlagCondition())),
    new ExHideStayAction(new ExHidePointCondition()),
    hide(),
    flee(),
    rescue(),
    escape(),
    ...(againstPlayer ? pickUpProps() : []),
    new WaitAtPortalAction(new EscapePhaseCondition()),
    fillMachines(),
  ]);
}
