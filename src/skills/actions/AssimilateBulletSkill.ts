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

/** Height of the ray that looks for walls, in metres. */
const WALL_RAY_HEIGHT = 0.2;
/** Distance kept from walls, in metres. */
const WALL_GAP = 0.5;
/** Share of the remaining turn made in each tick. */
const TURN_RATE = 0.2;

/** Lays the conversion circle in front of the catcher. */
export class AssimilateBulletSkill extends CatcherSkillAction {
  protected override readonly kind = SkillKind.Trans;
  protected override readonly unstoppable = true;
  protected override readonly rest = 0;
  private readonly victim = this.slot("fallTarget");

  override execute(): BTStatus {
    const { sp } = this.entity;
    const target = this.victim.value?.sp;
    if (sp && target) faceAlong(sp.transform, target.transform.position.sub(sp.transform.position), TURN_RATE);
    return super.execute();
  }

  protected override begin({ row }: SkillUse): void {
    this.report(ReportedAction.convert);
    this.entity.skillSystem.setSkillTime(row.cdTime, this.kind);
  }

  protected override takeEffect({ row }: SkillUse): void {
    playFrom(this.entity, "skillAssimilate");
    const { position, forward } = this.entity.transform;
    const direction = forward.negate();
    const reach = ConfigMgr.instance.getBulletCfg(row.bulletID)!.bulletMountPointPos[2];
    const distance = roomAhead(position, direction, { height: WALL_RAY_HEIGHT, reach, gap: WALL_GAP }) ?? reach;
    layAbsorbArea(this.entity, row, position.addScaledVector(direction, distance));
  }

  protected override recover(): number {
    return 0;
  }

  /** Restarts the catcher's tree, unless it has chosen another skill. */
  protected override finish(use: SkillUse): void {
    if (this.isChosen(use)) this.entity.bttree?.reset();
  }
}
