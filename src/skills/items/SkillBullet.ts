import type { BulletRow } from "../../core/tables/bullet.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { strikeRobot } from "../strikeRobot.ts";
import { wallAhead } from "../wallAhead.ts";
import { LyingItem } from "./LyingItem.ts";
import { showHitEffect } from "./showHitEffect.ts";
import { showHitOn } from "../../systems/showHitOn.ts";

/** Metres ahead at which a wall stops it; ms for which that is seen. */
const NOSE = 1;
const WALL_LIFE = 2000;

export interface BulletManner {
  /** Metres that a target may be higher or lower. */
  mostHeight: number;
  /** Hits in a box around it, whose size stands in the row, and not in a ball. */
  isBox?: boolean;
  /** Metres a second² by which it rises when its row gives it no weight. */
  lift?: number;
  /** Creeps along the floor, past walls. */
  creeps?: boolean;
  /** Whoever carries this buff has had enough. */
  spares?: number;
  /** Sends called robots away, as other blows do. */
  endsRobots?: boolean;
  isSilent?: boolean;
  onHit?: () => void;
}

/** Flies straight on from where its model stands, and hits who comes too near. */
export class SkillBullet extends LyingItem {
  protected override readonly every = 1;
  private readonly way: Vector3;
  private readonly origin: Vector3;
  private readonly record: BuffRecord;
  /** What it brings takes a moment to arrive: nobody is hit twice by the same one. */
  private readonly struck = new Set<GameEntity>();

  constructor(
    owner: GameEntity,
    row: BulletRow,
    model: Node3D,
    private readonly skill: SkillRow,
    private readonly manner: BulletManner,
  ) {
    super(owner, row, model);
    this.way = model.transform.forward.negate();
    this.origin = model.transform.position;
    this.record = skillRecords.ofBullet(row, skill, owner);
  }

  protected override live(): boolean {
    return this.fly() && !this.hit() && !this.endRobot();
  }

  /** Answers whether its way is free. */
  private fly(): boolean {
    const { place, way, row } = this;
    const wall = this.manner.creeps ? undefined : wallAhead(place, way, NOSE);
    if (wall) {
      showHitEffect(this.match.mapMgr, this.skill.id, wall, WALL_LIFE);
      return false;
    }
    const weight = row.bulletGravity || -(this.manner.lift ?? 0);
    place.addScaledVector(way, (row.bulletFlySpeed * matchTimer.delta) / 1000);
    place.y = this.origin.y - (weight * (this.age / 1000) ** 2) / 2;
    this.model.transform.position = place;
    return true;
  }

  /** One hider a tick at most. Answers whether it ends there. */
  private hit(): boolean {
    const { place, manner } = this;
    const target = this.match.gameMgr.playerCampEntities.find((hider) => this.reaches(place, hider));
    if (!target) return false;
    this.struck.add(target);
    target.skillSystem.beAttack(this.record.clone());
    if (!manner.isSilent) playFrom(target, this.skill.hitSound);
    // Who reels from it shows that by itself.
    if (this.record.harmDefenseIntervention !== 1) showHitOn(target, this.skill.id, this.model);
    manner.onHit?.();
    return this.row.isHitRemove;
  }

  /** Answers whether there was one in its way. */
  private endRobot(): boolean {
    const robots = this.manner.endsRobots ? this.match.gameMgr.CallRobotCampEntities : [];
    const robot = robots.find((helper) => this.reaches(this.place, helper));
    if (robot) strikeRobot(robot);
    return robot !== undefined;
  }

  private reaches(place: Vector3, hider: GameEntity): boolean {
    const { spares, isBox, mostHeight } = this.manner;
    const { sp, stateSystem, attrSystem } = hider;
    if (!sp || this.struck.has(hider) || !stateSystem.canBeAttack()) return false;
    if (spares && attrSystem.hasBuff(spares)) return false;
    const way = sp.transform.position.sub(place);
    way.y += this.row.bulletMountPointPos[1];
    if (isBox) return this.isInBox(way);
    return Math.abs(way.y) < mostHeight && way.length() < this.row.bulletFanRadius;
  }

  private isInBox(way: Vector3): boolean {
    const { bulletSizeX, bulletSizeY, bulletSizeZ } = this.row;
    const aside = new Vector3(this.way.z, 0, -this.way.x);
    return Math.abs(way.dot(aside)) <= bulletSizeX && Math.abs(way.y) <= bulletSizeY && Math.abs(way.dot(this.way)) <= bulletSizeZ;
  }
}
