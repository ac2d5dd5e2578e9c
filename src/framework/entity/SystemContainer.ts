import type { EntitySystem } from "../../systems/EntitySystem.ts";
import type { GameEntity } from "./GameEntity.ts";

type SystemType<T extends EntitySystem> = new (entity: GameEntity) => T;

/** The systems of one character, at most one of each type. */
export class SystemContainer {
  private readonly _systems: EntitySystem[] = [];

  constructor(private readonly owner: GameEntity) {}

  /** Throws if the character already has a system of this type or a subclass. */
  addSystem<T extends EntitySystem>(type: SystemType<T>): T {
    if (this.getSystem(type)) throw new Error(`无法添加${type.name}系统，已经存在`);
    const system = new type(this.owner);
    this._systems.push(system);
    return system;
  }

  /** The first system of this type or a subclass. */
  getSystem<T extends EntitySystem>(type: SystemType<T>): T | undefined {
    return this._systems.find((system): system is T => system instanceof type);
  }

  /** Restarts the cool-downs of all systems. */
  updateSysCoolTimer(): void {
    for (const system of this._systems) system.resetCheckTimer();
  }

  update(): void {
    const count = this._systems.length;
    for (let i = 0; i < count; i++) this._systems[i]._update();
  }
}
