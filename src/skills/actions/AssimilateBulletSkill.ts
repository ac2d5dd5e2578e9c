import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { layAbsorbArea } from "../items/layAbsorbArea.ts";
import { roomAhead } from "../roomAhead.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres: above the floor for the look ahead, and kept from a wall. Share of a turn in each tick. */
const KNEE = 0.2;
const GAP = 0.5;
const TURN = 0.2;

/** Lays the circle that turns hiders into puppets before its user's feet. */
export class AssimilateBulletSkill extends CatcherSkillAction {
  protected override readonly kind = SkillKind.Trans;
  protected override readonly unstoppable = true;
  protected override readonly rest = 0;
  private readonly victim = this.slot("fallTarget");

  /** Looks at whom it is meant for. */
  override execute(): BTStatus {
    const { sp } = this.entity;
    const target = this.victim.value?.sp;
    if (sp && target) faceAlong(sp.transform, target.transform.position.sub(sp.transform.position), TURN);
    return super.execute();
  }

  protected override begin({ row }: SkillUse): void {
    this.report(ReportedAction.convert);
    this.entity.skillSystem.setSkillTime(row.cdTime, this.kind);
  }

  protected override takeEffect({ row }: SkillUse): void {
    playFrom(this.entity, "skillAssimilate");
    const { position, forward } = this.entity.transform;
    const way = forward.negate();
    const reach = ConfigMgr.instance.getBulletCfg(row.bulletID)!.bulletMountPointPos[2];
    const distance = roomAhead(position, way, { height: KNEE, reach, gap: GAP }) ?? reach;
    layAbsorbArea(this.entity, row, position.addScaledVector(way, distance));
  }

  protected override recover(): number {
    return 0;
  }

  /** It decides anew, unless it has done so already. */
  protected override finish(use: SkillUse): void {
    if (this.isChosen(use)) this.entity.bttree?.reset();
  }
}
