import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";

type Machine = TargetSlotState<MachineObject>;

/** ms between two looks at where the player is. */
const LOOK = 200;
/** Metres by which a friend has to be nearer to a machine to get it, and from which a hunter sees that nobody is at one. */
const EARLIER = 5;
const SEEN = 4;
/** ms for which friends leave a machine to a player who comes no nearer to it. */
const PATIENCE = 8000;

/**
 * Where the player has to go next: to a machine that waits, then to the grail, and at last through the gate. A vein in the
 * floor leads there, and friends leave that machine to the player.
 */
export class WayAhead {
  private readonly vein: LeadingVein;
  /** To which the player is on the way. */
  private aim: Machine | undefined;
  /** How near the player has come, and when. */
  private least = Infinity;
  private leastAt = 0;
  /** A hunter is led on from where it has been. */
  private searched: Machine[] = [];

  constructor(private readonly match: Match) {
    this.vein = new LeadingVein(match);
    matchTimer.loop(LOOK, this, this.look);
  }

  private get isHunter(): boolean {
    return this.match.roleEntity.roleData.type === EntityType.Boss;
  }

  private look(): void {
    const { roleEntity, mapMgr, machineMStates } = this.match;
    const { isHide, isFall, isOut } = roleEntity.stateSystem;
    const isStill = isHide || isFall || isOut || (roleEntity.isPause && !mapMgr.curMap.bossIsShow);
    if (isFall || isOut) this.vein.goDark();
    if (!isStill) this.vein.leadTo(this.goals());
    const aim = isStill ? undefined : machineMStates.find(({ entity }) => entity.checkPos === this.vein.goal);
    if (aim !== this.aim) [this.aim, this.least] = [aim, Infinity];
    if (this.isHunter) this.search();
    else this.claim();
  }

  private goals(): readonly Vector3[] {
    const { machineMStates, mapMgr, portal } = this.match;
    const waiting = machineMStates.filter(({ entity: { ismachine, state } }) => ismachine && state !== MachineState.triggered);
    if (!waiting.length) return [mapMgr.curMap.doorOpenAniPlay ? gatePlace : portal.checkPos];
    const free = waiting.filter((machine) => (this.isHunter ? !this.searched.includes(machine) : machine === this.aim || !this.isFriends(machine)));
    if (!free.length) this.searched = [];
    return (free.length ? free : waiting).map(({ entity }) => entity.checkPos);
  }

  /** A friend works there, or gets there first. */
  private isFriends({ entity: machine }: Machine): boolean {
    const { roleAIEntities, roleEntity } = this.match;
    const metres = ({ transform }: typeof roleEntity) => roughWay(transform.position, machine.checkPos);
    return roleAIEntities.some((friend) => {
      const isAim = friend.mind.database.getDataByName("TargetMahine") === machine;
      return isAim && (friend.stateSystem.isControlMachine || metres(friend) + EARLIER < metres(roleEntity));
    });
  }

  private search(): void {
    const { aim, match } = this;
    if (aim && aim.entity.checkPos.distanceTo(match.roleEntity.transform.position) < SEEN) this.searched.push(aim);
  }

  private claim(): void {
    const { aim, vein, match } = this;
    const { _index } = match.roleEntity;
    if (vein.left < this.least) [this.least, this.leastAt] = [vein.left, matchTimer.now];
    const isOnWay = matchTimer.now - this.leastAt < PATIENCE;
    for (const machine of match.machineMStates) {
      if (machine === aim && isOnWay) machine.addAimedBy(_index);
      else if (!machine.isUsedBy(_index)) machine.removeAimedBy(_index);
    }
  }
}
