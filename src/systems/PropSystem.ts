import { AppConfig } from "../core/AppConfig.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import type { PropObject } from "../framework/match/PropObject.ts";
import type { BuffRecord } from "../framework/records/BuffRecord.ts";
import { EntitySystem } from "./EntitySystem.ts";

/** Props of a character, in three slots counted from 0. */
export class PropSystem extends EntitySystem {
  totalMaxPropNum = 3;
  suitPropEntities: (PropObject | null)[] = [];

  /** Ids of the props; -1 for a free slot. */
  get suitProps(): number[] {
    return this.suitPropEntities.map((prop) => prop?.cfg.id ?? -1);
  }

  get emptyNum(): number {
    return this.suitPropEntities.filter((prop) => !prop).length;
  }

  initSuitProps(): void {
    this.suitPropEntities = Array.from({ length: this.totalMaxPropNum }, () => null);
  }

  hasEmpityPos(): boolean {
    return this.emptyNum > 0;
  }

  /** Returns the slot, or -1 if all are full. */
  addPropEntity(prop: PropObject): number {
    const slot = this.suitPropEntities.indexOf(null);
    if (slot < 0) return -1;
    this.addPropEntityByIndex(prop, slot);
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.entity);
    return slot;
  }

  /** Replaces the slot's prop without releasing it. */
  addPropEntityByIndex(prop: PropObject, slot: number): void {
    this.suitPropEntities[slot] = prop;
    prop._index = slot;
  }

  /** Also returns its model to the pool. */
  removePropByIndex(slot: number): void {
    this.suitPropEntities[slot]?.recover();
    this.suitPropEntities[slot] = null;
  }

  /** Removes the first prop from its slot without releasing it. */
  takeFirstProp(): PropObject | null {
    const slot = this.suitPropEntities.findIndex((prop) => prop);
    if (slot < 0) return null;
    const prop = this.suitPropEntities[slot];
    this.suitPropEntities[slot] = null;
    return prop;
  }

  /** Removes the prop with this skill after its use. */
  removePropEntityBySkillData(record: BuffRecord): PropObject | null {
    if (AppConfig.debug_prop) return null;
    const slot = this.suitPropEntities.findIndex((prop) => prop?.skillData?.id === record.copyOrginId);
    if (slot < 0) return null;
    const prop = this.suitPropEntities[slot];
    this.removePropByIndex(slot);
    return prop;
  }
}
