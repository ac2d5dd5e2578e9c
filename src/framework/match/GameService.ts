import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GlobalSystem } from "../../systems/GlobalSystem.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { PathFollower } from "../navigation/PathFollower.ts";
import type { PlayerBehaviorMsg } from "../records/PlayerBehaviorMsg.ts";
import type { TargetSlotState } from "../records/TargetSlotState.ts";
import type { BTStatus } from "../tree/BTStatus.ts";
import type { HidePointObject } from "./HidePointObject.ts";
import type { MachineObject } from "./MachineObject.ts";
import type { PatternKind } from "./PatternKind.ts";
import type { PropObject } from "./PropObject.ts";
import type { StickInput } from "./StickInput.ts";

/** Who and what takes part in the match. */
export interface GameService {
  /** By `_globalIndex`; the others by `_index`. */
  readonly allEntities: readonly GameEntity[];
  readonly playerCampEntities: readonly GameEntity[];
  readonly hiderEntities: readonly GameEntity[];
  readonly monsterCampEntities: readonly GameEntity[];
  readonly bossMonsterEntities: readonly GameEntity[];
  readonly CallRobotCampEntities: readonly GameEntity[];
  /** The player's own. */
  readonly roleEntity: GameEntity | undefined;

  readonly machines: readonly MachineObject[];
  readonly hidePoints: readonly HidePointObject[];
  readonly props: PropObject[];
  readonly portal: { readonly sp: Node3D; readonly checkPos: Vector3; readonly radiusSqua: number } | undefined;

  /** How targets really stand; computer hiders have memories of their own. */
  readonly machineMStates: readonly TargetSlotState<MachineObject>[];
  readonly hidePointMStates: readonly TargetSlotState<HidePointObject>[];
  readonly roleMStates: readonly TargetSlotState<GameEntity>[];
  readonly absortRoleMStates: readonly TargetSlotState<GameEntity>[];

  readonly globalMsg: PlayerBehaviorMsg[];
  readonly keyBoardInput: StickInput;
  readonly overlapSys: GlobalSystem;
  readonly visionSys: GlobalSystem;

  isPattern(kind: PatternKind): boolean;
  /** Props that the player carries in this match, by their id. */
  readonly tempProps: Readonly<Record<number, number>>;
  reduceProp(propId: number, count: number): void;
  /** A notice by its id, after some ms, unless one was shown a short while ago. */
  showTipDialogWithAd(id: number, delay?: number): void;
  /** Whether a wall stands within half a metre. */
  checkForwardCollision(direction: Vector3, position: Vector3): boolean;

  /**
   * Walks a character one tick along its path. `frameRate` makes metres a ms of the speeds; `startPos` and `velocity`
   * receive where it stood and how it moved. `onEnd` is called when the last point is passed.
   */
  bossMove(
    entity: GameEntity,
    puller: GameEntity | undefined,
    path: PathFollower | undefined,
    dragSpeed: number,
    frameRate: number,
    moveSpeed: number,
    startPos: Vector3,
    velocity: Vector3,
    onEnd?: (arrived: boolean) => void,
    rateSpeed?: number,
  ): BTStatus | undefined;
}
