/*
 * Moves a free camera through a scene by keyboard and mouse. A frame loop adds up the held keys
 * and shifts the camera, while mouse events on the stage turn it relative to where the drag began.
 * Both are registered with the camera as their caller, and `destroy` relies on that to remove
 * them.
 */
import { keyboard } from "../../src/engine/device/keyboard.ts";
import { Camera3D } from "../../src/engine/space/Camera3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { timer } from "../../src/engine/time/timer.ts";

/** Metres a second. */
const SPEED = 6;
/** Factor of the speed while Shift is held. */
const SHIFT_BOOST = 3;
const SHIFT_KEY = 16;
const MOVE_KEYS: [code: number, direction: Vector3][] = [
  [87, new Vector3(0, 0, -1)],
  [83, new Vector3(0, 0, 1)],
  [65, new Vector3(-1, 0, 0)],
  [68, new Vector3(1, 0, 0)],
  [69, new Vector3(0, 1, 0)],
  [81, new Vector3(0, -1, 0)],
];

/** Camera that flies with W, A, S and D, up and down with E and Q, and turns by dragging. */
export class FlyingCamera extends Camera3D {
  /**
   * Mouse position and angles at the moment of the press; undefined while no button is held, which
   * makes `look` ignore the mouse.
   */
  private dragStart: { x: number; y: number; yaw: number; pitch: number } | undefined;

  constructor() {
    super("flying");
    this.fieldOfView = 60;
    timer.frameLoop(1, this, () => this.fly());
    stage
      .on("mousedown", this, this.grab)
      .on("mousemove", this, this.look)
      .on("mouseup", this, () => (this.dragStart = undefined));
  }

  lookFrom(position: Vector3, target: Vector3): void {
    this.transform.position = position;
    this.transform.lookAt(target);
  }

  /**
   * Without these two calls the timer and the stage would go on calling a destroyed camera.
   */
  override destroy(): void {
    timer.clearAll(this);
    stage.offAllCaller(this);
    super.destroy();
  }

  private fly(): void {
    const direction = new Vector3();
    for (const [code, step] of MOVE_KEYS) if (keyboard.isDown(code)) direction.add(step);
    const speed = keyboard.isDown(SHIFT_KEY) ? SPEED * SHIFT_BOOST : SPEED;
    // The delta is in milliseconds: 16 ms at 6 m/s give 0.096 m, with Shift 0.288 m. Opposite keys
    // cancel out, and two keys at right angles add up to about 8.5 m/s, as the sum isn't
    // normalized.
    this.transform.translate(direction.multiplyScalar((speed * timer.delta) / 1000));
  }

  private grab(): void {
    const { x, y } = this.transform.rotationEuler;
    this.dragStart = { x: stage.mouseX, y: stage.mouseY, yaw: y, pitch: x };
  }

  private look(): void {
    if (!this.dragStart) return;
    const { x, y, yaw, pitch } = this.dragStart;
    // Measured from the start of the drag, so rounding doesn't add up over many events. Dragging
    // from x = 100 to 150 changes the yaw by (100 - 150) / 5 = -10.
    this.transform.rotationEuler = new Vector3(pitch + (y - stage.mouseY) / 5, yaw + (x - stage.mouseX) / 5, 0);
  }
}
