import { within } from "../../../engine/base/within.ts";
import type { Camera3D } from "../../../engine/space/Camera3D.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import { Vector4 } from "../../../engine/space/Vector4.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Point } from "../../../engine/stage/Point.ts";
import { stage } from "../../../engine/stage/stage.ts";
import { timer } from "../../../engine/time/timer.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";
import { isSameFloor } from "../../../framework/geometry/isSameFloor.ts";
import { shortTurn } from "../../../framework/geometry/shortTurn.ts";
import { yawOf } from "../../../world/camera/yawOf.ts";

/** Clockwise from straight ahead, in degrees: up to where somebody counts as ahead, and as beside one; and from where on as right behind. */
const AHEAD = 48;
const BESIDE = 128;
const BEHIND = 150;
/** Degrees beyond such a border, and ms, for which the mark keeps its place: else it would leap to and fro. */
const SLACK = 12;
const REST = 800;
/** Degrees by which one has turned since its last place so far that it would be wrong by then. */
const TURNED = 70;

/** Pixels from the edges, beside messages and heads, and above stick and buttons. */
const TOP = { y: 105, left: 600, right: 250 };
const LEFT = { x: 60, y: 300 };
const RIGHT = { x: 60, y: 270 };
/** Beside whom one plays, between stick and buttons; and while the dial stands there, below that. */
const LOW = { aside: 190, sways: 110, bottom: 160 };
const BELOW_DIAL = 0.6;

type Part = "ahead" | "beside" | "behind";

/** An arrow up would be read as the next floor, and a face beside one's feet as something that lies there. */
const WORDS = { ahead: "前方", behind: "身后" } as const;

export interface Seat extends Point {
  /** Of the mark's point: degrees clockwise from the right. */
  rotation: number;
  /** Where that one is. */
  word: string;
}

const projected = new Vector4();
const partAt = (turn: number): Part => (turn < AHEAD ? "ahead" : turn < BESIDE ? "beside" : "behind");

/** Clockwise from where the camera looks, in degrees. */
const bearing = ({ transform }: Camera3D, from: Vector3, to: Vector3): number => shortTurn(yawOf(transform.forward) - yawOf(to.clone().sub(from)));

/** Where at the edge of the picture a mark tells from which side a hunter comes: in one of five places, never in the picture, where it would seem to belong to something. */
export class DangerSeat {
  private part: Part = "ahead";
  /** -1: left. */
  private side = 1;
  private since = -Infinity;
  private turn = 0;

  /** Inside `view`. Called in every tick. */
  find(view: Node2D, player: GameEntity, foe: Vector3): Seat {
    const turn = bearing(player.match.mapMgr.camera, player.transform.position, foe);
    this.choose(turn);
    // Behind is down: on which side hardly matters there.
    const { y } = player.transform.position;
    const word = isSameFloor(y, foe.y) ? this.word : y < foe.y ? "楼上" : "楼下";
    return { ...this.placeIn(view, player, turn), rotation: this.part === "behind" ? 90 : turn - 90, word };
  }

  private get word(): string {
    return this.part === "beside" ? (this.side < 0 ? "左边" : "右边") : WORDS[this.part];
  }

  private choose(turn: number): void {
    const off = Math.abs(turn);
    const isNear = [off - SLACK, off + SLACK].some((other) => partAt(other) === this.part);
    const part = isNear ? this.part : partAt(off);
    const side = part === "behind" && off > BEHIND ? this.side : Math.sign(turn) || 1;
    if ((part === this.part && side === this.side) || (timer.now - this.since < REST && Math.abs(shortTurn(turn - this.turn)) < TURNED)) return;
    [this.part, this.side, this.since, this.turn] = [part, side, timer.now, turn];
  }

  private placeIn(view: Node2D, { match, transform, stateSystem }: GameEntity, turn: number): Point {
    const { width, height } = view.parent ?? stage;
    const isAtDial = stateSystem.isControlMachine;
    // Who looks out of a wardrobe would see it on the floor before that.
    const isLow = this.part === "behind" && !stateSystem.isHide && !(isAtDial && this.side < 0);
    if (isLow) {
      const y = height - LOW.bottom;
      if (isAtDial) return { x: width * BELOW_DIAL, y };
      GeometryUtils.worldToScreen(transform.position, match.mapMgr.camera, projected);
      const body = projected.w > 0 ? view.stageToLocal(projected).x - width / 2 : 0;
      // Between that one and the buttons it would lie on the own back.
      const side = Math.abs(body) > LOW.sways ? -Math.sign(body) : this.side;
      return { x: width / 2 + within(body, -LOW.sways, LOW.sways) + side * LOW.aside, y };
    }
    // Above the dial there is room.
    if (this.part === "ahead" || (isAtDial && this.side > 0)) return { x: within((width / 2) * (1 + turn / AHEAD), TOP.left, width - TOP.right), y: TOP.y };
    return this.side < 0 ? LEFT : { x: width - RIGHT.x, y: RIGHT.y };
  }
}
