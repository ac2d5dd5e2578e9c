import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import type { EffectRow } from "../../core/tables/effect.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { roomAhead } from "../roomAhead.ts";
import { Slide } from "../Slide.ts";
import { PropSkillAction, type Stance } from "./PropSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres: above the floor for the look ahead, and kept from a wall. */
const KNEE = 0.2;
const GAP = 0.5;
const TICKS_A_SECOND = 60;
/** ms */
const END_LIFE = 2000;

/** The dagger flings its user, unseen, to where the player looks. */
export class PropSkillHideModel extends PropSkillAction {
  protected override readonly rest = 0;
  private leap: Slide | undefined;
  private start: Stance | undefined;

  override execute(): BTStatus {
    this.leap?.advance();
    return super.execute();
  }

  override exit(): void {
    super.exit();
    this.leap = undefined;
    this.entity.stateSystem.beAttackMove = false;
    bodyLooks.show(this.entity.sp, true);
  }

  protected override begin(use: SkillUse): void {
    super.begin(use);
    const { entity } = this;
    const { transform } = entity;
    this.start = { position: transform.position, rotation: transform.rotation };
    const way = this.match.mapMgr.cameraScript.lookWay;
    faceAlong(transform, way);
    entity.stateSystem.beAttackMove = true;
    const { effectValue1, effectValue2 } = this.reachOf(use);
    const reach = effectValue1 as number;
    const length = roomAhead(transform.position, way, { height: KNEE, reach: reach + GAP, gap: GAP }) ?? reach;
    const ticks = ((effectValue2 as number) / 1000) * TICKS_A_SECOND;
    this.leap = new Slide(entity, way, length, reach / ticks, ticks);
  }

  protected override affect(use: SkillUse): void {
    bodyLooks.show(this.entity.sp, false);
    super.affect(use, this.start);
  }

  protected override endOfClip(use: SkillUse): number {
    return this.timeOfEffect(use.row) + (this.reachOf(use).effectValue2 as number);
  }

  protected override finish({ row }: SkillUse): void {
    const { sp } = this.entity;
    bodyLooks.show(sp, true);
    if (sp) this.match.mapMgr.showEffectInRootByName(...effectOf.buffEnd(row.buffID), sp.transform.position, sp, END_LIFE);
  }

  /** Only something to do there ends the leap, not the stick. */
  protected override wantsAway(): boolean {
    return this.entity.stateSystem.canBreakSkillBehavior();
  }

  /** Metres, and the ms that they take. */
  private reachOf({ row }: SkillUse): EffectRow {
    const { instance: tables } = ConfigMgr;
    return tables.getEffectCfgById(tables.getBuffCfgById(row.buffID)!.createEffectID)!;
  }
}
