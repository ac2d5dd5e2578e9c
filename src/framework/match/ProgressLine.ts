import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { assign } from "../../engine/base/assign.ts";
import { PlayerBehaviorMsg } from "../records/PlayerBehaviorMsg.ts";

/** A line of the match's messages that ends with how far something is, and goes when that is over. */
export class ProgressLine {
  private readonly message = PlayerBehaviorMsg.create();

  constructor(line: Partial<PlayerBehaviorMsg>) {
    assign(this.message, { hasName: true }, line);
  }

  /** Such as "2.5/4秒". */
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
