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

/** Metres from the floor up to the place that the map names, where effects are shown. */
const HEIGHT = 1;
/** ms that an effect lasts, and until somebody may vanish in it or be seen again. */
const SHOWN = 1000;
const COVERED = 500;

const turnOff = (effect: Node3D): void => {
  effect.active = false;
};

/** A place to hide. Its effects belong to the map's scene, and go with it. */
export class HidePointEntity implements HidePointObject {
  readonly sp = new Node3D("hidePoint");
  readonly checkPos = new Vector3Ex();
  /** Never shows anything itself: the player's camera takes its place. */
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
    this.sp.transform.position = this.checkPos.copy(place).setY(place.y - HEIGHT);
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
    matchTimer.once(SHOWN, effect, turnOff, [effect]);
    return matchTimer.wait(COVERED, this);
  }

  /** The map's row is turned as the one who hides, whose back is where a camera looks. */
  private placeCamera(): void {
    const { transform } = this.camera;
    const { position, rotation } = this.enterPointCfg.Camera;
    const [x, y, z, w] = rotation;
    transform.position = new Vector3(...position);
    transform.rotation = { x, y, z, w };
    transform.rotate(new Vector3(0, 180, 0), false);
  }
}
