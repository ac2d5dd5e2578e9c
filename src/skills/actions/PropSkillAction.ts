import { effectOf } from "../../core/effectOf.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Time from the start in which an "early" use can be cancelled, in ms. */
const EARLY_CANCEL_TIME = 50;
const EFFECT_TIME = 2000; // ms
const MOVING_TIP = "站定后才能使用此道具";
const STRUCK_TIP = "被打断了，道具没用掉";

export interface PropManner {
  /** When the player's stick or another action cancels the use: right at the start, or after it has worked. */
  cancel: "early" | "late";
  /** Where the effect of the use is shown. */
  effectAt: "feet" | "hand" | "nowhere";
}

export type Stance = Readonly<Pick<Transform, "position" | "rotation">>;

/** Use of a prop. By default its user gets the buff of the row. A use that ends before that keeps the prop. */
export class PropSkillAction extends SkillAction {
  protected readonly manner: PropManner = { cancel: "late", effectAt: "feet" };

  override execute(): BTStatus {
    if (this.use && this.isMainRole() && this.canCancel(this.use) && this.wantsToLeave()) this.cancel(this.use);
    return super.execute();
  }

  override exit(): void {
    const { skillSystem } = this.entity;
    const isStruck = this.use && !this.use.record.isEffect && skillSystem.lastBeAttkSkill;
    super.exit();
    skillSystem.isuseskill = false;
    if (isStruck && this.isMainRole()) this.match.screens.showTips(STRUCK_TIP);
  }

  protected override begin(use: SkillUse): void {
    this.entity.skillSystem.isuseskill = true;
    if (this.isMainRole()) this.match.gameViewMgr.showPropBtnAllMask(true);
    this.follow(use, this.showUse(use));
  }

  protected override swing({ row }: SkillUse): void {
    const clip = this.entity.stateSystem.isSneak ? row.skillAction_Squat : row.skillAction;
    if (clip) this.entity.playAniByName(clip, true, row.skillActionTime, 0, false, true);
  }

  protected override takeEffect(use: SkillUse): void {
    use.record.isEffect = true;
    this.affect(use);
    this.useUp(use);
    playFrom(this.entity, use.row.effectSoundOfProp_End, { delay: use.row.attackSoundDelayTime });
  }

  /** What the prop does. The start effect of its buff is shown at `stance`, and stays there. */
  protected affect({ record, row }: SkillUse, { position, rotation }: Stance = this.entity.transform): void {
    this.entity.skillSystem.beAttack(record.clone());
    void this.match.mapMgr.showEffectForTimeByName(...effectOf.buffStart(row.buffID), position, EFFECT_TIME, rotation);
  }

  /** Plays sound and effect of the use. */
  protected async showUse(use: SkillUse): Promise<void> {
    const { effectDelayTime, effectSoundOfProp_start, attackSoundDelayTime } = use.row;
    await use.at(effectDelayTime);
    playFrom(this.entity, effectSoundOfProp_start, { delay: attackSoundDelayTime });
    const { effectAt } = this.manner;
    const place = effectAt === "hand" ? this.entity.handPoint?.transform.position : undefined;
    if (effectAt !== "nowhere") this.showReleaseEffect(use, { at: place, ms: EFFECT_TIME });
  }

  protected canCancel({ age, record }: SkillUse): boolean {
    return this.manner.cancel === "early" ? age < EARLY_CANCEL_TIME : record.isEffect;
  }

  protected wantsToLeave(): boolean {
    return this.match.gameMgr.keyBoardInput.rockerPer > 0 || this.entity.stateSystem.canBreakSkillBehavior();
  }

  private cancel({ record }: SkillUse): void {
    this.chosen.value = undefined;
    if (!record.isEffect) this.match.screens.showTips(MOVING_TIP);
  }

  private useUp({ record }: SkillUse): void {
    const { propSystem } = this.entity;
    const prop = propSystem.removePropEntityBySkillData(record);
    if (!this.isMainRole()) return;
    const { gameMgr, gameViewMgr, player } = this.match;
    if (prop) {
      gameMgr.reduceProp(prop.cfg.id, 1);
      player.replaceSuitProps("", prop._index);
    }
    gameViewMgr.updatePropBox(propSystem.suitPropEntities);
    gameViewMgr.showPropBtnAllMask(false);
  }
}
