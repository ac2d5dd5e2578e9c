import type { BulletRow } from "../../core/tables/bullet.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { showHitOn } from "../../systems/showHitOn.ts";
import { strikeRobot } from "../strikeRobot.ts";
import { wallAhead } from "../wallAhead.ts";
import { LyingItem } from "./LyingItem.ts";
import { showHitEffect } from "./showHitEffect.ts";

/** Distance ahead at which a wall stops the projectile, in metres. */
const WALL_DISTANCE = 1;
const WALL_EFFECT_TIME = 2000; // ms

/** How a projectile differs from others, apart from its row. */
export interface BulletManner {
  /** Upward acceleration when the row has no gravity, in m/s². */
  lift?: number;
  /** Moves along the floor, through walls. */
  creeps?: boolean;
  /** Sends called robots away. */
  endsRobots?: boolean;
  /** Makes no sound when it hits. */
  isSilent?: boolean;
  onHit?: () => void;
}

/** A projectile. Flies straight on from the place of its model, and hits hiders near its way. */
export class SkillBullet extends LyingItem {
  protected override readonly interval = 1;
  private readonly direction: Vector3;
  private readonly origin: Vector3;
  private readonly record: BuffRecord;
  /** Hiders that it has hit: each is hit once. */
  private readonly struck = new Set<GameEntity>();

  constructor(
    owner: GameEntity,
    row: BulletRow,
    model: Node3D,
    private readonly skill: SkillRow,
    private readonly manner: BulletManner,
  ) {
    super(owner, row, model);
    this.direction = model.transform.forward.negate();
    this.origin = model.transform.position;
    this.record = skillRecords.ofBullet(row, skill, owner);
  }

  protected override live(): boolean {
    return this.fly() && !this.hit() && !this.endRobot();
  }

  /** Returns false at a wall. */
  private fly(): boolean {
    const { place, direction, row } = this;
    const wall = this.manner.creeps ? undefined : wallAhead(place, direction, WALL_DISTANCE);
    if (wall) {
      showHitEffect(this.match.mapMgr, this.skill.id, wall, WALL_EFFECT_TIME);
      return false;
    }
    const gravity = row.bulletGravity || -(this.manner.lift ?? 0);
    place.addScaledVector(direction, (row.bulletFlySpeed * matchTimer.delta) / 1000);
    place.y = this.origin.y - (gravity * (this.age / 1000) ** 2) / 2;
    this.model.transform.position = place;
    return true;
  }

  /** Hits one hider at most. Returns whether the projectile ends there. */
  private hit(): boolean {
    const { place, manner } = this;
    const target = this.match.gameMgr.playerCampEntities.find((hider) => this.reaches(place, hider));
    if (!target) return false;
    this.struck.add(target);
    target.skillSystem.beAttack(this.record.clone());
    if (!manner.isSilent) playFrom(target, this.skill.hitSound);
    // A hit reaction shows the hit itself.
    if (this.record.harmDefenseIntervention !== 1) showHitOn(target, this.skill.id, this.model);
    manner.onHit?.();
    return this.row.isHitRemove;
  }

  /** Returns whether it hit a called robot. */
  private endRobot(): boolean {
    const robots = this.manner.endsRobots ? this.match.gameMgr.CallRobotCampEntities : [];
    const robot = robots.find((helper) => this.reaches(this.place, helper));
    if (robot) strikeRobot(robot);
    return robot !== undefined;
  }

  /** Whether it hits a hider that doesn't carry its buffs yet. */
  private reaches(place: Vector3, hider: GameEntity): boolean {
    const { createBuffID, bulletMountPointPos, bulletFanRadius } = this.row;
    const { sp, stateSystem, attrSystem } = hider;
    if (!sp || this.struck.has(hider) || !stateSystem.canBeAttack()) return false;
    if (createBuffID.some((id) => attrSystem.hasBuff(id))) return false;
    const offset = sp.transform.position.sub(place);
    offset.y += bulletMountPointPos[1];
    if (this.row.bulletSizeX) return this.isInBox(offset);
    return this.isAtHeight(offset.y) && offset.length() < bulletFanRadius;
  }

  private isInBox(offset: Vector3): boolean {
    const { bulletSizeX, bulletSizeY, bulletSizeZ } = this.row;
    const { x, z } = this.direction;
    const sideways = offset.dot(new Vector3(z, 0, -x));
    return (
      Math.abs(sideways) <= bulletSizeX &&
      Math.abs(offset.y) <= bulletSizeY &&
      Math.abs(offset.dot(this.direction)) <= bulletSizeZ
    );
  }
}
