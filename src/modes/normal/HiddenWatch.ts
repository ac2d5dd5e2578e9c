import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { hasFreeView } from "../../systems/hasFreeView.ts";
import type { Match } from "../../world/Match.ts";

/** Shows the hidden player near catchers ahead through walls. */
export class HiddenWatch {
  constructor(private readonly match: Match) {}

  start(): void {
    matchTimer.frameLoop(1, this, this.look);
  }

  stop(): void {
    matchTimer.clear(this, this.look);
    for (const catcher of this.catchers) catcher.showThroughWalls(this, false);
  }

  private get catchers(): GameEntity[] {
    return this.match.monsterCampEntities.filter(({ roleData }) => roleData.type !== EntityType.Puppet);
  }

  private look(): void {
    const hidePoint = this.match.roleEntity.bttree?.database.getDataByName("TargetHidePoint");
    for (const catcher of this.catchers)
      catcher.showThroughWalls(this, hidePoint ? this.sees(hidePoint, catcher) : false);
  }

  private sees({ camera }: HidePointObject, catcher: GameEntity): boolean {
    const [range, angle] = ConfigMgr.instance.getGlobalCfg().fieldOfVisionInSafeBoxForPlayer.value;
    const way = catcher.transform.position.sub(camera.transform.position).setY(0);
    const view = camera.transform.forward.setY(0);
    const isAhead = way.length() <= range && (way.angleTo(view) * 180) / Math.PI <= angle / 2;
    // Without a wall the glow would cover the catcher's face.
    return isAhead && !hasFreeView(camera.transform.position, catcher);
  }
}
