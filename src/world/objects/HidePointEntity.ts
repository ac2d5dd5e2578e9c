import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { LevelPrefabPath } from "../../core/LevelPrefabPath.ts";
import type { HidePointRow } from "../../core/tables/scenesInfo.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";

/** Height above the floor of the positions in the map's table, where effects are shown, in metres. */
const EFFECT_HEIGHT = 1;
/** Duration of an effect in ms. */
const EFFECT_TIME = 1000;
/** Time until the effect covers the hider, in ms. */
const COVER_TIME = 500;

const turnOff = (effect: Node3D): void => {
  effect.active = false;
};

/** A hide point with its effects. */
export class HidePointEntity implements HidePointObject {
  readonly sp = new Node3D("hidePoint");
  readonly checkPos = new Vector3Ex();
  /** The view from inside. The player's camera takes over its position. */
  readonly camera = new Camera3D();
  readonly cfg = ConfigMgr.instance.getActionHideCfgByName("hide01")!;
  private readonly efhid01: Node3D;
  private readonly efhide02: Node3D;
  private readonly ef_hide_into_01: Node3D;

  constructor(
    scene: Scene3D,
    readonly enterPointCfg: HidePointRow,
    readonly _index: number,
    readonly radiusSqua: number,
  ) {
    const place = new Vector3(...enterPointCfg.position);
    const addEffect = (address: string): Node3D => {
      const effect = scene.addChild(prefabs.instantiate(address)!);
      effect.transform.position = place;
      effect.active = false;
      return effect;
    };
    this.efhid01 = addEffect(LevelPrefabPath.ef_hide_01);
    this.efhide02 = addEffect(LevelPrefabPath.ef_hide_02);
    this.ef_hide_into_01 = addEffect(LevelPrefabPath.ef_hide_into_01);
    this.sp.transform.position = this.checkPos.copy(place).setY(place.y - EFFECT_HEIGHT);
    this.placeCamera();
  }

  showMarker(visible: boolean): void {
    this.efhid01.active = visible;
  }

  playInAni(): Promise<void> {
    this.showMarker(false);
    return this.flash(this.ef_hide_into_01);
  }

  playOutAni(): Promise<void> {
    this.showMarker(true);
    return this.flash(this.efhide02);
  }

  private flash(effect: Node3D): Promise<void> {
    effect.active = false;
    effect.active = true;
    matchTimer.once(EFFECT_TIME, effect, turnOff, [effect]);
    return matchTimer.wait(COVER_TIME, this);
  }

  /** The table has the rotation of the hider, which is opposite to the camera's. */
  private placeCamera(): void {
    const { transform } = this.camera;
    const { position, rotation } = this.enterPointCfg.Camera;
    const [x, y, z, w] = rotation;
    transform.position = new Vector3(...position);
    transform.rotation = { x, y, z, w };
    transform.rotate(new Vector3(0, 180, 0), false);
  }
}
