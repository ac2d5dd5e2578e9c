import { pool } from "../../engine/base/pool.ts";
import type { Material3D } from "../../engine/space/Material3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { bodyOf } from "../../framework/entity/bodyOf.ts";
import type { GhostService } from "../../framework/match/MapService.ts";
import { TransformSnapshot } from "../../framework/records/TransformSnapshot.ts";
import { RimMaterial } from "./RimMaterial.ts";
import { shades } from "./shades.ts";

/** Strength of a fresh afterimage, from 0 to 1. */
const STRENGTH = 0.2;
/** Greatest duration of an afterimage, in ms. */
const MAX_DURATION = 10_000;

/** An afterimage: a shape of light, hidden by what stands before it. */
class RimOpaqueMaterial extends RimMaterial {
  constructor() {
    super([{ shader: shades.ghost }], "none");
    this.renderMode = "transparent";
    // The far side doesn't shine through the near one.
    this.depthWrite = undefined;
  }
}

/** An afterimage that is seen through walls, too. */
class RimTransparentMaterial extends RimMaterial {
  constructor() {
    super([{ shader: shades.ghost, depthTest: "greater", depthWrite: false }, { shader: shades.ghost }], "none");
    this.renderMode = "transparent";
    // The far side doesn't shine through the near one.
    this.depthWrite = undefined;
  }
}

/** An afterimage: a copy of a character that stays behind in one pose, and fades. It is pooled under its name. */
export class RoleMaterialSwitcher implements GhostService {
  readonly roleBone = new TransformSnapshot();
  readonly opaqueRimMat = new RimOpaqueMaterial();
  readonly transparentRimMat = new RimTransparentMaterial();

  constructor(readonly name: string) {}

  get currentMaterial(): Material3D | undefined {
    return bodyOf(this.roleBone.sp)?.renderer.sharedMaterial;
  }

  bindModel(model: Node3D): this {
    this.roleBone.init(model);
    this.setMat(1);
    return this;
  }

  /** `mode`: 1 is hidden by walls, 2 isn't. */
  setMat(mode = 1): void {
    const body = bodyOf(this.roleBone.sp);
    if (body) body.renderer.sharedMaterial = mode === 2 ? this.transparentRimMat : this.opaqueRimMat;
  }

  /** Shows the afterimage in a pose. `time`: in ms. */
  showGhost(pose: TransformSnapshot, time = MAX_DURATION): void {
    const look = this.currentMaterial === this.transparentRimMat ? this.transparentRimMat : this.opaqueRimMat;
    pose.cloneTo(this.roleBone);
    this.roleBone.sp.active = true;
    look.rimColorA = STRENGTH;
    matchTweens.to(look, { rimColorA: 0 }, time);
    matchTimer.once(time, this, this.recover);
  }

  recover(): void {
    for (const look of [this.opaqueRimMat, this.transparentRimMat]) matchTweens.stopAll(look);
    this.roleBone.sp.active = false;
    this.roleBone.sp.removeSelf();
    pool.give(this.name, this);
  }
}
