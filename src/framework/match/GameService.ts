import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { OverlapSystem } from "../../systems/OverlapSystem.ts";
import type { VisionSystem } from "../../systems/VisionSystem.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { PathFollower } from "../navigation/PathFollower.ts";
import type { PlayerBehaviorMsg } from "../records/PlayerBehaviorMsg.ts";
import type { TargetSlotState } from "../records/TargetSlotState.ts";
import type { BTStatus } from "../tree/BTStatus.ts";
import type { HidePointObject } from "./HidePointObject.ts";
import type { MachineObject } from "./MachineObject.ts";
import type { MatchPhase } from "./MatchPhase.ts";
import type { PatternType } from "./PatternType.ts";
import type { PropObject } from "./PropObject.ts";
import type { StickInput } from "./StickInput.ts";

/** Who and what takes part in the match. */
export interface GameService {
  curPhase: MatchPhase;
  readonly mapId: number;

  /** By `_globalIndex`; the others by `_index`. */
  readonly allEntities: GameEntity[];
  /** The hiders, also when the player hunts them. */
  readonly playerCampEntities: GameEntity[];
  readonly hiderEntities: GameEntity[];
  readonly roleAIEntities: GameEntity[];
  /** Catchers, their creatures, and puppets. */
  readonly monsterCampEntities: GameEntity[];
  readonly bossMonsterEntities: GameEntity[];
  /** Creatures and puppets. */
  readonly monsterEntities: GameEntity[];
  readonly CallRobotCampEntities: GameEntity[];
  /** The player's own. Like the portal it's there once the match has been built. */
  roleEntity: GameEntity;

  readonly machines: MachineObject[];
  readonly hidePoints: HidePointObject[];
  readonly props: PropObject[];
  portal: { readonly sp: Node3D; readonly checkPos: Vector3; readonly radiusSqua: number };

  /** How targets really stand; computer hiders have memories of their own. */
  readonly machineMStates: TargetSlotState<MachineObject>[];
  readonly hidePointMStates: TargetSlotState<HidePointObject>[];
  readonly roleMStates: TargetSlotState<GameEntity>[];

  readonly globalMsg: PlayerBehaviorMsg[];
  readonly keyBoardInput: StickInput;
  readonly overlapSys: OverlapSystem;
  readonly visionSys: VisionSystem;

  isPattern(kind: PatternType): boolean;
  /** Props that the player brought or found: the count of each id. A win gives them back. */
  readonly tempProps: Record<number, number>;
  getPropNum(propId: number): number;
  addPropNum(propId: number, count: number): void;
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
