import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EffectPath } from "../../core/EffectPath.ts";
import type { BulletRow } from "../../core/tables/bullet.ts";
import { assign } from "../../engine/base/assign.ts";
import { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import type { FireCircle3D } from "../../engine/space/FireCircle3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { LyingItem } from "./LyingItem.ts";

/** Rise of stairs per metre. The circle follows them. */
const STAIRS_SLOPE = 0.6;
const SOUL_EFFECT = "ef_soul_lost";
/** Height of the flames at the end, as a share of their height at the start. */
const FINAL_FLAME_HEIGHT = 0.3;

/** The conversion circle: drains the souls of fallen hiders, which become puppets. */
export class AbsorbArea extends LyingItem {
  /** Hiders in the circle, with the change of their speed and the effect of their soul. */
  private readonly held = new Map<GameEntity, { share: number; soul: Node3D | undefined }>();

  /** Debug line round the area. */
  private readonly outline = AppConfig.debug_transLine ? new LineSprite3D("reach") : undefined;

  constructor(
    owner: GameEntity,
    row: BulletRow,
    model: Node3D,
    private readonly fire: FireCircle3D,
  ) {
    super(owner, row, model);
    if (!this.outline) return;
    GeometryUtils.drawCircle(this.outline, this.radius);
    model.addChild(this.outline);
  }

  get radius(): number {
    return this.row.bulletFanRadius;
  }

  override end(): void {
    this.outline?.destroy();
    for (const hider of this.held.keys()) this.release(hider);
    super.end();
  }

  protected override live(): boolean {
    for (const hider of this.match.gameMgr.playerCampEntities) {
      const isInside = this.reaches(hider);
      if (!isInside && this.held.has(hider)) this.release(hider);
      else if (isInside && !hider.stateSystem.isAbsorb) this.hold(hider);
    }
    const timeLeft = Math.max(0, this.timeLeft / (this.row.bulletLifeTime * 1000));
    this.fire.height = FINAL_FLAME_HEIGHT + (1 - FINAL_FLAME_HEIGHT) * timeLeft;
    return true;
  }

  private reaches({ sp, stateSystem }: GameEntity): boolean {
    if (!stateSystem.isFall || !sp) return false;
    const { place } = this;
    const { position } = sp.transform;
    const rise = Math.hypot(position.x - place.x, position.z - place.z) * STAIRS_SLOPE;
    return this.isAtHeight(position.y - place.y, rise) && place.distanceTo(position) < this.radius;
  }

  private hold(hider: GameEntity): void {
    const { effectValue1, effectValue2 } = ConfigMgr.instance.getEffectCfgById(this.row.createEffectID[0])!;
    const [speed, soulFeederParamA, soulFeederParamB] = effectValue1 as number[];
    const [struggleScale, struggleTime] = effectValue2 as number[];
    assign(hider.stateSystem, { soulFeederParamA, soulFeederParamB, struggleScale, struggleTime });
    hider.stateSystem.isAbsorb = hider.stateSystem.isEnterbsorb = true;
    const share = -speed - 1;
    hider.attrSystem.speedPer += share;
    const { model, match } = hider;
    const soul = match.mapMgr.showEffectInRootByName(
      SOUL_EFFECT,
      EffectPath[SOUL_EFFECT],
      model.transform.position,
      model,
      -1,
    );
    this.held.set(hider, { share, soul });
    hider.gameInfo.beAbsorbNum++;
  }

  private release(hider: GameEntity): void {
    hider.stateSystem.isAbsorb = hider.stateSystem.isEnterbsorb = false;
    const { share, soul } = this.held.get(hider)!;
    hider.attrSystem.speedPer -= share;
    this.match.mapMgr.fadeEffect(soul);
    this.held.delete(hider);
  }
}
