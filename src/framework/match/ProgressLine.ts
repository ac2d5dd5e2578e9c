import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { assign } from "../../engine/base/assign.ts";
import { PlayerBehaviorMsg } from "../records/PlayerBehaviorMsg.ts";

/** A match message that shows the progress of something. */
export class ProgressLine {
  private readonly message = PlayerBehaviorMsg.create();

  constructor(line: Partial<PlayerBehaviorMsg>) {
    assign(this.message, { hasName: true }, line);
  }

  /** `progress`: such as "2.5/4秒". */
  show(progress: string): void {
    if (this.message.desc2 === progress) return;
    this.message.desc2 = progress;
    GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, this.message);
  }

  /** Called once. */
  remove(): void {
    GlobalEvents.instance.event(EventName.RemovePlayerBehaviorMsg, this.message);
    this.message.recover();
  }
}
