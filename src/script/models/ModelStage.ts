import { platform } from "../../account/platform.ts";
import { AppConfig } from "../../core/AppConfig.ts";
import { contentScale } from "../../core/contentScale.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { DirectionalLight3D } from "../../engine/space/DirectionalLight3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { smoothEdges } from "../../engine/space/smoothEdges.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { SceneNode } from "../../engine/stage/SceneNode.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { ModelSlot } from "./ModelSlot.ts";
import { scaledView } from "./scaledView.ts";

/** Red, green and blue, usually from 0 to 1. */
type Light = readonly [number, number, number];

/** Lighting of a model. */
export interface StageLight {
  /** Ambient light, key light from the front left, and rim light from above and behind. */
  night: Light;
  lamp: Light;
  moon: Light;
}

interface Look {
  /** Vertical field of view in degrees. */
  fieldOfView?: number;
  light?: StageLight;
}

const FIELD_OF_VIEW = 50;
/** Matches the painted halls: candles at the upper left, and faint moonlight. */
const CANDLELIGHT: StageLight = { night: [0.33, 0.29, 0.35], lamp: [1.08, 0.96, 0.8], moon: [1.4, 1.7, 2.5] };
/** ms in which a model appears that replaces another one. */
const FADE_IN = 400;

/** Shows the model of a character between the 2D nodes of a screen. */
export class ModelStage {
  readonly node = new SceneNode();
  readonly scene = new Scene3D();
  readonly camera = new Camera3D();
  /** Parent of the model, which a drag rotates. */
  readonly spRoot = new Node3D("spRoot");
  private readonly lamp = new DirectionalLight3D("light");
  private readonly moon = new DirectionalLight3D("moon");
  private readonly slot = new ModelSlot(this.spRoot, FADE_IN);
  private readonly fieldOfView: number;
  private lastX = 0;

  /** `eye`: position of the camera in metres. */
  constructor(eye: Vector3, { fieldOfView = FIELD_OF_VIEW, light = CANDLELIGHT }: Look = {}) {
    this.fieldOfView = fieldOfView;
    this.light(light);
    this.fitStage();
    stage.on("resize", this, this.fitStage);
    this.camera.transform.localPosition = eye;
    this.camera.transform.localRotationEuler = new Vector3(-5, -5, 0);
    if (!AppConfig.IS_CHEAP_PHONE) this.camera.effects.push(smoothEdges);
    this.scene.addChild(this.camera);
    this.scene.addChild(this.spRoot);
    this.node.scene = this.scene;
  }

  get animator(): Animator3D | undefined {
    return this.slot.model?.children[0]?.getComponent(Animator3D);
  }

  /** Turned off while a model loads. */
  set lit(on: boolean) {
    this.lamp.active = on;
  }

  /** Shows a model at once. */
  show(model: Node3D): void {
    this.slot.put(model);
  }

  /** Fades to another model. `onStand` is called when that appears. */
  change(model: Node3D, onStand: () => void): void {
    this.slot.change(model, onStand);
  }

  /** Makes drags on a node rotate the model. */
  turnBy(touchArea: Node2D): void {
    touchArea.on("mousedown", this, () => {
      this.lastX = stage.mouseX;
      timer.frameLoop(1, this, this.follow);
    });
    for (const event of ["mouseup", "mouseout"]) touchArea.on(event, this, this.letGo);
  }

  destroy(): void {
    timer.clearAll(this);
    stage.offAllCaller(this);
    this.slot.destroy();
    this.node.destroy();
    this.scene.destroy();
  }

  private light({ night, lamp, moon }: StageLight): void {
    if (AppConfig.isApp || platform.isCorvin) this.scene.ambientColor.set(1, 1, 1);
    else {
      this.scene.ambientColor.set(...night);
      this.scene.addChild(this.lamp);
    }
    this.lamp.transform.localRotationEuler = new Vector3(-20, -25, 0);
    this.lamp.color.set(...lamp);
    // Part of the lamp: both are switched together.
    this.lamp.addChild(this.moon);
    this.moon.transform.rotationEuler = new Vector3(-33, 148, 0);
    this.moon.color.set(...moon);
  }

  /** Scales the model like the layout, so that it stays on its painted shadow. */
  private fitStage(): void {
    this.camera.fieldOfView = scaledView(this.fieldOfView, contentScale());
  }

  private follow(): void {
    const way = stage.mouseX - this.lastX;
    this.lastX = stage.mouseX;
    if (!way) return;
    const angles = this.spRoot.transform.localRotationEuler;
    this.spRoot.transform.localRotationEuler = angles.setY(angles.y + way / 2);
  }

  private letGo(): void {
    this.follow();
    timer.clear(this, this.follow);
  }
}
