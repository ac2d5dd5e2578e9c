import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import type { Match } from "../../world/Match.ts";

/** Leaves whoever begins to hide in peace for a while: the hunter has only just woken. */
export class CalmStart {
  private runs = false;

  constructor(private readonly match: Match) {
    match.calm.isOn = match.calm.isAlone = true;
    match.calm.senses = ConfigMgr.instance.getGlobalCfg().calmStart_senses.value;
  }

  /** Called whenever play goes on; only the first time counts. */
  start(): void {
    if (this.runs) return;
    this.runs = true;
    const { calmStart_time, calmStart_creature } = ConfigMgr.instance.getGlobalCfg();
    const [calm, waking] = calmStart_time.value;
    matchTimer.once(calm, this, () => {
      this.match.calm.isOn = false;
      matchTweens.to(this.match.calm, { senses: 1 }, waking);
    });
    matchTimer.once(calmStart_creature.value, this, () => (this.match.calm.isAlone = false));
  }
}
