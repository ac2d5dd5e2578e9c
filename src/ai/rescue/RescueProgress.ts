import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";

/** The line that counts how far a rescue is, such as "2.5/4秒". */
export class RescueProgress {
  private readonly message = PlayerBehaviorMsg.create();

  constructor(rescuer: GameEntity, patient: GameEntity) {
    const [name1, name2] = [rescuer.roleData.getName(), patient.roleData.getName()];
    Object.assign(this.message, { desc: "玩家", name1, desc1: "正在救治", name2, name2_type: 1, headType: 3, hasName: true });
  }

  /** Seconds */
  show(done: number, all: number): void {
    const text = `${done.toFixed(1)}/${all}秒`;
    if (this.message.desc2 === text) return;
    this.message.desc2 = text;
    GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, this.message);
  }

  remove(): void {
    GlobalEvents.instance.event(EventName.RemovePlayerBehaviorMsg, this.message);
    this.message.recover();
  }
}
