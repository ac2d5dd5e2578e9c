import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { seesOther } from "../../systems/seesOther.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from which a hunter who looks at the player can't seem not to see him, and ms for which he may yet step aside. */
const FACE_TO_FACE = 10;
const LOOK = 500;
const WAKES = 1000;

/** Leaves whoever begins to hide in peace for a while: the hunter has only just woken. It is over once both stand face to face. */
export class CalmStart {
  private runs = false;
  private hasMet = false;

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
    matchTimer.once(calm, this, this.end, [waking]);
    matchTimer.loop(LOOK, this, this.look);
    matchTimer.once(calmStart_creature.value, this, () => (this.match.calm.isAlone = false));
  }

  /** `waking`: ms until the hunter's senses are as sharp as ever. */
  private end(waking: number): void {
    matchTimer.clear(this, this.end);
    matchTimer.clear(this, this.look);
    this.match.calm.isOn = false;
    matchTweens.to(this.match.calm, { senses: 1 }, waking);
  }

  private look(): void {
    const { roleEntity: player, bossMonsterEntities, mapMgr } = this.match;
    const isThere = mapMgr.curMap.bossIsShow && !player.stateSystem.isHide;
    const isMet = isThere && bossMonsterEntities.some((hunter) => seesOther(hunter, player, FACE_TO_FACE));
    if (isMet && this.hasMet) this.end(WAKES);
    this.hasMet = isMet;
  }
}
