import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { Glide } from "./Glide.ts";
import { yawOf } from "./yawOf.ts";

/** Metres a tick from which somebody runs, and degrees beside its prey that lead after that one: then it stays so, for prey turns sharply, and slips past. */
const RUNS = 0.03;
const AFTER = 70;
/** Degrees between the view and its prey from which it turns, and with which it is content: the picture shows both anyway. */
const OFF = { begins: 40, ends: 18 } as const;
/** ms for which a finger's choice stays. */
const RESPECT = 2000;
/** Degrees to prey behind it from which on it goes on turning to the same side, though that one slips to the other. */
const BEHIND = 120;
/** Degrees beside the view at which prey may be that "forward" leads to: more at hand, lest one runs past it. Metres up to which it is, and from which on it does. */
const LEADS = { far: 45, atHand: 85 } as const;
const AT_HAND = 3.5;
const TOUCHES = 0.6;
/** Degrees to prey that has slipped past it: it runs a tight bend after that one. */
const SLIPPED = 80;
/** Degrees a tick at most: nobody likes to be whipped round; and how soon it turns by as many, back to prey that has slipped past, and to others. */
const FASTEST = 1.25;
const HASTE = { ahead: 0.08, back: 0.14 } as const;
/** Share of the rest that it turns in a tick. */
const SHARE = 0.04;

/** Turns a hunter's view calmly to whom it runs after; never against a finger. */
export class HuntTurn {
  private readonly pace = new Glide(0, HASTE.ahead);
  private readonly lead = new Glide(0, 0.15);
  /** ms when a finger last turned the view. */
  fingerAt = -Infinity;
  private turns = false;
  private isAfter = false;

  /** Degrees from the view to its prey, for who runs after it. */
  get ahead(): number {
    return this.lead.value;
  }

  /** A finger has just chosen where the view looks. */
  get isTold(): boolean {
    return matchTimer.now - this.fingerAt <= RESPECT;
  }

  /** A finger turns the view. */
  finger(): void {
    this.fingerAt = matchTimer.now;
  }

  /** Called in each tick. `speed`: metres a tick; `yaw`: where the view looks; `way`: to the prey, which may just have slipped past. Answers by how many degrees it turns. */
  step(speed: Vector3, yaw: number, way: Vector3 | undefined, slips = false): number {
    const off = way ? shortTurn(yawOf(way) - yaw) : 0;
    const isAfter = way !== undefined && Math.hypot(speed.x, speed.z) > RUNS && (this.isAfter || slips || Math.abs(shortTurn(yawOf(speed) - yawOf(way))) < AFTER);
    this.isAfter = isAfter;
    const may = isAfter && !this.isTold;
    const metres = way?.length() ?? 0;
    this.turns = may && Math.abs(off) > (this.turns ? OFF.ends : OFF.begins);
    const side = Math.abs(off) > BEHIND && this.pace.value ? Math.sign(this.pace.value) : Math.sign(off);
    const leads = Math.abs(off) < LEADS[metres < AT_HAND ? "atHand" : "far"] ? off : slips ? side * LEADS.atHand : 0;
    this.lead.to(may && metres > TOUCHES ? leads : 0);
    const haste = Math.abs(off) > SLIPPED ? HASTE.back : HASTE.ahead;
    return this.pace.to(this.turns ? side * Math.min(FASTEST, Math.abs(off) * SHARE) : 0, haste);
  }
}
