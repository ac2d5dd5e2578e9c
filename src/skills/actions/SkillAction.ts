import { RoleActionNode } from "../../ai/RoleActionNode.ts";
import { debugLog } from "../../core/debugLog.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { ReportedAction } from "../../core/ReportedAction.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { reportError } from "../../engine/base/reportError.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { BTSlot } from "../../framework/tree/BTSlot.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillUse } from "./SkillUse.ts";

const RELEASE_EFFECT_TIME = 3000; // ms

/**
 * Use of a skill. All skills share this timeline; its times stand in the skill's row:
 *
 * | time from the start | |
 * |---|---|
 * | 0 | `begin` |
 * | `attackForwardTime` | `swing`: the clip starts |
 * | `timeOfEffect`, when the clip has run for `operantTime` | `takeEffect`: the blow lands, the buffs come |
 * | `endOfClip` | `recover` |
 * | + what `recover` answers | `finish`, and the slot of the chosen skill is emptied, which ends the node |
 */
export abstract class SkillAction extends RoleActionNode {
  /** Blackboard slot of the chosen skill. */
  protected readonly chosen: BTSlot<"SelSkill" | "roleSelfSkill"> = this.slot("SelSkill");
  /** Goes on when its user is hit or does something else. Only the end of the match stops it. */
  protected readonly unstoppable: boolean = false;
  /** Time from the end of the clip to `recover`, in ms. */
  protected readonly rest: number = 100;
  /** The present use; undefined while the node is idle. */
  protected use: SkillUse | undefined;

  override enter(): void {
    const record = this.chosen.value;
    if (!record) return;
    const use = new SkillUse(record);
    this.use = use;
    if (this.unstoppable) this.match.items.add(use);
    this.follow(use, this.play(use));
  }

  /** Succeeds when another skill was chosen in the tick in which this one ended, so that the node starts again. */
  override execute(): BTStatus {
    const isReplaced = this.use && this.chosen.value && !this.isChosen(this.use);
    return isReplaced ? BTStatus.Success : BTStatus.Running;
  }

  override exit(): void {
    const { use } = this;
    this.use = undefined;
    if (!use) return;
    debugLog("技能结束", use.row.id);
    if (!this.unstoppable) use.end();
    this.letGo(use);
  }

  protected begin(_use: SkillUse): void {}

  protected swing({ row }: SkillUse): void {
    if (row.skillAction) this.entity.playAniByName(row.skillAction);
  }

  /** The timeline goes on when the promise resolves. */
  protected abstract takeEffect(use: SkillUse): void | Promise<void>;

  /** Returns the time until `finish`, in ms. */
  protected recover(_use: SkillUse): number {
    return 0;
  }

  protected finish(_use: SkillUse): void {}

  protected timeOfEffect({ attackForwardTime, operantTime }: SkillRow): number {
    return attackForwardTime + operantTime;
  }

  protected endOfClip({ row }: SkillUse): number {
    return row.attackForwardTime + (row.useTime ?? row.skillActionTime) + this.rest;
  }

  /** Handles an error of a part of the use: the use ends, so that the next one can begin. */
  protected follow(use: SkillUse, part: Promise<void>): void {
    part.catch((error: unknown) => {
      reportError(this, error);
      use.end();
      this.letGo(use);
    });
  }

  /** Shows the release effect on the user, by default at its feet. A fallen user shows none. */
  protected showReleaseEffect(
    { row }: SkillUse,
    { at, ms = RELEASE_EFFECT_TIME }: { at?: Vector3; ms?: number } = {},
  ): Node3D | undefined {
    const { sp, stateSystem } = this.entity;
    if (!sp || stateSystem.isFall) return undefined;
    const { position: feet, rotationEuler } = sp.transform;
    return this.match.mapMgr.showEffectInRootByName(
      ...effectOf.skillRelease(row.id),
      at ?? feet,
      sp,
      ms,
      rotationEuler,
    );
  }

  protected playAttackSound({ row }: SkillUse, ducksOthers = false): void {
    playFrom(this.entity, row.attackSound, { delay: row.attackSoundDelayTime, ducksOthers });
  }

  /** Sends the player's action to the analytics service. */
  protected report(kind: ReportedAction, result?: number): void {
    if (this.isMainRole()) this.trackEvent(kind, this.entity.roleData.skinCfg.id, result);
  }

  private async play(use: SkillUse): Promise<void> {
    this.begin(use);
    await use.at(use.row.attackForwardTime);
    debugLog(`=====技能${use.row.id}`);
    this.swing(use);
    await use.at(this.timeOfEffect(use.row));
    await this.takeEffect(use);
    use.record.isEffect = true;
    const end = this.endOfClip(use);
    await use.at(end);
    await use.at(end + this.recover(use));
    this.finish(use);
    this.letGo(use);
    use.end();
  }

  /** False when the user was interrupted or has chosen another skill. */
  protected isChosen({ record }: SkillUse): boolean {
    return this.chosen.value === record;
  }

  private letGo(use: SkillUse): void {
    if (this.isChosen(use)) this.chosen.value = undefined;
  }
}
