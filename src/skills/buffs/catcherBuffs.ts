import { effectOf } from "../../core/effectOf.ts";
import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BuffBeControlled } from "./BuffBeControlled.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffMaxHp } from "./BuffMaxHp.ts";
import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";
import { BuffTraction } from "./BuffTraction.ts";
import { TractionBuff } from "./TractionBuff.ts";
import { withEffect } from "./withEffect.ts";

const BuffPooledEffect = withEffect();
/** Stars round the head of a stunned hider. */
const BuffFollowEffect = withEffect(BuffDataBase, 0.8);
const BuffPositionEffect = withEffect(BuffDataBase, 0.01);
/** Wades through blood. */
const BuffSpeed = withEffect(BuffSelfSpeed, 0.7);
/** Gaze of death: no shield helps, and the next blow may be the last. */
const BuffData20801 = withEffect(BuffDataBase, -0.7);

/** Revealed: a player who hunts sees the carrier through walls. */
class BuffData20202 extends BuffDataBase {
  override enter(): void {
    super.enter();
    if (!this.originEntity.isMainRole) return;
    const { targetEntity, mapMgr } = this;
    targetEntity.showThroughWalls(this, true);
    mapMgr.setPerceiveMask(true);
    this.undo(() => {
      targetEntity.showThroughWalls(this, false);
      mapMgr.setPerceiveMask(false);
    });
  }
}

/** A sign over the carrier's head. */
class BuffData20203 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { targetEntity, mapMgr } = this;
    const head = targetEntity.roleBone.getBone("Bip001 Head").transform.position;
    this.showSpecialEffect(head.y + 1 - targetEntity.transform.position.y);
    mapMgr.setPerceiveMask(true);
    this.undo(() => mapMgr.setPerceiveMask(false));
  }
}

/** A thrown card sticks to the carrier's head. */
class BuffData20402 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { mapMgr } = this;
    const head = this.targetEntity.roleBone.getBone("Bip001 Head");
    const card = mapMgr.showEffectInRootByName(...effectOf.buff(this.cfg.id), head.transform.position, head, -1);
    if (!card) return;
    card.transform.localPosition = { x: 0.3, y: 0, z: 0 };
    card.transform.localRotationEuler = { x: 0, y: 0, z: -90 };
    this.undo(() => mapMgr.fadeEffect(card));
  }
}

/** What catchers do to hiders, and the called robot to a catcher. */
export const catcherBuffs: SkillArea = {
  buffs: {
    // The two wounds of a cut.
    ...sameFor(BuffPooledEffect, 20102, 20103),
    20202: BuffData20202,
    20203: BuffData20203,
    20302: BuffFollowEffect,
    20402: BuffData20402,
    20502: BuffBeControlled,
    20601: BuffSpeed,
    20801: BuffData20801,
    ...sameForSteps(TractionBuff, 200103001, 201103001, 100_000),
    902001: BuffTraction,
    // Not used by any table yet.
    20602: BuffMaxHp,
    ...sameFor(BuffPooledEffect, 20503, 20701),
    20301: BuffPositionEffect,
  },
};
