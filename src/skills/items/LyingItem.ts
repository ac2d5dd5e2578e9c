import type { BulletRow } from "../../core/tables/bullet.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { SkillItem } from "../../framework/match/ItemService.ts";
import type { MatchServices } from "../../framework/match/MatchServices.ts";

/** Lasts as long as its row says. Its model goes back to the pool with it. */
export abstract class LyingItem implements SkillItem {
  /** Ticks between two looks around. */
  protected readonly every: number = 4;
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

  /** ms */
  get timeLeft(): number {
    return this.row.bulletLifeTime * 1000 - this.age;
  }

  update(): boolean {
    if (this.timeLeft < 0) return false;
    return this.ticks++ % this.every !== 0 || this.live();
  }

  end(): void {
    this.match.mapMgr.fadeEffect(this.model);
  }

  /** Answers whether it goes on. */
  protected abstract live(): boolean;

  protected get age(): number {
    return matchTimer.now - this.start;
  }

  protected get match(): MatchServices {
    return this.owner.match;
  }
}
