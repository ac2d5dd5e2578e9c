import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BuffAreaSpeed } from "./BuffAreaSpeed.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffIndexedEffect } from "./BuffIndexedEffect.ts";
import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";
import { CleansingBuff } from "./CleansingBuff.ts";
import { HealAuraBuff } from "./HealAuraBuff.ts";
import { ownSkillRow } from "./ownSkillRow.ts";
import { withEffect } from "./withEffect.ts";

const DASH_SOUND = "dashLoop";

/** Dash: the player hears the wind. */
class BuffData90101 extends BuffSelfSpeed {
  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    if (!this.targetEntity.isMainRole) return;
    SoundMgr.instance.playSoundByName(DASH_SOUND, 0, 0);
    this.undo(() => SoundMgr.instance.stopSoundByName(DASH_SOUND));
  }
}

/** Shield: takes the harm of blows until its value is used up. */
class BuffData700301001 extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.setShieldvalue(this.effects[0].effectValue1 as number);
  }
}

/** Lured: a hunter that hears only the singer. */
class BuffData700601002 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.isbeBuff700601002Index = this.originEntity._index;
    this.undo(() => (stateSystem.isbeBuff700601002Index = -1));
  }
}

/** First aid: heals all hiders around that are up, at once, by a share of what they lack. */
class BuffHeal extends BuffDataBase {
  override enter(): void {
    super.enter();
    const centre = this.targetEntity.transform.position;
    const { tiggerDistance } = ownSkillRow(this.cfg.id);
    const [{ effectValue1: fullHealth, effectValue2: share }] = this.effects as {
      effectValue1: number;
      effectValue2: number;
    }[];
    for (const hider of this.gameMgr.playerCampEntities) {
      if (!hider.stateSystem.isUp || !hider.sp) continue;
      if (!VectorMath.inRange(centre, hider.sp.transform.position, tiggerDistance)) continue;
      const healing = Math.max(0, fullHealth - hider.attrSystem.healthPoint) * share;
      hider.attrSystem.countHp(healing);
      this.tell(7, hider._index, healing, hider.roleData.getName());
      GlobalEvents.instance.event(EventName.UpdateHeadIcon, hider);
    }
  }
}

/** Handy: better at the machines. */
class BuffData700901001 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    attrSystem.setAddValue(this.effects[0].effectValue1 as number[]);
    this.undo(() => attrSystem.clearAddValue());
  }
}

/** Luck: dodges blows, with a better chance after each blow that landed. */
class BuffData701101001 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    const [{ effectValue1, effectValue2 }] = this.effects;
    attrSystem.setDodgeData(effectValue1 as number[], effectValue2 as number[]);
    this.undo(() => attrSystem.clearDodgeData());
  }
}

/** Prayer: removes curses, and frees from a catcher's grip. */
class BuffData701201001 extends CleansingBuff {
  protected override readonly removes = [1, 2];
}

/** Stays until it is removed, whatever its row says. */
class BuffClearable extends BuffDataBase {
  override update(): void {}
}

/** What the hiders' own skills and the dash do. */
export const ownSkillBuffs: SkillArea = {
  buffs: {
    90101: BuffData90101,
    700101001: BuffDataBase,
    700201001: BuffDataBase,
    700301001: withEffect(BuffData700301001),
    700301002: BuffSelfSpeed,
    700401001: withEffect(BuffAreaSpeed),
    700501001: BuffIndexedEffect,
    700601001: withEffect(BuffSelfSpeed),
    700601002: withEffect(BuffData700601002),
    700701001: BuffHeal,
    700801002: HealAuraBuff,
    700901001: withEffect(BuffData700901001),
    701001001: withEffect(),
    701101001: withEffect(BuffData701101001),
    701201001: withEffect(BuffData701201001),
    701301001: withEffect(BuffSelfSpeed),
    701301002: BuffDataBase,
    701401001: withEffect(BuffSelfSpeed),
    701501001: BuffClearable,
  },
};
