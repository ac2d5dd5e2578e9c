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

/** Ticks after which a way that wasn't found is looked for again. */
const RETRY = 20;

/** Ticks between two looks ahead for traps. */
const GLANCE = 15;

/** Takes a character somewhere, on ways over the floor. */
export abstract class WalkAction extends RoleActionNode {
  /** Ticks after which the way is looked for anew: for goals that move. */
  protected readonly renewal: number = Infinity;
  /** Plays while there is no way, and at the end. */
  protected readonly restClip: AnimationEntry = AnimationTable.role.stand;
  /** Where it walks at present. */
  pathMsg: PathFollower | undefined;
  private nextSearch = 0;
  private searches = 0;
  private nextGlance = 0;
  /** A trap bars the way. */
  private isBarred = false;

  /** A place, or a model that may move. Without one the character stands. */
  protected abstract goal(): Vector3 | Node3D | undefined;

  /** Round whom a hider's way leads. */
  protected avoided(): Vector3[] {
    return nearHunters(this.entity);
  }

  /** Asked in each tick. */
  protected style(): WalkStyle {
    return {};
  }

  /** Called in the tick in which it reaches the end of the way. */
  protected arrive(): BTStatus {
    return BTStatus.Running;
  }

  /** Called in each tick while no way leads there. */
  protected lost(): BTStatus {
    return BTStatus.Running;
  }

  override execute(): BTStatus {
    return this.walk();
  }

  /** One tick on the way. */
  protected walk(): BTStatus {
    if (matchTimer.frame >= this.nextSearch) this.checkPath();
    const arrived = walkPathStep(this.entity, this.mayGoOn() ? this.pathMsg : undefined, this.style(), this.restClip);
    if (arrived) return this.arrive();
    return this.pathMsg?.success === false ? this.lost() : BTStatus.Running;
  }

  private mayGoOn(): boolean {
    const { entity, pathMsg } = this;
    if (matchTimer.frame < this.nextGlance) return !this.isBarred;
    this.nextGlance = matchTimer.frame + GLANCE;
    this.isBarred = pathMsg !== undefined && entity.roleData.type === EntityType.Player && !passTraps(entity, pathMsg);
    return !this.isBarred;
  }

  /** Looks for a way to the present goal, and walks on along the old one until the answer comes. */
  protected checkPath(): void {
    const goal = this.goal();
    this.nextSearch = matchTimer.frame + (goal ? this.renewal : RETRY);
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
    else this.nextSearch = Math.min(this.nextSearch, matchTimer.frame + RETRY);
  }

  /** An answer that is still on its way isn't waited for any more. */
  private dropPath(): void {
    this.searches++;
    this.pathMsg?.recover();
    this.pathMsg = undefined;
  }
}
