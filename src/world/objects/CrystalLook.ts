import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { veinWave } from "../../engine/space/veinWave.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { MaterialSet } from "../../framework/entity/modelMaterialSets.ts";
import { playFrom } from "../../systems/playFrom.ts";
import type { TintMaterial } from "../looks/TintMaterial.ts";
import { initModelMaterials } from "../looks/initModelMaterials.ts";

/** How loud a machine that is full can be heard from everywhere, 0 to 1: it concerns all. */
const NEWS = 0.5;

/** Of crystals that a skill shows behind walls: nothing else in the castle has it. So strong that they stand out from walls by candlelight, too. */
const REVEALED = new Vector4(0.62, 0.3, 1.2, 2.8);
/** By what share of its light. */
const FLARE = 1.2;

/** How brightly an empty crystal and a full one shine from within, as shares of their own light; and how much of a change shows in a tick. */
const EMPTY = 0.6;
const FULL = 1.2;
const PACE = 0.04;

const clipsOf = (node: Node3D): Animator3D => node.getComponent(Animator3D)!;

/** What is seen of a machine: four shards circle round the crystals, close in at each press, and are gone when it is full. */
export class CrystalLook {
  private readonly body: Node3D;
  private readonly ring: Node3D;
  private readonly effects: Node3D;
  private readonly shards: readonly Node3D[];
  /** Shines while the machine waits; as strongly as its node is large. */
  private readonly lamp: Node3D;
  /** All crystals and shards of a machine share them. */
  readonly materials: MaterialSet;
  private angle = 0;
  private light = EMPTY;

  /** `pace`: degrees that the ring turns in a tick; `share`: how full the machine is, from 0 to 1. */
  constructor(
    private readonly sp: Node3D,
    private readonly pace: () => number,
    private readonly share: () => number,
  ) {
    this.body = sp.findByName("crystal_body")!;
    this.ring = sp.findByName("crystal_parts")!;
    this.effects = sp.findByName("ef_crystal_body")!;
    this.shards = this.ring.children;
    this.lamp = this.effects.findByName("stand")!.findByName("lamp")!;
    this.materials = initModelMaterials(sp.name, this.shards[0] as MeshNode3D);
    (this.materials.PerXrayMat as TintMaterial).pColor = REVEALED;
    for (const part of [this.body, ...this.shards]) clipsOf(part).isLazy = true;
    clipsOf(this.body).play("stand");
    this.playOnRing("stand");
    matchTimer.frameLoop(1, this, this.turn);
  }

  /** The shards strike the crystal, and sparks fly if that was of use; those of a full machine don't come to rest again. */
  async showPress({ isFull, isHit }: { isFull: boolean; isHit: boolean }): Promise<void> {
    // A quick second press breaks off what the first one still shows.
    matchTimer.clearAll(this.ring);
    this.showSparks(false);
    this.playOnRing("press");
    await matchTimer.wait(500, this.ring);
    this.showSparks(isHit);
    await matchTimer.wait(300, this.ring);
    this.playOnRing("attack02", 0.5);
    this.showSparks(false);
    await matchTimer.wait(700, this.ring);
    if (!isFull) this.playOnRing("stand");
  }

  /** It shines from now on, so that nobody wonders whether it is done; then the ring goes, and the crystal melts into its basin. */
  async showFull(): Promise<void> {
    this.effects.findByName("lit")!.active = true;
    await matchTimer.wait(1000, this);
    this.ring.active = false;
    await matchTimer.wait(1000, this);
    clipsOf(this.body).play("finish");
    playFrom({ sp: this.sp }, "grailFall", { faintest: NEWS });
    await matchTimer.wait(1000, this);
    this.effects.findByName("stand")!.active = false;
  }

  private turn(): void {
    this.angle = (this.angle + this.pace()) % 360;
    this.ring.transform.localRotationEuler = new Vector3(0, this.angle, 0);
    this.light += (EMPTY + (FULL - EMPTY) * Math.min(1, this.share()) - this.light) * PACE;
    this.materials.DefaultMat!.emission.setScalar(this.light);
    // It flares up as the light in the floor arrives, and is seen through doors.
    const size = 1 + FLARE * Math.exp(-3 * veinWave.at(matchTimer.now / 1000));
    this.lamp.transform.localScale = new Vector3(size, size, size);
  }

  private playOnRing(clip: string, speed = 1): void {
    for (const shard of this.shards) {
      const animator = clipsOf(shard);
      animator.speed = speed;
      animator.crossFade(clip);
    }
  }

  private showSparks(on: boolean): void {
    for (const shard of this.shards) shard.findByName("spark")!.active = on;
  }
}
