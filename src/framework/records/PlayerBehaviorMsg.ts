import { pool } from "../../engine/base/pool.ts";

/** A line in the list of match messages. Shows `desc`, `name1`, `desc1`, `name2` and `desc2` in this order. */
export class PlayerBehaviorMsg {
  private static _id = 1;

  id = -1;
  /** Kind of message: selects colours and icon. */
  type = 0;
  /** Head icon in front of it: 1, 2 or 3. */
  headType = 0;
  desc = "";
  name1 = "";
  desc1 = "";
  name2 = "";
  desc2 = "";
  /** Colour of each name. */
  name1_type = 0;
  name2_type = 0;
  /** False: shows only `desc`. */
  hasName = false;
  /** Whether it is about the player's character. */
  isself = false;
  /** Number of the crystal that it is about. */
  jewel_tyep = 0;

  /** An empty message from the pool, with a new id. */
  static create(): PlayerBehaviorMsg {
    const message = pool.take("PlayerBehaviorMsg", () => new PlayerBehaviorMsg());
    PlayerBehaviorMsg._id++;
    message.reinit();
    return message;
  }

  recover(): void {
    pool.give("PlayerBehaviorMsg", this);
  }

  /** Clears the message. It gets the id of the newest one. */
  reinit(): void {
    this.id = PlayerBehaviorMsg._id;
    this.type = this.headType = this.name1_type = this.name2_type = this.jewel_tyep = 0;
    this.desc = this.name1 = this.desc1 = this.name2 = this.desc2 = "";
    this.hasName = this.isself = false;
  }
}
