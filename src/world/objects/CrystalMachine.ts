import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MaterialKind } from "../../framework/entity/modelMaterialSets.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import { announce } from "../../framework/match/announce.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { MatchServices } from "../../framework/match/MatchServices.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { CrystalLook } from "./CrystalLook.ts";

/** A quarter of a full machine. */
const QUARTER = fullMachine / 4;
/** Misses in a row after which the machine pushes its worker away. */
const MAX_MISSES = 3;
/** Time from a press to its effect, in ms. */
const EFFECT_DELAY = 100;
/** Time from a press to its sound, in ms. */
const SOUND_DELAY = 800;
/** Id of the notice for a lit machine. */
const LIT_NOTICE = 1008;
/** Interval between two sounds of a waiting machine, in ms. */
const SOUND_INTERVAL = 4500;

const noPresses = (): number[] => Array.from({ length: 10 }, () => 0);

/** A machine that hiders fill with presses in order to open the gate. */
export class CrystalMachine implements MachineObject {
  state: MachineState = MachineState.StandBy;
  totalWrongTimes = 0;
  readonly perfectTimesArray = noPresses();
  readonly wrongTimesarray = noPresses();
  byControlEntity: GameEntity | undefined;
  isControlled = false;
  readonly ismachine = true;
  readonly checkPos = new Vector3Ex();
  private readonly look: CrystalLook;
  /** The shards stand still after the first press of a visit. */
  private holdSpin = false;
  private isFinished = false;
  private hasToldOfMiss = false;
  /** Number of filled quarters that have been counted for the players' results. */
  private quarters = 0;

  constructor(
    private readonly match: MatchServices,
    readonly sp: Node3D,
    readonly _index: number,
    readonly radiusSqua: number,
    public waterPro = 0,
  ) {
    this.checkPos.copy(sp.transform.position);
    const pace = () => (this.isControlled ? (this.holdSpin ? 0 : 2) : 1);
    this.look = new CrystalLook(sp, pace, () => this.waterPro / fullMachine);
    matchTimer.loop(SOUND_INTERVAL, this, this.playSound);
  }

  perfect(): void {
    const worker = this.byControlEntity!;
    const { optimumAreaPaceValue, novice_optimumAreaPaceValue } = ConfigMgr.instance.getOrganCfg();
    const { isnoviciate } = this.match.player;
    this.wrongTimesarray[worker._globalIndex] = 0;
    const streak = ++this.perfectTimesArray[worker._globalIndex];
    worker.playAni(AnimationTable.role.operate);
    const added = this.fill((isnoviciate ? novice_optimumAreaPaceValue : optimumAreaPaceValue).value, streak);
    if (!isnoviciate) this.praise(worker, added);
  }

  wrong(): void {
    const worker = this.byControlEntity!;
    const { defectiveAreaPaceValue, novice_defectiveAreaPaceValue } = ConfigMgr.instance.getOrganCfg();
    this.perfectTimesArray[worker._globalIndex] = 0;
    this.totalWrongTimes++;
    const streak = ++this.wrongTimesarray[worker._globalIndex];
    this.tellOfMiss(worker);
    this.fill((this.match.player.isnoviciate ? novice_defectiveAreaPaceValue : defectiveAreaPaceValue).value, streak);
  }

  changeMat(kind: MaterialKind, mesh: MeshNode3D): void {
    mesh.renderer.sharedMaterial = this.look.materials[kind]!;
  }

  /**
   * Adds a share of a full machine. `shares` has the shares for the first such press in a row, the second, and so on.
   */
  private fill(shares: readonly number[], streak: number): number {
    const added = shares[Math.min(streak, shares.length) - 1] * fullMachine;
    this.waterPro += added;
    this.holdSpin = true;
    void this.look.showPress({ isFull: this.waterPro >= fullMachine, isHit: added > 0 });
    playFrom(this, "machinePress", { delay: SOUND_DELAY });
    this.match.gameViewMgr.setCrystalPro(added, this.waterPro);
    matchTimer.once(EFFECT_DELAY, this, this.applyPress);
    return added;
  }

  /** Explains the first miss of another hider at this machine. */
  private tellOfMiss({ isMainRole, roleData }: GameEntity): void {
    if (isMainRole || this.hasToldOfMiss || this.waterPro <= 0) return;
    this.hasToldOfMiss = true;
    announce(this.match, { desc: "玩家", name1: roleData.getName(), desc1: "失手了，水晶暗了下去", headType: 1 });
  }

  private praise({ gameInfo, isMainRole }: GameEntity, added: number): void {
    const quarters = Math.min(4, Math.floor(this.waterPro / QUARTER));
    gameInfo.Strike += added;
    if (quarters <= this.quarters) return;
    gameInfo.crystalNum += quarters - this.quarters;
    this.quarters = quarters;
    if (quarters < 4) return;
    const { player, gameMgr } = this.match;
    player.statueLitNum++;
    if (!isMainRole) return;
    player.dailyLitStatueTimes++;
    gameMgr.showTipDialogWithAd(LIT_NOTICE);
  }

  private applyPress(): void {
    this.waterPro = Math.max(0, this.waterPro);
    if (this.waterPro >= fullMachine) this.finish();
    const worker = this.byControlEntity!;
    if (this.wrongTimesarray[worker._globalIndex] < MAX_MISSES) return;
    this.wrongTimesarray[worker._globalIndex] = 0;
    worker.knockAway();
    if (worker.isMainRole) this.match.gameViewMgr.showSneakBtn(true);
  }

  /** Plays the sound of a waiting machine. */
  private playSound(): void {
    if (this.match.mapMgr.curMap.bossIsShow && !this.isControlled) playFrom(this, "machineCall", { isDucked: true });
  }

  private finish(): void {
    if (this.isFinished) return;
    this.isFinished = true;
    matchTimer.clear(this, this.playSound);
    this.state = MachineState.triggered;
    this.perfectTimesArray.fill(0);
    this.wrongTimesarray.fill(0);
    void this.look.showFull();
  }
}
