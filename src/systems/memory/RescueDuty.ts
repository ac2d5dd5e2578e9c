import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hunterOf } from "../hunterOf.ts";
import type { MemorySystem } from "../MemorySystem.ts";

/** Distance from which a hider sees that a friend is already being rescued, in metres. */
const VIEW_DISTANCE = 40;
/** Lost share of the soul from which on a rescue would come too late. */
const HOPELESS_SHARE = 0.9;

const isDown = ({ stateSystem, roleData }: GameEntity): boolean => stateSystem.isFall && roleData.HP <= 0;

/** Sends a computer hider to a fallen friend, and back to its work if it isn't needed. */
export class RescueDuty {
  constructor(
    private readonly memory: MemorySystem,
    private readonly patient: { value: GameEntity | undefined },
  ) {}

  /** Hiding and hunted hiders keep their present task. */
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
    if (!isDown(patient) || (isAbsorb && toPuppetProgress > HOPELESS_SHARE)) return true;
    const { entity } = this.memory;
    if (this.hasNearerHelper(patient)) return true;
    return this.isHelped(patient) && patient.transform.position.distanceTo(entity.transform.position) <= VIEW_DISTANCE;
  }

  private isHelped({ _index }: GameEntity): boolean {
    const state = this.memory.roleMState[_index];
    return state.isUsed() && !state.isUsedBy(this.memory.entity._index);
  }

  /** Whether another hider is on its way to the patient, and nearer. */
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
