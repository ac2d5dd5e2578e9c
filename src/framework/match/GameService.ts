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

/** Characters, things and rules of the match. */
export interface GameService {
  curPhase: MatchPhase;
  readonly mapId: number;

  /** By `_globalIndex`. The other lists are sorted by `_index`. */
  readonly allEntities: GameEntity[];
  /** Hiders. */
  readonly playerCampEntities: GameEntity[];
  readonly hiderEntities: GameEntity[];
  readonly roleAIEntities: GameEntity[];
  /** Hunters: catchers, their creatures, and puppets. */
  readonly monsterCampEntities: GameEntity[];
  readonly bossMonsterEntities: GameEntity[];
  /** Creatures and puppets. */
  readonly monsterEntities: GameEntity[];
  readonly CallRobotCampEntities: GameEntity[];
  /** The player's character. */
  roleEntity: GameEntity;

  readonly machines: MachineObject[];
  readonly hidePoints: HidePointObject[];
  readonly props: PropObject[];
  portal: { readonly sp: Node3D; readonly checkPos: Vector3; readonly radiusSqua: number };

  /** Real states of targets. Computer hiders remember their own. */
  readonly machineMStates: TargetSlotState<MachineObject>[];
  readonly hidePointMStates: TargetSlotState<HidePointObject>[];
  readonly roleMStates: TargetSlotState<GameEntity>[];

  readonly globalMsg: PlayerBehaviorMsg[];
  readonly keyBoardInput: StickInput;
  readonly overlapSys: OverlapSystem;
  readonly visionSys: VisionSystem;

  isPattern(kind: PatternType): boolean;
  /** Number of props that the player brought or found, by id. A win returns them. */
  readonly tempProps: Record<number, number>;
  getPropNum(propId: number): number;
  addPropNum(propId: number, count: number): void;
  reduceProp(propId: number, count: number): void;
  /** Shows a notice. `delay`: in ms. Does nothing shortly after another notice. */
  showTipDialogWithAd(id: number, delay?: number): void;
  /** Whether there is a wall up to half a metre away. */
  checkForwardCollision(direction: Vector3, position: Vector3): boolean;

  /**
   * Moves a character one tick along its path. `frameRate`: converts speeds to metres per ms. `startPos` and `velocity`
   * receive its previous place and its movement. `onEnd`: called at the last point.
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
