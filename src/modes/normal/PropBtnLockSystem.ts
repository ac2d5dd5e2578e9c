import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import { mayUseProps } from "./mayUseProps.ts";

/** Locks the props while the player can't use them, and counts how long each hider keeps a catcher busy. */
export class PropBtnLockSystem extends GlobalSystem {
  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    this.updatePinTime();
    this.match.gameViewMgr.showPropBtnAllMask(!mayUseProps(this.match.roleEntity));
  }

  /** Who is after the player turns the screen red; who has only noticed it makes the screen glow. */
  private updatePinTime(): void {
    const { monsterCampEntities, roleEntity, gameViewMgr } = this.match;
    const hunter = hunterOf(roleEntity);
    let hasNoticed = false;
    for (const monster of monsterCampEntities) {
      const { target, totalHatreds } = monster.hatredSystem;
      if (monster.isPause || !target) continue;
      target.gameInfo.pinMonsterTime += matchTimer.delta;
      if (monster === hunter) {
        gameViewMgr.showRedScreenEffect(true);
        return gameViewMgr.updateIndicationPos(0, roleEntity, monster, true);
      }
      hasNoticed ||= totalHatreds[0] > 0;
    }
    if (hasNoticed) gameViewMgr.showRedScreen();
    else gameViewMgr.showRedScreenEffect(false);
    this.markNearest();
  }

  /** Who doesn't hunt the player is marked, too, as soon as the heart beats: ears alone don't tell from which side, or when to come out of a place to hide. */
  private markNearest(): void {
    const { monsterCampEntities, roleEntity, gameViewMgr } = this.match;
    const { transform, stateSystem } = roleEntity;
    if (!stateSystem.isUp || !dreadOf(this.match)) return;
    const metres = ({ transform: { position } }: GameEntity) => position.distanceTo(transform.position);
    const near = monsterCampEntities.filter(({ isPause, inScene }) => !isPause && inScene);
    const [nearest] = near.sort((a, b) => metres(a) - metres(b));
    if (nearest) gameViewMgr.updateIndicationPos(0, roleEntity, nearest, true);
  }
}
