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

/** Smallest volume of the sound of a full machine, which is heard in the whole castle. */
const FULL_VOLUME = 0.5;

/** Colour of crystals that a skill shows behind walls. */
const REVEALED_COLOUR = new Vector4(0.62, 0.3, 1.2, 2.8);
/** Largest increase of the lamp's size when the veins pulse. */
const PULSE_STRENGTH = 1.2;

/** Brightness of an empty crystal, as a factor on its own light. */
const EMPTY_BRIGHTNESS = 0.6;
/** Brightness of a full crystal. */
const FULL_BRIGHTNESS = 1.2;
/** Share of a change in brightness that is made in a tick. */
const BRIGHTNESS_RATE = 0.04;

const clipsOf = (node: Node3D): Animator3D => node.getComponent(Animator3D)!;

/** Model of a machine. Four shards circle around its crystal, hit it at each press, and disappear when it is full. */
export class CrystalLook {
  private readonly body: Node3D;
  private readonly ring: Node3D;
  private readonly effects: Node3D;
  private readonly shards: readonly Node3D[];
  /** Lamp of a machine that isn't full. Its size is its strength. */
  private readonly lamp: Node3D;
  /** Materials of all crystals and shards of the machine. */
  readonly materials: MaterialSet;
  private angle = 0;
  private light = EMPTY_BRIGHTNESS;

  /** `pace`: rotation of the shards in a tick, in degrees. `share`: filled share of the machine, from 0 to 1. */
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
    (this.materials.PerXrayMat as TintMaterial).pColor = REVEALED_COLOUR;
    for (const part of [this.body, ...this.shards]) clipsOf(part).isLazy = true;
    clipsOf(this.body).play("stand");
    this.playOnRing("stand");
    matchTimer.frameLoop(1, this, this.turn);
  }

  /** Lets the shards hit the crystal, with sparks if the press was successful. */
  async showPress({ isFull, isHit }: { isFull: boolean; isHit: boolean }): Promise<void> {
    // A second press interrupts the first one.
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

  /** Lights the crystal, hides the shards, and melts the crystal. */
  async showFull(): Promise<void> {
    this.effects.findByName("lit")!.active = true;
    await matchTimer.wait(1000, this);
    this.ring.active = false;
    await matchTimer.wait(1000, this);
    clipsOf(this.body).play("finish");
    playFrom({ sp: this.sp }, "grailFall", { faintest: FULL_VOLUME });
    await matchTimer.wait(1000, this);
    this.effects.findByName("stand")!.active = false;
  }

  private turn(): void {
    this.angle = (this.angle + this.pace()) % 360;
    this.ring.transform.localRotationEuler = new Vector3(0, this.angle, 0);
    this.light +=
      (EMPTY_BRIGHTNESS + (FULL_BRIGHTNESS - EMPTY_BRIGHTNESS) * Math.min(1, this.share()) - this.light) *
      BRIGHTNESS_RATE;
    this.materials.DefaultMat!.emission.setScalar(this.light);
    // It gets brighter when the pulse of the veins arrives.
    const size = 1 + PULSE_STRENGTH * Math.exp(-3 * veinWave.at(matchTimer.now / 1000));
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
