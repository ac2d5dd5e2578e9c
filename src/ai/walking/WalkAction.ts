import { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { type AnimationEntry, AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { NavMgr } from "../../framework/navigation/NavMgr.ts";
import type { PathFollower } from "../../framework/navigation/PathFollower.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { nearHunters } from "../../systems/memory/nearHunters.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { linePathbyPoint } from "./linePathbyPoint.ts";
import { nearestFloor } from "./nearestFloor.ts";
import { passTraps } from "./passTraps.ts";
import { type WalkStyle, walkPathStep } from "./walkPathStep.ts";

/** Ticks until the next search after a failed one. */
const RETRY_INTERVAL = 20;

/** Interval between two checks for traps, in ticks. */
const TRAP_CHECK_INTERVAL = 15;

/** Base class for walks along a path. */
export abstract class WalkAction extends RoleActionNode {
  /** Ticks between two searches for the path. For goals that move. */
  protected readonly renewal: number = Infinity;
  /** Clip without a path, and at its end. */
  protected readonly restClip: AnimationEntry = AnimationTable.role.stand;
  /** The present path. */
  pathMsg: PathFollower | undefined;
  private nextSearch = 0;
  private searches = 0;
  private nextTrapCheck = 0;
  /** A trap blocks the path. */
  private isBlocked = false;

  /** A position, or a model that may move. Without a goal the character stands. */
  protected abstract goal(): Vector3 | Node3D | undefined;

  /** Positions that a hider's path avoids. */
  protected avoided(): Vector3[] {
    return nearHunters(this.entity);
  }

  /** Called in each tick. */
  protected style(): WalkStyle {
    return {};
  }

  /** Called in the tick in which the character reaches the end of the path. */
  protected arrive(): BTStatus {
    return BTStatus.Running;
  }

  /** Called in each tick while there is no path to the goal. */
  protected lost(): BTStatus {
    return BTStatus.Running;
  }

  override execute(): BTStatus {
    return this.walk();
  }

  /** Walks for one tick. */
  protected walk(): BTStatus {
    if (matchTimer.frame >= this.nextSearch) this.checkPath();
    const arrived = walkPathStep(
      this.entity,
      this.canContinue() ? this.pathMsg : undefined,
      this.style(),
      this.restClip,
    );
    if (arrived) return this.arrive();
    return this.pathMsg?.success === false ? this.lost() : BTStatus.Running;
  }

  private canContinue(): boolean {
    const { entity, pathMsg } = this;
    if (matchTimer.frame < this.nextTrapCheck) return !this.isBlocked;
    this.nextTrapCheck = matchTimer.frame + TRAP_CHECK_INTERVAL;
    this.isBlocked = pathMsg !== undefined && entity.roleData.type === EntityType.Player && !passTraps(entity, pathMsg);
    return !this.isBlocked;
  }

  /** Searches for a path to the goal. The character follows the old one until there is a result. */
  protected checkPath(): void {
    const goal = this.goal();
    this.nextSearch = matchTimer.frame + (goal ? this.renewal : RETRY_INTERVAL);
    if (!goal) return this.dropPath();
    const search = ++this.searches;
    const { model, roleData, memorySystem } = this.entity;
    const avoided = roleData.type === EntityType.Player && memorySystem ? this.avoided() : undefined;
    const answer =
      goal instanceof Node3D
        ? NavMgr.instance.findDynamicPathASync(model, goal, avoided)
        : NavMgr.instance.findDynamicStartPathASync(model, nearestFloor(goal), avoided);
    void answer.then((path) => (search === this.searches ? this.follow(path) : path.recover()));
  }

  protected override release(): void {
    super.release();
    this.dropPath();
    this.nextSearch = 0;
    const { stateSystem } = this.entity;
    stateSystem.isMove = false;
    if (!stateSystem.isDrink) this.entity.playAni(this.restClip);
  }

  private follow(path: PathFollower): void {
    this.pathMsg?.recover();
    this.pathMsg = path;
    if (path.success) linePathbyPoint(this.entity, path);
    else this.nextSearch = Math.min(this.nextSearch, matchTimer.frame + RETRY_INTERVAL);
  }

  /** Also ignores the result of a search in progress. */
  private dropPath(): void {
    this.searches++;
    this.pathMsg?.recover();
    this.pathMsg = undefined;
  }
}
