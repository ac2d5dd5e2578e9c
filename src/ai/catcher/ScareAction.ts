import { SoundMgr } from "../../core/SoundMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";
import { scareDistances } from "./scareDistances.ts";

/** Time from its arrival until the scare, in ms. */
const SCARE_DELAY = 1500;
/** Distance to the side at which a second catcher stands, in metres. */
const SIDE_DISTANCE = 1.2;

/** Walks to the player's hide point, looks in, and scares the player. */
export class ScareAction extends CatcherWalkAction {
  /** The player. It is remembered, since the hatred may fade before the scare. */
  private readonly scared = this.slot("ScareTarget");
  protected override readonly renewal = 20;
  private prey: GameEntity | undefined;
  private isLook = false;

  override enter(): void {
    this.prey = this.entity.hatredSystem.target ?? this.scared.value;
    this.isLook = false;
  }

  override execute(): BTStatus {
    return this.isLook ? this.look() : this.walk();
  }

  override exit(): void {
    this.scared.value = undefined;
  }

  protected override goal(): Vector3 | undefined {
    const hidePoint = this.prey?.bttree?.database.getDataByName("TargetHidePoint");
    if (!hidePoint) return undefined;
    const { forward, right } = hidePoint.camera.transform;
    const before = scareDistances[this.entity.roleData.cfg.id] ?? scareDistances.usual;
    const place = hidePoint.sp.transform.position.addScaledVector(forward, before);
    if (!this.isTaken(place)) return place;
    const [one, other] = [SIDE_DISTANCE, -SIDE_DISTANCE].map((metres) => place.clone().addScaledVector(right, metres));
    return this.isTaken(one) ? other : one;
  }

  /** Whether another catcher stands there, or will be there first. */
  private isTaken(place: Vector3): boolean {
    const way = (entity: GameEntity) => entity.transform.position.distanceTo(place);
    const own = way(this.entity);
    const others = this.match.gameMgr.monsterCampEntities.filter(
      (other) => other !== this.entity && !other.isPause && other.inScene,
    );
    return others.some((other) => way(other) < Math.min(own, SIDE_DISTANCE));
  }

  protected override arrive(): BTStatus {
    this.isLook = true;
    this.scared.value = this.prey;
    this.entity.playAni(AnimationTable.monster.stand);
    matchTimer.once(SCARE_DELAY, this, this.scare);
    return this.look();
  }

  protected override lost(): BTStatus {
    return this.arrive();
  }

  private look(): BTStatus {
    const { transform } = this.entity;
    if (this.prey) faceAlong(transform, this.prey.transform.position.sub(transform.position));
    return BTStatus.Running;
  }

  private endScare(): void {
    this.scared.value = undefined;
  }

  private scare(): void {
    this.entity.playAni(AnimationTable.monster.scare);
    // The sound is near, and no door muffles it.
    SoundMgr.instance.playSoundByName(this.entity.roleData.monsterSkin.appearanceSound, 0, 1, 1, { isVaried: true });
    matchTimer.once(AnimationTable.monster.scare.time, this, this.endScare);
  }
}
