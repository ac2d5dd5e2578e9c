import type { Node3D } from "../../engine/space/Node3D.ts";
import { Quaternion } from "../../engine/space/Quaternion.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease, type EaseCurve } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";

/** Share of the way to where it shall look that the view turns in each tick. */
const TURNS = 0.1;
/** ms in which the camera comes back afterwards, and metres from which on it is there at once. */
const RETURN = 400;
const FAR = 8;

/** Leads a camera to fixed places, and back. */
export class ScriptedMoves {
  /** Where `toMarkPos` leads. */
  readonly marked = { position: new Vector3(), rotation: new Quaternion() };
  /** Where the last move has got to. */
  private place = new Vector3();
  /** Where and when the camera was let go. */
  private readonly left = { position: new Vector3(), rotation: new Quaternion(), at: -Infinity };

  constructor(private readonly owner: { readonly camera: Node3D }) {}

  mark(): void {
    const { position, rotation } = this.owner.camera.transform;
    this.marked.position.copy(position);
    this.marked.rotation.copy(rotation);
  }

  /** Answers when it is there; never, if it is let go, or another move begins. `onDone` is called before the next picture. */
  async move({ x, y, z }: Vector3, rotation: Quaternion, time: number, ease: EaseCurve, onDone?: () => void): Promise<void> {
    matchTweens.stopAll(this.place);
    const { transform } = this.owner.camera;
    const place = (this.place = transform.position);
    const onStep = () => {
      transform.rotation = transform.rotation.slerp(rotation, TURNS);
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

  /** Called in each tick once the camera stands where it belongs: soon after a move it is still on its way there. */
  comeBack(): void {
    const { transform } = this.owner.camera;
    const { position, rotation, at } = this.left;
    const passed = matchTimer.now - at;
    if (passed > RETURN || position.distanceTo(transform.position) > FAR) return;
    const share = Ease.sineInOut(passed, 0, 1, RETURN);
    transform.position = position.clone().lerp(transform.position, share);
    transform.rotation = rotation.clone().slerp(transform.rotation, share);
  }
}
