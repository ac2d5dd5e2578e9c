import type { BulletRow } from "../../core/tables/bullet.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { SkillItem } from "../../framework/match/ItemService.ts";
import type { MatchServices } from "../../framework/match/MatchServices.ts";

/** An item that lasts as long as its row says. */
export abstract class LyingItem implements SkillItem {
  /** Ticks from one call of `live` to the next. */
  protected readonly interval: number = 4;
  private readonly start = matchTimer.now;
  private ticks = 0;

  constructor(
    protected readonly owner: GameEntity,
    protected readonly row: BulletRow,
    protected readonly model: Node3D,
  ) {}

  get place(): Vector3 {
    return this.model.transform.position;
  }

  /** In ms. */
  get timeLeft(): number {
    return this.row.bulletLifeTime * 1000 - this.age;
  }

  update(): boolean {
    if (this.timeLeft < 0) return false;
    return this.ticks++ % this.interval !== 0 || this.live();
  }

  end(): void {
    this.match.mapMgr.fadeEffect(this.model);
  }

  /** Returns false when the item ends. */
  protected abstract live(): boolean;

  /** Whether a height above the item's middle lies in its hit area. All in metres. */
  protected isAtHeight(height: number, tolerance = 0): boolean {
    return height > this.row.bulletFanLower - tolerance && height < this.row.bulletFanUpper + tolerance;
  }

  /** In ms. */
  protected get age(): number {
    return matchTimer.now - this.start;
  }

  protected get match(): MatchServices {
    return this.owner.match;
  }
}
