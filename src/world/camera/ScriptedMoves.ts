import type { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** Share of the rest of a turn that the view makes in a tick. */
const TURN_RATE = 0.1;
/** Time in which the camera returns after a move, in ms. */
const RETURN_TIME = 400;
/** Distance from which on it returns at once, in metres. */
const CUT_DISTANCE = 8;

/** Moves a camera to fixed places, and back. */
export class ScriptedMoves {
  /** The place to which `toMarkPos` leads. */
  readonly marked = { position: new Vector3(), rotation: new Quaternion() };
  /** Present place of the last move. */
  private place = new Vector3();
  /** Place and time of the end of the last move. */
  private readonly left = { position: new Vector3(), rotation: new Quaternion(), at: -Infinity };

  constructor(private readonly owner: { readonly camera: Node3D }) {}

  mark(): void {
    const { position, rotation } = this.owner.camera.transform;
    this.marked.position.copy(position);
    this.marked.rotation.copy(rotation);
  }

  /** Resolves when the camera has arrived; never, if the move is stopped. `onDone` is called before the next picture. */
  async move(
    { x, y, z }: Vector3,
    rotation: Quaternion,
    time: number,
    ease: EaseCurve,
    onDone?: () => void,
  ): Promise<void> {
    matchTweens.stopAll(this.place);
    const { transform } = this.owner.camera;
    const place = (this.place = transform.position);
    const onStep = () => {
      transform.rotation = transform.rotation.slerp(rotation, TURN_RATE);
      transform.position = place;
    };
    await new Promise<void>((resolve) => {
      matchTweens.to(place, { x, y, z }, time, { ease, onStep, onDone: () => resolve(onDone?.()) });
    });
  }

  letGo(): void {
    matchTweens.stopAll(this.place);
    const { position, rotation } = this.owner.camera.transform;
    this.left.position.copy(position);
    this.left.rotation.copy(rotation);
    this.left.at = matchTimer.now;
  }

  /** Called in each tick, when the camera has its place: soon after a move it is still on the way there. */
  comeBack(): void {
    const { transform } = this.owner.camera;
    const { position, rotation, at } = this.left;
    const passed = matchTimer.now - at;
    if (passed > RETURN_TIME || position.distanceTo(transform.position) > CUT_DISTANCE) return;
    const share = Ease.sineInOut(passed, 0, 1, RETURN_TIME);
    transform.position = position.clone().lerp(transform.position, share);
    transform.rotation = rotation.clone().slerp(transform.rotation, share);
  }
}
