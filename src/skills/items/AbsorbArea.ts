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

/** Metres by which stairs rise with each metre: the circle lies on them as they are. */
const STAIRS = 0.6;

const SOUL = "ef_soul_lost";

/** Share of their height to which its flames sink in the end. */
const LOW = 0.3;

/** The circle that drains the soul of who lies in it, until it is a puppet. */
export class AbsorbArea extends LyingItem {
  /** Whom it drains, what it did to the speed of each, and what is seen of its soul. */
  private readonly held = new Map<GameEntity, { share: number; soul: Node3D | undefined }>();

  /** For developers: where it reaches. */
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
    this.fire.height = LOW + (1 - LOW) * Math.max(0, this.timeLeft / (this.row.bulletLifeTime * 1000));
    return true;
  }

  private reaches({ sp, stateSystem }: GameEntity): boolean {
    if (!stateSystem.isDown || !sp) return false;
    const { place, row } = this;
    const { position } = sp.transform;
    const height = position.y - place.y;
    const slope = Math.hypot(position.x - place.x, position.z - place.z) * STAIRS;
    const isOnFloor = height > row.bulletFanLower - slope && height < row.bulletFanUpper + slope;
    return isOnFloor && place.distanceTo(position) < this.radius;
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
    const soul = match.mapMgr.showEffectInRootByName(SOUL, EffectPath[SOUL], model.transform.position, model, -1);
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
