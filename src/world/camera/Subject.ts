import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { cameraPresets, otherPreset } from "./cameraPresets.ts";
import { Neck } from "./Neck.ts";

/** Metres above the feet that a neck counts at least: who lies with the head up the stairs would be in the steps. */
const LOWEST = 0.5;
/** ms after a fall from which on no blow changes the view. */
const FALLS = 2000;

/** Whom the camera follows, and how that one is. */
export class Subject {
  model: Node3D | undefined;
  preset = otherPreset;
  /** When it last changed, in ms. */
  private presetAt = -Infinity;
  private ownNeck: Neck | undefined;

  /** `isDazed`: it can't run. */
  constructor(private readonly isDazed: () => boolean) {}

  /** A hunter; a hider who is up; and one who lies there. */
  get hunts(): boolean {
    return this.preset === cameraPresets.boss;
  }

  get hides(): boolean {
    return this.preset === cameraPresets.role;
  }

  get lies(): boolean {
    return this.preset === cameraPresets.fall;
  }

  /** Not who has lain there for long: the view that shows the room stays. */
  get reels(): boolean {
    return this.isDazed() && (!this.lies || matchTimer.now - this.presetAt < FALLS);
  }

  get feet(): Vector3 {
    return this.model!.transform.position;
  }

  /** Called in each tick. Answers where its neck is, from the feet. */
  followNeck(): Vector3 {
    const neck = this.ownNeck!.follow();
    neck.y = Math.max(neck.y, LOWEST);
    return neck;
  }

  become(model: Node3D, preset: string): void {
    const before = this.preset;
    this.preset = cameraPresets[preset] ?? otherPreset;
    if (this.preset !== before) this.presetAt = matchTimer.now;
    if (model === this.model) this.ownNeck!.height = this.preset.neck;
    else this.ownNeck = new Neck(model, this.preset.neck);
    this.model = model;
  }
}
