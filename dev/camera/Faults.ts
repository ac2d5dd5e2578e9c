import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { Match } from "../../src/world/Match.ts";
import { type Fault, FAULTS, type Moment, type Share } from "./CameraReport.ts";

const text = ({ x, y, z }: Vector3): string => [x, y, z].map((metres) => metres.toFixed(1)).join(" ");

/** Adds up the faults of a match, and remembers each occurrence. */
export class Faults {
  readonly shares = Object.fromEntries(FAULTS.map((fault) => [fault, { sum: 0, of: 0, longest: 0 }])) as Record<
    Fault,
    Share
  >;
  readonly moments: Moment[] = [];
  private readonly open = new Map<Fault, { moment: Moment; ticks: number }>();

  constructor(private readonly match: Match) {}

  /** Notes whether a fault was there in the last ticks. */
  note(fault: Fault, isThere: boolean, ticks: number, why = ""): void {
    const share = this.shares[fault];
    share.of += ticks;
    if (!isThere) return this.close(fault);
    share.sum += ticks;
    const spell = this.open.get(fault) ?? this.begin(fault);
    spell.ticks += ticks;
    share.longest = Math.max(share.longest, spell.ticks);
    spell.moment.seconds = spell.ticks / 60;
    if (!spell.moment.why.includes(why)) spell.moment.why += ` ${why}`;
  }

  /** Ends all occurrences, as at a cut. */
  cut(): void {
    for (const fault of FAULTS) this.close(fault);
  }

  private begin(fault: Fault): { moment: Moment; ticks: number } {
    const { roleEntity, mapMgr } = this.match;
    const places = { feet: text(roleEntity.transform.position), camera: text(mapMgr.camera.transform.position) };
    const spell = { moment: { fault, second: matchTimer.now / 1000, seconds: 0, ...places, why: "" }, ticks: 0 };
    this.open.set(fault, spell);
    this.moments.push(spell.moment);
    return spell;
  }

  private close(fault: Fault): void {
    this.open.delete(fault);
  }
}
