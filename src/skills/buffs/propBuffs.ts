import { EffectPath } from "../../core/EffectPath.ts";
import { effectOf } from "../../core/effectOf.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { HatredSource } from "../../systems/hatred/HatredSource.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";
import { CleansingBuff } from "./CleansingBuff.ts";
import { HealthPotionBuff } from "./HealthPotionBuff.ts";
import { NumbingBuff } from "./NumbingBuff.ts";
import { StandInDollBuff } from "./StandInDollBuff.ts";
import { WeaponBuff } from "./WeaponBuff.ts";

const AFTERIMAGE_INTERVAL = 300; // ms
const AFTERIMAGE_TIME = 1000; // ms
/** Time from solid to see-through and back to solid, in ms. */
const STEALTH_PULSE = 600;
const LEAP_FLASH_TIME = 400; // ms
const SHIELD_EFFECT = "ef_buff_inv2004";

/** Purification potion: removes curses, but not a catcher's grip. */
class BuffData30102 extends CleansingBuff {
  protected override readonly removes = [1];

  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    this.soundAtEnd();
  }
}

/** Stealth potion: hunters don't sense the carrier by its nearness. */
class BuffData30105 extends BuffDataBase {
  private isFaint = false;

  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.is30105 = true;
    // Smoke still hides the carrier.
    this.undo(() => (stateSystem.is30105 = stateSystem.is30104));
    this.undo(() => this.setFaint(false));
    this.soundAtEnd();
    if (!this.targetEntity.isMainRole) return;
    this.tellPlayer(true);
    this.undo(() => this.tellPlayer(false));
  }

  override update(): void {
    super.update();
    this.setFaint(this.passed % STEALTH_PULSE > STEALTH_PULSE / 2);
  }

  private setFaint(faint: boolean): void {
    if (faint === this.isFaint) return;
    this.isFaint = faint;
    this.targetEntity.setFade(faint, this);
  }

  private tellPlayer(works: boolean): void {
    this.mapMgr.setScreenMask(works);
    GlobalEvents.instance.event(EventName.HasBuff30105, works);
  }
}

/** Swift clock: the carrier runs faster and leaves afterimages. */
class BuffGhostRole extends BuffSelfSpeed {
  private lastAfterimage = 0;

  override enter(): void {
    super.enter();
    this.lastAfterimage = this.curTime;
  }

  override update(): void {
    super.update();
    if (this.curTime - this.lastAfterimage <= AFTERIMAGE_INTERVAL) return;
    this.lastAfterimage = this.curTime;
    const { roleData, roleBone } = this.targetEntity;
    this.mapMgr.createGhostRole(roleData).showGhost(roleBone, AFTERIMAGE_TIME);
  }
}

/** Mask: hunters forget the carrier, whose body is half see-through. */
class BuffEndSound extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { targetEntity, mapMgr } = this;
    targetEntity.setFade(true, this);
    this.undo(() => targetEntity.setFade(false, this));
    this.soundAtEnd();
    if (!targetEntity.isMainRole) return;
    mapMgr.setInvisibleMask(true);
    this.undo(() => mapMgr.setInvisibleMask(false));
  }
}

/** Amulet: takes the next blow in place of the carrier, and breaks. */
class HitImmunityBuff extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.attachUntilEnd(SHIELD_EFFECT, EffectPath[SHIELD_EFFECT]);
    this.soundAtEnd();
  }
}

/** Dagger: a flash around the leaping user. It outlives the buff, which lasts for one tick. */
class BuffMapEffect extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.attach(...effectOf.buff(this.cfg.id), 1, LEAP_FLASH_TIME);
  }
}

/** Eye of true sight: the player sees hunters through walls. */
class BuffMonsterEffect extends BuffDataBase {
  override enter(): void {
    super.enter();
    if (!this.targetEntity.isMainRole) return;
    const hunters = [...this.gameMgr.monsterCampEntities];
    for (const hunter of hunters) hunter.showThroughWalls(this, true, "SeeThroughMat");
    this.undo(() => {
      for (const hunter of hunters) hunter.showThroughWalls(this, false);
    });
  }
}

/** Mirror: sounds when it breaks. */
class BuffData30207 extends BuffDataBase {
  override enter(): void {
    super.enter();
    this.soundAtEnd();
  }
}

/** Fire lantern: blinds. */
class FireLanternBuff extends NumbingBuff {
  protected override get sense(): HatredSource {
    return this.targetEntity.hatredSystem.visionHatreds;
  }

  protected override showIcon(show: boolean): void {
    this.gameViewMgr.showBlind(show);
  }
}

/** Water horn: deafens. */
class BuffData30302 extends NumbingBuff {
  protected override get sense(): HatredSource {
    return this.targetEntity.hatredSystem.audiHatreds;
  }

  protected override showIcon(show: boolean): void {
    this.gameViewMgr.showPerceiveAudio(show);
  }
}

/** Wind hourglass: slows. */
class WindHourglassBuff extends WeaponBuff {
  override enter(): void {
    super.enter();
    for (const { effectValue1 } of this.effects) this.changeSpeed(effectValue1 as number);
  }
}

/** Thunder chain: binds, which `AttrSystem.canUseSkills` knows by the row's `buffType`. */
class BuffData30304 extends WeaponBuff {
  override enter(): void {
    super.enter();
    if (!this.targetEntity.isMainRole) return;
    this.gameViewMgr.SetStopSkill(true);
    this.undo(() => this.gameViewMgr.SetStopSkill(false));
  }
}

/** What props do: potions and relics to their user, weapons to hunters. */
export const propBuffs: SkillArea = {
  buffs: {
    30101: HealthPotionBuff,
    30102: BuffData30102,
    30104: BuffDataBase,
    30105: BuffData30105,
    30201: BuffGhostRole,
    30202: BuffEndSound,
    30203: HitImmunityBuff,
    30204: BuffMapEffect,
    30205: BuffMonsterEffect,
    30206: StandInDollBuff,
    30207: BuffData30207,
    30301: FireLanternBuff,
    30302: BuffData30302,
    30303: WindHourglassBuff,
    30304: BuffData30304,
  },
};
