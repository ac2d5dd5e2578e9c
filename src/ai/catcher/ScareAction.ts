import { SoundMgr } from "../../core/SoundMgr.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** ms for which it stands there before it frightens. */
const PAUSE = 1500;
/** Metres from who hides to who looks in: the face is seen then, and nobody stands in the camera. */
const BEFORE = 2.2;

/** Comes before the hide point in which the player sits, looks in, and frightens the player. */
export class ScareAction extends CatcherWalkAction {
  /** Whom it frightens: hatred may fade before it has done so. */
  private readonly frightened = this.slot("ScareTarget");
  private prey: GameEntity | undefined;
  private isLook = false;

  override enter(): void {
    this.prey = this.entity.hatredSystem.target;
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
    return hidePoint?.sp.transform.position.addScaledVector(hidePoint.camera.transform.forward, BEFORE);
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
    SoundMgr.instance.playSoundByName(this.entity.roleData.monsterSkin.appearanceSound, 0, 1, 1, { isAlive: true });
    matchTimer.once(AnimationTable.monster.scare.time, this, this.endScare);
  }
}
