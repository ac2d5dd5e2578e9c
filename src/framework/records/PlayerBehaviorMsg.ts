import { pool } from "../../engine/base/pool.ts";

/** A line of the match's messages: `desc`, `name1`, `desc1`, `name2` and `desc2` side by side. */
export class PlayerBehaviorMsg {
  private static _id = 1;

  id = -1;
  /** Chooses colours and icon. */
  type = 0;
  /** Which head stands before it: 1, 2 or 3. */
  headType = 0;
  desc = "";
  name1 = "";
  desc1 = "";
  name2 = "";
  desc2 = "";
  /** Colours of the names. */
  name1_type = 0;
  name2_type = 0;
  /** Without names only `desc` is shown. */
  hasName = false;
  /** About the player's own character. */
  isself = false;
  /** Which crystal, when it is about one. */
  jewel_tyep = 0;

  /** With a number of its own. */
  static create(): PlayerBehaviorMsg {
    const message = pool.take("PlayerBehaviorMsg", () => new PlayerBehaviorMsg());
    PlayerBehaviorMsg._id++;
    message.reinit();
    return message;
  }

  recover(): void {
    pool.give("PlayerBehaviorMsg", this);
  }

  /** Empties a line that stays on the screen. It takes the newest line's number. */
  reinit(): void {
    this.id = PlayerBehaviorMsg._id;
    this.type = this.headType = this.name1_type = this.name2_type = this.jewel_tyep = 0;
    this.desc = this.name1 = this.desc1 = this.name2 = this.desc2 = "";
    this.hasName = this.isself = false;
  }
}
