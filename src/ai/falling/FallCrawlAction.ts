import type { Node3D } from "../../engine/space/Node3D.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CrawlAction } from "./CrawlAction.ts";

/** Crawls to a friend while a circle waits for the soul. Its health is shown as 0 meanwhile. */
export class FallCrawlAction extends CrawlAction {
  private currentHp = 0;

  override enter(): void {
    super.enter();
    this.currentHp = this.entity.roleData.HP;
    this.entity.roleData.HP = 0;
  }

  override execute(): BTStatus {
    return this.entity.stateSystem.isAbsorb ? BTStatus.Running : super.execute();
  }

  override exit(): void {
    super.exit();
    if (!this.entity.stateSystem.isDead) this.entity.roleData.HP = this.currentHp;
  }

  protected override goal(): Node3D | undefined {
    return this.helper();
  }
}
