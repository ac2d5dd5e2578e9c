import type { Node3D } from "../../engine/space/Node3D.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { clipSpeed } from "../../framework/entity/clipSpeed.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { lieDown } from "./lieDown.ts";

/** Distance at which a friend sees the fallen hider, in metres. */
const SEEN_DISTANCE = 3;
/** Distance at which it no longer does, in metres. */
const LOST_DISTANCE = 8;

/** The nearest hider that stands; undefined if there is none. */
function nearestTeamMate(entity: GameEntity): GameEntity | undefined {
  const place = entity.transform.position;
  let nearest: GameEntity | undefined;
  let least = Infinity;
  for (const mate of entity.match.gameMgr.playerCampEntities as readonly (GameEntity | undefined)[]) {
    if (!mate || mate === entity) continue;
    const distance = mate.stateSystem.isUp ? GeometryUtils.distancePointXZ(place, mate.transform.position) : Infinity;
    if (distance >= least) continue;
    least = distance;
    nearest = mate;
  }
  return nearest;
}

/** Base class for lying on the floor and crawling towards help. */
export abstract class CrawlAction extends WalkAction {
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

  /** The nearest friend, unless it is already here. */
  protected helper(): Node3D | undefined {
    const mate = nearestTeamMate(this.entity);
    const distance = mate?.transform.position.distanceTo(this.entity.transform.position) ?? Infinity;
    this.isSeen = distance < (this.isSeen ? LOST_DISTANCE : SEEN_DISTANCE);
    return this.isSeen ? undefined : mate?.sp;
  }

  protected override style(): WalkStyle {
    return { clip: AnimationTable.role.walk_crawl, aniSpeed: clipSpeed(this.entity.getSpeed(), "roleCrawl") };
  }
}
