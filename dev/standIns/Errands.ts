import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { gatePlace } from "../../src/framework/match/gatePlace.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import type { Match } from "../../src/world/Match.ts";
import type { Habits } from "./Habits.ts";

/** Square of the distance from a catcher within which nobody helps a fallen friend, in square metres. */
const GUARDED_DISTANCE_SQUARED = 64;

/** Metres by which another goal has to be nearer than the present one. */
const GOAL_BONUS = 4;

/** Metres added to the radius of a hide point, where its button may cover that of a prop. */
const HIDE_POINT_MARGIN = 1.1;

/** Chooses the goals of a hider that isn't hunted. */
export class Errands {
  private last: Vector3 | undefined;

  constructor(
    private readonly match: Match,
    private readonly habits: Habits,
  ) {}

  /** The player's character carries out an order that movement would interrupt. */
  get isBusy(): boolean {
    const { database } = this.match.roleEntity.mind;
    const orders = [
      "TreatTarget",
      "PickProp",
      "TargetMahine",
      "TargetHidePoint",
      "ExTargetHidePoint",
      "SelSkill",
      "roleSelfSkill",
    ] as const;
    return orders.some((order) => database.getDataByName(order) != null);
  }

  /** The player's character uses a prop, for which it has to stand still. */
  get isUsingSomething(): boolean {
    return this.match.roleEntity.mind.database.getDataByName("SelSkill") != null;
  }

  /** There is a machine within reach that nobody uses. */
  get isAtFreeMachine(): boolean {
    const near = this.match.machineMStates.find(
      ({ entity }) => entity.checkPos.distanceToSquared(this.place) <= entity.radiusSqua,
    );
    return near !== undefined && !near.isUsed();
  }

  /** All machines are lit. */
  get isLeaving(): boolean {
    return this.openMachines.length === 0;
  }

  /** The gate is open, and no friend is left who could help. */
  get isOnItsOwn(): boolean {
    return this.match.mapMgr.curMap.doorOpen && !this.friends.some(({ stateSystem }) => !stateSystem.isFall);
  }

  choose(): Vector3 {
    return (this.last = this.findErrand());
  }

  /** Goal of a fallen hider: the open gate, or the nearest friend. */
  findHelper(): Vector3 | undefined {
    if (this.match.mapMgr.curMap.doorOpen) return gatePlace;
    return this.nearest(
      this.friends.filter(({ stateSystem }) => !stateSystem.isFall).map(({ transform }) => transform.position),
    );
  }

  private findErrand(): Vector3 {
    const { machineMStates, mapMgr, portal } = this.match;
    if (mapMgr.curMap.doorOpen) return gatePlace;
    const open = this.openMachines;
    if (!open.length) return portal.checkPos;
    const free = open.filter(({ _index }) => !machineMStates[_index].isUsed()).map(({ checkPos }) => checkPos);
    return this.findFriend() ?? this.findProp() ?? this.nearest(free) ?? open[0].checkPos;
  }

  private get openMachines() {
    return this.match.machines.filter(({ ismachine, state }) => ismachine && state !== MachineState.triggered);
  }

  private get place(): Vector3 {
    return this.match.roleEntity.transform.position;
  }

  private get friends(): GameEntity[] {
    const isHere = ({ isOut, isAbsorb }: GameEntity["stateSystem"]) => !isOut && !isAbsorb;
    return this.match.playerCampEntities.filter(
      (hider) => hider !== this.match.roleEntity && isHere(hider.stateSystem),
    );
  }

  private findFriend(): Vector3 | undefined {
    const fallen = this.friends
      .filter(({ stateSystem }) => stateSystem.isFall)
      .map(({ transform }) => transform.position);
    const foes = this.match.monsterCampEntities
      .filter(({ isPause }) => !isPause)
      .map(({ transform }) => transform.position);
    return this.nearest(
      fallen.filter((place) => !foes.some((foe) => foe.distanceToSquared(place) < GUARDED_DISTANCE_SQUARED)),
      this.habits.care,
    );
  }

  private findProp(): Vector3 | undefined {
    if (!this.match.roleEntity.propSystem.hasEmpityPos()) return undefined;
    const lying = this.match.props.filter((prop) => prop.sp && prop.canPick()).map(({ sp }) => sp!.transform.position);
    return this.nearest(
      lying.filter((place) => !this.isAtHidePoint(place)),
      this.habits.care / 4,
    );
  }

  /** Near a hide point the button hides the player instead of taking the prop. */
  private isAtHidePoint({ x, z }: Vector3): boolean {
    return this.match.hidePoints.some(
      ({ checkPos, radiusSqua }) =>
        Math.hypot(checkPos.x - x, checkPos.z - z) <= Math.sqrt(radiusSqua) + HIDE_POINT_MARGIN,
    );
  }

  private nearest(places: readonly Vector3[], within = Infinity): Vector3 | undefined {
    const { last } = this;
    const distances = places.map((place) => place.distanceTo(this.place) - (last?.equals(place) ? GOAL_BONUS : 0));
    const least = Math.min(...distances);
    return least <= within ? places[distances.indexOf(least)] : undefined;
  }
}
