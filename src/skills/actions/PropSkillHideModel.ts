import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { effectOf } from "../../core/effectOf.ts";
import { bodyLooks } from "../../framework/entity/bodyLooks.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { roomAhead } from "../roomAhead.ts";
import { Slide } from "../Slide.ts";
import { PropSkillAction, type Stance } from "./PropSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Height of the ray that looks for walls, in metres. */
const WALL_RAY_HEIGHT = 0.2;
/** Distance kept from walls, in metres. */
const WALL_GAP = 0.5;
const TICKS_PER_SECOND = 60;
const END_EFFECT_TIME = 2000; // ms

/** Dagger: its user leaps, invisible, to where the player looks. */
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
    const direction = this.match.mapMgr.cameraScript.lookWay;
    faceAlong(transform, direction);
    entity.stateSystem.beAttackMove = true;
    const { distance, time } = this.leapOf(use);
    const probe = { height: WALL_RAY_HEIGHT, reach: distance + WALL_GAP, gap: WALL_GAP };
    const length = roomAhead(transform.position, direction, probe) ?? distance;
    const ticks = (time / 1000) * TICKS_PER_SECOND;
    this.leap = new Slide(entity, direction, length, distance / ticks, ticks);
  }

  protected override affect(use: SkillUse): void {
    bodyLooks.show(this.entity.sp, false);
    super.affect(use, this.start);
  }

  protected override endOfClip(use: SkillUse): number {
    return this.timeOfEffect(use.row) + this.leapOf(use).time;
  }

  protected override finish({ row }: SkillUse): void {
    const { sp } = this.entity;
    bodyLooks.show(sp, true);
    if (sp)
      this.match.mapMgr.showEffectInRootByName(
        ...effectOf.buffEnd(row.buffID),
        sp.transform.position,
        sp,
        END_EFFECT_TIME,
      );
  }

  /** Only another action ends the leap, not the stick. */
  protected override wantsToLeave(): boolean {
    return this.entity.stateSystem.canBreakSkillBehavior();
  }

  /** Distance in metres, and time in ms. */
  private leapOf({ row }: SkillUse): { distance: number; time: number } {
    const { instance: tables } = ConfigMgr;
    const { effectValue1, effectValue2 } = tables.getEffectCfgById(tables.getBuffCfgById(row.buffID)!.createEffectID)!;
    return { distance: effectValue1 as number, time: effectValue2 as number };
  }
}
