import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Quaternion } from "../../engine/space/Quaternion.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { EaseCurve } from "../../engine/time/Ease.ts";

/** The camera that follows the player. */
export interface CameraService {
  /** Dragging looks round from a fixed place, as in a hide point. */
  readonly isLookAround: boolean;
  /** A scripted move holds it, until `clearFixedAni`. */
  readonly isFixedAni: boolean;
  /** Where the player looks, level and of length 1. Rules ask this, not the camera: that glides, and steps aside. */
  readonly lookWay: Vector3;
  /** The same with all that has turned the view by itself since a finger did, as after light or prey: things fly there. */
  readonly aheadWay: Vector3;
  /** Where the picture looks now, level and of length 1. */
  readonly viewWay: Vector3;
  /** Where the thumb pushes, whatever else bends the way; undefined while it rests. */
  readonly pushWay: Vector3 | undefined;
  /** Where light in the floor leads the player next, a few metres ahead. */
  readonly ledTo: Vector3 | undefined;
  /** The next few metres of that light. */
  readonly ledAlong: readonly Vector3[];
  /** "boss" and "fall" set distance and height for those; other names stand nearer. */
  setTarget(model: Node3D, preset?: string, resetAngles?: boolean, tween?: boolean): void;
  /** Turns it about the player: 180 looks along +z. It gets there at once, or little by little. */
  setCameraRotaion(applyNow: boolean, yaw: number): void;
  /**
   * Called in each tick, with the angle of the stick in degrees while it is pushed. Answers the yaw that "up" means: where the view
   * looks; but who holds the stick still keeps the way when the view turns by itself.
   */
  steer(thumb: number | undefined): number;
  /** Degrees by which the view has just turned by itself for who stands. */
  readonly turnedAtRest: number;
  /** Dragging turns the camera about the player. */
  addControl(): void;
  /** Starts looking round from the present place. */
  addCampRtControl(): void;
  removeControl(): void;
  /** Remembers the view from behind the player's character, who looks that way, for `toMarkPos`. */
  markBehind(way: Vector3): void;
  /** These answer when the camera is there; times are ms. */
  toMarkPos(time: number, ease?: EaseCurve): Promise<void>;
  /** Looks at a point from there; answers when it has arrived. `time`: two seconds unless told otherwise. */
  moveToFixedPos(position: Vector3, lookAt: Vector3, time?: number): Promise<void>;
  /** Until it follows the player again, or goes elsewhere, a finger that drags on the area leads it round that place. Answers who tells whether one has. */
  letTurnRound(middle: Vector3, area: Node2D): () => boolean;
  /** Goes into a place to hide, and looks out from there. Nothing happens while another move holds the camera. */
  lookOutFrom(position: Vector3, rotation: Quaternion): Promise<void>;
  /** A blow is felt, by 1 or less; `striker`: from whom; `fells`: who is hit won't run on. */
  jolt(strength: number, striker?: Node3D, fells?: boolean): void;
  /** The player strikes for so many ms: whom it strikes is seen beside it. */
  showBlow(time: number): void;
  /** Something happens to whom the player has felled: the picture goes back to that one once no finger turns it. */
  showVictim(): void;
  /** Ends such a move; the camera follows the player again. `way`: where it looks after work, as before unless told otherwise; `round`: degrees to the left that it goes round the player there, more or less. */
  clearFixedAni(way?: Vector3, round?: number): void;
}
