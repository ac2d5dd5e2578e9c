import { AppConfig } from "../../core/AppConfig.ts";
import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { leaveMachine } from "./leaveMachine.ts";
import { stepUp } from "./stepUp.ts";

/** Shortest time between two presses, in seconds. */
const MIN_INTERVAL = 1;
/** Filled share of all machines from which on hiders stop missing. */
const FINAL_SHARE = 0.8;
/** Number of misses at a machine after which they stop. */
const MAX_MISSES = 10;

/** Fills a machine with presses. The hider's level decides how many of them succeed. */
export class InjectWaterAction extends RoleActionNode {
  private readonly target = this.slot("TargetMahine");
  private readonly isThere = this.slot("ArriveAtTargetMachine");
  private machine: MachineObject | undefined;

  override enter(): void {
    const { entity } = this;
    const machine = (this.machine = this.target.value!);
    if (machine.waterPro >= fullMachine) {
      this.target.value = undefined;
      return;
    }
    entity.stateSystem.isControlMachine = true;
    entity.playAni(AnimationTable.role.operate);
    this.match.gameMgr.machineMStates[machine._index].addUsedBy(entity._index);
    machine.state = MachineState.triggering;
    machine.byControlEntity = entity;
    machine.isControlled = true;
    entity.WaterTime ||= this.drawInterval();
    this.changeInterval();
    matchTimer.loop(entity.WaterTime * 1000, this, this.press);
  }

  override execute(): BTStatus {
    if (this.machine) stepUp(this.entity, this.machine);
    return super.execute();
  }

  override exit(): void {
    this.entity.stateSystem.isControlMachine = false;
    this.isThere.value = false;
    this.target.value = undefined;
    if (this.machine) leaveMachine(this.entity, this.machine);
    this.machine = undefined;
  }

  private get level() {
    return ConfigMgr.instance.getAiDecryptCfg()[this.entity.AiLevel];
  }

  private get isHandy(): boolean {
    return this.entity.attrSystem.hasBuff(BuffId.Handy);
  }

  /** With few hiders left they press twice as often, and succeed more often. */
  private get isEasy(): boolean {
    return this.match.mapMgr.curMap.isEasyMode;
  }

  private press(): void {
    const machine = this.machine!;
    if (this.hits(machine)) machine.perfect();
    else machine.wrong();
    // The present machine keeps its interval.
    this.changeInterval();
    if (machine.waterPro >= fullMachine) this.target.value = undefined;
  }

  private hits(machine: MachineObject): boolean {
    if (AppConfig.AIqte || AppConfig.AIqtefaile) return !AppConfig.AIqtefaile;
    const { optimumOdds_crashRate1, optimumOdds_crashRate2, optimumOdds_crashRate3, optimumOdds_crashRate4 } =
      this.level;
    const odds = [optimumOdds_crashRate1, optimumOdds_crashRate2, optimumOdds_crashRate3, optimumOdds_crashRate4];
    const quarter = Math.min(3, Math.max(0, Math.floor((machine.waterPro / fullMachine) * 4)));
    const bonus = this.isEasy ? 0.1 : 0;
    if (random.next() < odds[quarter] * (this.isHandy ? 2 : 1) + bonus) return true;
    return machine.totalWrongTimes >= MAX_MISSES && this.shareOfAll() >= FINAL_SHARE;
  }

  private shareOfAll(): number {
    const machines = this.match.gameMgr.machines.filter(({ ismachine }) => ismachine);
    return machines.reduce((sum, { waterPro }) => sum + waterPro, 0) / (machines.length * fullMachine);
  }

  private changeInterval(): void {
    const seconds = this.isHandy ? this.entity.WaterTime / 2 : this.drawInterval();
    this.entity.WaterTime = Math.max(MIN_INTERVAL, this.isEasy ? seconds / 2 : seconds);
  }

  private drawInterval(): number {
    return chance.randomRange(...this.level.pressDownTimeInterval);
  }
}
