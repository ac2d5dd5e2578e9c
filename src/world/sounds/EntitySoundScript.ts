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

/** ms between two steps, at least. */
const INTERVAL = 150;
/** Metres: everybody's steps, a catcher's through the whole castle, and on how many of height. */
const NEAR = 24;
const FAR = 36;
const EARS = 2;
/** The first recording of each kind, and how many each has. */
const RECORDINGS = { near: 1, wall: 9, far: 17 } as const;
const TAKES = 8;
/** Metres from which to which each kind grows fainter, and dB that it has lost there: at `NEAR` all are about equally loud. */
const FADING = { near: [2, NEAR, 0, 11], wall: [2, NEAR, 0, 10.5], far: [NEAR, FAR, 5, 11] } as const;
/** dB by which the player's own steps are fainter. Catchers step harder. */
const OWN = { hiderFootstep: 8, monsterFootstep: 12 } as const;

/** The footsteps of one character, as the player hears them. It stands on the node that is animated. */
export class EntitySoundScript extends Component3D {
  playState = true;
  private lastTime = -Infinity;

  constructor(readonly entity: GameEntity) {
    super();
  }

  /** Where the sound is heard. */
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
    const take = RECORDINGS[kind] + Math.floor(cosmeticRandom.next() * TAKES);
    this.playHere(family + take, kind, OWN[family]);
  }

  onSneakStep(): void {
    if (this.mayStep()) this.playHere("roleSneakstepSound", "near", OWN.hiderFootstep);
  }

  /** How loud this character is for the player, 0 to 1. @agreed */
  disUpdate(): number {
    if (!this.entity.sp) return 0;
    if (this.entity === this.listener) return 1;
    return volumeAt(this.metres);
  }

  /** Between this character and the player's: where the camera stands doesn't matter. */
  private get metres(): number {
    return this.entity.transform.position.distanceTo(this.listener.transform.position);
  }

  /** `own`: dB by which it is fainter when the player makes it. */
  private playHere(name: string, kind: keyof typeof FADING, own: number): void {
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

  /** Each time that somebody comes twice as near, his steps gain the same. */
  private lossOf(kind: keyof typeof FADING): number {
    const [from, to, least, most] = FADING[kind];
    const share = Math.log(Math.min(Math.max(this.metres, from), to) / from) / Math.log(to / from);
    return least + (most - least) * share;
  }

  private mayStep(): boolean {
    if (!this.playState || !this.listener.sp || matchTimer.now - this.lastTime <= INTERVAL) return false;
    this.lastTime = matchTimer.now;
    return true;
  }

  private heardFrom(walker: Vector3, ears: Vector3): keyof typeof RECORDINGS | undefined {
    const metres = walker.distanceTo(ears);
    if (metres < NEAR && isSameFloor(walker.y, ears.y))
      return this.isWallBetween(walker, ears, metres) ? "wall" : "near";
    return this.isBoss && metres > NEAR && metres < FAR ? "far" : undefined;
  }

  private isWallBetween(walker: Vector3, ears: Vector3, metres: number): boolean {
    const rays = RayCastQueue.instance;
    rays.ray.origin.copy(walker).y += EARS;
    rays.ray.direction.set(ears.x - walker.x, 0, ears.z - walker.z);
    return rays.rayCastSync(CollisionGroups.AllWall, CollisionGroups.CameraWall1, metres).succeeded;
  }
}
