import { EventName } from "../../core/EventName.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import { Component3D } from "../../engine/space/Component3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { cosmeticRandom } from "../../engine/time/cosmeticRandom.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { volumeAt } from "../../systems/volumeAt.ts";

/** Shortest time between two steps, in ms. */
const MIN_INTERVAL = 150;
/** Distance from which all steps are heard, in metres. */
const NEAR_DISTANCE = 24;
/** Distance from which a catcher's steps are heard, in metres. */
const FAR_DISTANCE = 36;
/** Height at which walls are looked for, in metres. */
const EAR_HEIGHT = 2;
/** Number of the first recording of each kind. */
const FIRST_RECORDING = { near: 1, wall: 9, far: 17 } as const;
/** Number of recordings of each kind. */
const RECORDING_COUNT = 8;
/** Range of distances in metres in which each kind gets quieter, and its attenuation at both ends in dB. */
const ATTENUATION = {
  near: [2, NEAR_DISTANCE, 0, 11],
  wall: [2, NEAR_DISTANCE, 0, 10.5],
  far: [NEAR_DISTANCE, FAR_DISTANCE, 5, 11],
} as const;
/** Attenuation of the player's own steps in dB. */
const OWN_ATTENUATION = { hiderFootstep: 8, monsterFootstep: 12 } as const;

/** Footsteps of a character, as the player hears them. Part of the animated node. */
export class EntitySoundScript extends Component3D {
  playState = true;
  private lastTime = -Infinity;

  constructor(readonly entity: GameEntity) {
    super();
  }

  /** The player's character. */
  get listener(): GameEntity {
    return this.entity.match.gameMgr.roleEntity;
  }

  get isBoss(): boolean {
    return this.entity.roleData.type === EntityType.Boss;
  }

  override onAwake(): void {
    const animator = GeometryUtils.getComponet(this.node, Animator3D);
    animator?.on("step", this, () => {
      if (animator.clip === AnimationTable.role.walk_squat.name) this.onSneakStep();
      else this.onFootstep();
    });
    this.entity.match.listen(EventName.MOVESOUND_END, this, () => (this.playState = false));
  }

  override onDestroy(): void {
    GeometryUtils.getComponet(this.node, Animator3D)?.offAllCaller(this);
  }

  onFootstep(): void {
    const family = this.entity.roleData.type === EntityType.Player ? "hiderFootstep" : "monsterFootstep";
    if (!this.mayStep()) return;
    const kind = this.heardFrom(this.entity.transform.position, this.listener.transform.position);
    if (!kind) return;
    const take = FIRST_RECORDING[kind] + Math.floor(cosmeticRandom.next() * RECORDING_COUNT);
    this.playHere(family + take, kind, OWN_ATTENUATION[family]);
  }

  onSneakStep(): void {
    if (this.mayStep()) this.playHere("roleSneakstepSound", "near", OWN_ATTENUATION.hiderFootstep);
  }

  /** Volume of this character for the player, from 0 to 1. @agreed */
  disUpdate(): number {
    if (!this.entity.sp) return 0;
    if (this.entity === this.listener) return 1;
    return volumeAt(this.metres);
  }

  /** Distance to the player's character, not to the camera. */
  private get metres(): number {
    return this.entity.transform.position.distanceTo(this.listener.transform.position);
  }

  /** `own`: attenuation of the player's own sound in dB. */
  private playHere(name: string, kind: keyof typeof ATTENUATION, own: number): void {
    const speed = this.entity.roleData.cfg.throat;
    const reach = () => 10 ** (-(this.entity === this.listener ? own : this.lossOf(kind)) / 20);
    SoundMgr.instance.playSoundByName(name, 0, 1, 1, {
      place: this.entity.transform,
      reach,
      speed,
      isVaried: true,
      isDucked: true,
    });
  }

  /** Attenuation at the present distance in dB. It changes with the logarithm of the distance. */
  private lossOf(kind: keyof typeof ATTENUATION): number {
    const [from, to, least, most] = ATTENUATION[kind];
    const share = Math.log(Math.min(Math.max(this.metres, from), to) / from) / Math.log(to / from);
    return least + (most - least) * share;
  }

  private mayStep(): boolean {
    if (!this.playState || !this.listener.sp || matchTimer.now - this.lastTime <= MIN_INTERVAL) return false;
    this.lastTime = matchTimer.now;
    return true;
  }

  private heardFrom(walker: Vector3, ears: Vector3): keyof typeof FIRST_RECORDING | undefined {
    const metres = walker.distanceTo(ears);
    if (metres < NEAR_DISTANCE && isSameFloor(walker.y, ears.y))
      return this.isWallBetween(walker, ears, metres) ? "wall" : "near";
    return this.isBoss && metres > NEAR_DISTANCE && metres < FAR_DISTANCE ? "far" : undefined;
  }

  private isWallBetween(walker: Vector3, ears: Vector3, metres: number): boolean {
    const rays = RayCastQueue.instance;
    rays.ray.origin.copy(walker).y += EAR_HEIGHT;
    rays.ray.direction.set(ears.x - walker.x, 0, ears.z - walker.z);
    return rays.rayCastSync(CollisionGroups.AllWall, CollisionGroups.CameraWall1, metres).succeeded;
  }
}
