import { SoundMgr } from "../../core/SoundMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";
import { scareDistances } from "./scareDistances.ts";

/** ms for which it stands there before it frightens. */
const PAUSE = 1500;
/** Metres to the side at which whoever comes later looks in, too. */
const ASIDE = 1.2;

/** Comes before the hide point in which the player sits, looks in, and frightens the player. */
export class ScareAction extends CatcherWalkAction {
  /** Whom it frightens: hatred may fade before it has done so. */
  private readonly frightened = this.slot("ScareTarget");
  protected override readonly renewal = 20;
  private prey: GameEntity | undefined;
  private isLook = false;

  override enter(): void {
    this.prey = this.entity.hatredSystem.target ?? this.frightened.value;
    this.isLook = false;
  }

  override execute(): BTStatus {
    return this.isLook ? this.look() : this.walk();
  }

  override exit(): void {
    this.frightened.value = undefined;
  }

  protected override goal(): Vector3 | undefined {
    const hidePoint = this.prey?.bttree?.database.getDataByName("TargetHidePoint");
    if (!hidePoint) return undefined;
    const { forward, right } = hidePoint.camera.transform;
    const before = scareDistances[this.entity.roleData.cfg.id] ?? scareDistances.usual;
    const place = hidePoint.sp.transform.position.addScaledVector(forward, before);
    if (!this.isTaken(place)) return place;
    const [one, other] = [ASIDE, -ASIDE].map((metres) => place.clone().addScaledVector(right, metres));
    return this.isTaken(one) ? other : one;
  }

  /** Somebody else stands there, or will be there first. */
  private isTaken(place: Vector3): boolean {
    const way = (entity: GameEntity) => entity.transform.position.distanceTo(place);
    const own = way(this.entity);
    const others = this.match.gameMgr.monsterCampEntities.filter(
      (other) => other !== this.entity && !other.isPause && other.inScene,
    );
    return others.some((other) => way(other) < Math.min(own, ASIDE));
  }

  protected override arrive(): BTStatus {
    this.isLook = true;
    this.frightened.value = this.prey;
    this.entity.playAni(AnimationTable.monster.stand);
    matchTimer.once(PAUSE, this, this.scare);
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
    this.frightened.value = undefined;
  }

  private scare(): void {
    this.entity.playAni(AnimationTable.monster.scare);
    // Face to face no door dulls it.
    SoundMgr.instance.playSoundByName(this.entity.roleData.monsterSkin.appearanceSound, 0, 1, 1, { isVaried: true });
    matchTimer.once(AnimationTable.monster.scare.time, this, this.endScare);
  }
}
