import { random } from "../../src/engine/time/random.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { MemoryState, type TargetSlotState } from "../../src/framework/records/TargetSlotState.ts";
import type { SilentHud } from "../silentHud.ts";

type Machine = TargetSlotState<MachineObject>;
type Finish = [onEnd: (machine: Machine) => void, player: GameEntity, machine: Machine];

const FULL = 1000;
/** ms from one press to the next */
const TRY = 3600;

/** Plays the timing game that the match screen would show. */
export class MachineGame {
  private game: Finish | undefined;
  private nextPress = 0;

  /** `skill`: share of the presses that hit. */
  constructor(
    private readonly hud: SilentHud,
    private readonly skill: number,
  ) {}

  /** Called in each tick. */
  play(): void {
    const isOpen = this.hud.isShown("showControlMachineView");
    if (!this.game && isOpen) this.begin();
    else if (this.game && !isOpen) this.end();
    else if (this.game && matchTimer.now >= this.nextPress) this.press();
  }

  private begin(): void {
    this.game = this.hud.told.get("setControlMachineFinish") as unknown as Finish;
    const [, player, { entity }] = this.game;
    Object.assign(entity, { state: MemoryState.triggering, byControlEntity: player, isControlled: true });
    this.nextPress = matchTimer.now + TRY;
  }

  private press(): void {
    const { entity } = this.game![2];
    this.nextPress = matchTimer.now + TRY;
    if (random.next() < this.skill) entity.perfect();
    else entity.wrong();
    if (entity.waterPro >= FULL) this.hud.showControlMachineView(false);
  }

  private end(): void {
    const [onEnd, , machine] = this.game!;
    this.game = undefined;
    machine.entity.state = machine.entity.waterPro >= FULL ? MemoryState.triggered : MemoryState.StandBy;
    onEnd(machine);
  }
}
