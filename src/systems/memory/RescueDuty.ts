import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hunterOf } from "../hunterOf.ts";
import type { MemorySystem } from "../MemorySystem.ts";

/** Metres from which somebody sees that another one helps. */
const SIGHT = 40;
/** Share of the lost soul from which on help comes too late. */
const TOO_LATE = 0.9;

const isDown = ({ stateSystem, roleData }: GameEntity): boolean => stateSystem.isDown && roleData.HP <= 0;

/** Sends a computer hider to a team-mate who lies on the floor, and back to work when it isn't needed any more. */
export class RescueDuty {
  constructor(
    private readonly memory: MemorySystem,
    private readonly patient: { value: GameEntity | undefined },
  ) {}

  /** Changes nothing for who hides or is hunted. */
  checkRescueTarget(): void {
    const { entity } = this.memory;
    if (!entity.stateSystem.isUp || entity.stateSystem.isHide || hunterOf(entity)) return;
    const patient = this.patient.value;
    if (patient && this.isNeedless(patient)) this.giveUp(patient);
    if (this.patient.value || this.memory.beHatredOriginMonster) return;
    this.begin(this.memory.roleMState.find(({ entity: hider }) => this.canRescue(hider))?.entity);
  }

  private isNeedless(patient: GameEntity): boolean {
    const { isAbsorb, toPuppetProgress } = patient.stateSystem;
    if (!isDown(patient) || (isAbsorb && toPuppetProgress > TOO_LATE)) return true;
    const { entity } = this.memory;
    if (this.hasNearerHelper(patient)) return true;
    return this.isHelped(patient) && patient.transform.position.distanceTo(entity.transform.position) <= SIGHT;
  }

  private isHelped({ _index }: GameEntity): boolean {
    const state = this.memory.roleMState[_index];
    return state.isUsed() && !state.isUsedBy(this.memory.entity._index);
  }

  /** One is enough: somebody else is on the way, and nearer. */
  private hasNearerHelper(patient: GameEntity): boolean {
    const { entity, playerEntities } = this.memory;
    const distance = ({ transform }: GameEntity) => transform.position.distanceToSquared(patient.transform.position);
    const isComing = (hider: GameEntity) =>
      hider !== entity && hider.stateSystem.isUp && hider.bttree?.database.getDataByName("TreatTarget") === patient;
    return playerEntities.some((hider) => isComing(hider) && distance(hider) < distance(entity));
  }

  private canRescue(hider: GameEntity): boolean {
    const { entity, roleMState } = this.memory;
    return hider !== entity && isDown(hider) && !roleMState[hider._index].isUsed() && !this.hasNearerHelper(hider);
  }

  private begin(patient: GameEntity | undefined): void {
    if (!patient) return;
    const { roleMState, entity } = this.memory;
    roleMState[patient._index].addAimedBy(entity._index);
    entity.mind.reset();
    this.patient.value = patient;
  }

  private giveUp({ _index }: GameEntity): void {
    const { roleMState, entity } = this.memory;
    roleMState[_index].release(entity._index);
    this.patient.value = undefined;
    entity.mind.reset();
  }
}
