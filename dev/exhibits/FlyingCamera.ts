import { keyboard } from "../../src/engine/device/keyboard.ts";
import { Camera3D } from "../../src/engine/space/Camera3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { timer } from "../../src/engine/time/timer.ts";

/** Metres a second; with Shift three times as fast. */
const SPEED = 6;
const SHIFT = 16;
const keys: [code: number, way: Vector3][] = [
  [87, new Vector3(0, 0, -1)],
  [83, new Vector3(0, 0, 1)],
  [65, new Vector3(-1, 0, 0)],
  [68, new Vector3(1, 0, 0)],
  [69, new Vector3(0, 1, 0)],
  [81, new Vector3(0, -1, 0)],
];

/** Flies with W A S D, up and down with E and Q; dragging looks round. */
export class FlyingCamera extends Camera3D {
  private from: { x: number; y: number; yaw: number; pitch: number } | undefined;

  constructor() {
    super("flying");
    this.fieldOfView = 60;
    timer.frameLoop(1, this, () => this.fly());
    stage.on("mousedown", this, this.grab).on("mousemove", this, this.look).on("mouseup", this, () => (this.from = undefined));
  }

  lookFrom(position: Vector3, target: Vector3): void {
    this.transform.position = position;
    this.transform.lookAt(target);
  }

  override destroy(): void {
    timer.clearAll(this);
    stage.offAllCaller(this);
    super.destroy();
  }

  private fly(): void {
    const way = new Vector3();
    for (const [code, step] of keys) if (keyboard.isDown(code)) way.add(step);
    this.transform.translate(way.multiplyScalar((SPEED * (keyboard.isDown(SHIFT) ? 3 : 1) * timer.delta) / 1000));
  }

  private grab(): void {
    const { x, y } = this.transform.rotationEuler;
    this.from = { x: stage.mouseX, y: stage.mouseY, yaw: y, pitch: x };
  }

  private look(): void {
    if (!this.from) return;
    const { x, y, yaw, pitch } = this.from;
    this.transform.rotationEuler = new Vector3(pitch + (y - stage.mouseY) / 5, yaw + (x - stage.mouseX) / 5, 0);
  }
}
