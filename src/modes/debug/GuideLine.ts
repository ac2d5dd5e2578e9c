import { Vector4 } from "../../engine/space/Vector4.ts";
import { stage } from "../../engine/stage/stage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { Match } from "../../world/Match.ts";

/** A line over the match screen to the nearest opponent who is still in play. */
export class GuideLine {
  private isOn = false;
  private readonly at = new Vector4();

  constructor(private readonly match: Match) {}

  toggle(): void {
    this.isOn = !this.isOn;
    if (this.isOn) matchTimer.frameLoop(1, this, this.draw);
    else matchTimer.clear(this, this.draw);
    this.match.gameViewMgr.showLine3(this.isOn);
  }

  private draw(): void {
    const { gameViewMgr: hud, mapMgr } = this.match;
    const opponent = this.nearest();
    if (opponent) GeometryUtils.worldToScreen(opponent.transform.position, mapMgr.camera, this.at);
    const isAhead = opponent !== undefined && this.at.w > 0;
    hud.showLine3(isAhead);
    if (isAhead) hud.drawLine3(stage.width / 2, 0, this.at.x, this.at.y);
  }

  private nearest(): GameEntity | undefined {
    const { roleEntity, bossMonsterEntities, hiderEntities } = this.match;
    const place = roleEntity!.transform.position;
    const opponents = bossMonsterEntities.includes(roleEntity!) ? hiderEntities : bossMonsterEntities;
    const inPlay = opponents.filter(({ stateSystem }) => !stateSystem.isOut);
    const distance = ({ transform }: GameEntity) => transform.position.distanceTo(place);
    return inPlay.toSorted((a, b) => distance(a) - distance(b))[0];
  }
}
