import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { cry } from "../../systems/cry.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { pounce } from "../pounce.ts";
import { preyAtHand } from "../preyAtHand.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** ms between the two cuts, and until the victim's cry */
const BETWEEN = 300;
/** Share of the turn to its prey that the player's catcher makes in a tick. */
const TURN = 0.2;

/** Cuts twice at everybody ahead, through shields and past walls. */
export class ReleaseSkill201 extends CatcherSkillAction {
  /** Whom the player strikes at. */
  private prey: GameEntity | undefined;

  override execute(): BTStatus {
    if (this.prey && !this.use?.record.isEffect) this.pursue(this.prey);
    return super.execute();
  }

  protected override begin(use: SkillUse): void {
    super.begin(use);
    this.prey = this.isMainRole() ? preyAtHand(this.entity) : undefined;
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.showReleaseEffect(use);
  }

  protected override async takeEffect(use: SkillUse): Promise<void> {
    this.cut(use);
    await use.at(this.timeOfEffect(use.row) + BETWEEN);
    this.cut(use);
  }

  protected override endOfClip(use: SkillUse): number {
    return super.endOfClip(use) + BETWEEN;
  }

  private pursue(prey: GameEntity): void {
    const { transform } = this.entity;
    faceAlong(transform, prey.transform.position.sub(transform.position), TURN);
    pounce(this.entity, prey);
  }

  private cut(use: SkillUse): void {
    this.struck.clear();
    this.sweep(use);
    this.sweepOn();
  }

  protected override sweep(use: SkillUse): void {
    const hit = this.hidersInReach(use);
    if (hit.length) this.feelHit();
    for (const hider of hit) {
      this.struck.add(hider);
      cry(hider, BETWEEN);
      playFrom(hider, use.row.hitSound);
      hider.skillSystem.beAttack(use.record.clone());
      hider.attrSystem.removeBuffById(BuffId.Shielded);
    }
  }
}
