import type { Node3D } from "../../engine/space/Node3D.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { clipSpeed } from "../../framework/entity/clipSpeed.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { lieDown } from "./lieDown.ts";
import { nearestTeamMate } from "./nearestTeamMate.ts";

/** Metres from which a team-mate sees who lies there, and from which somebody who has been seen needs it again. */
const CLOSE = 3;
const FAR = 8;

/** Lies on the floor, and crawls towards help. */
export abstract class CrawlAction extends WalkAction {
  /** A second. */
  protected override readonly renewal = 60;
  protected override readonly restClip = AnimationTable.role.fall;
  private isSeen = false;

  override enter(): void {
    this.isSeen = false;
    lieDown(this.entity);
  }

  override execute(): BTStatus {
    if (!this.entity.stateSystem.isBeTreat) return this.walk();
    this.entity.stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.role.fall);
    return BTStatus.Running;
  }

  override exit(): void {
    this.entity.stateSystem.isFall = false;
  }

  /** Somebody who could help and isn't here yet. */
  protected helper(): Node3D | undefined {
    const mate = nearestTeamMate(this.entity);
    const distance = mate?.transform.position.distanceTo(this.entity.transform.position) ?? Infinity;
    this.isSeen = distance < (this.isSeen ? FAR : CLOSE);
    return this.isSeen ? undefined : mate?.sp;
  }

  protected override style(): WalkStyle {
    return { clip: AnimationTable.role.walk_crawl, aniSpeed: clipSpeed(this.entity.getSpeed(), "roleCrawl") };
  }
}
