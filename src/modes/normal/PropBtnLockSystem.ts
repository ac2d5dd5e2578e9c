import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { couldCome } from "../../systems/couldCome.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import type { Match } from "../../world/Match.ts";
import { mayUseProps } from "./mayUseProps.ts";

/** ms for which somebody is still shown who has lost the player, or whom he has hardly stopped hearing: else signs would flicker. */
const LINGERS = 1000;
/** ms between two looks at who could come: ways have to be searched. */
const LOOK = 300;

/** Locks the props while the player can't use them, and counts how long each hider keeps a catcher busy. */
export class PropBtnLockSystem extends GlobalSystem {
  /** Who hunted the player last, when that was, and when he last felt somebody near. */
  private hunter: GameEntity | undefined;
  private huntedAt = -Infinity;
  private feltAt = -Infinity;
  /** Who is marked while nobody hunts the player, and since when: of two that are as near one alone. */
  private marked: GameEntity | undefined;
  private markedAt = -Infinity;
  /** Who could come, and when that was last asked. */
  private near: readonly GameEntity[] = [];
  private lookedAt = -Infinity;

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
        [this.hunter, this.huntedAt] = [hunter, matchTimer.now];
        gameViewMgr.showRedScreenEffect(true);
        return this.mark(hunter);
      }
      hasNoticed ||= totalHatreds[0] > 0;
    }
    if (this.hunter?.inScene && matchTimer.now - this.huntedAt < LINGERS) return this.mark(this.hunter);
    if (hasNoticed) gameViewMgr.showRedScreen();
    else gameViewMgr.showRedScreenEffect(false);
    this.markNearest();
  }

  /** Who doesn't hunt the player is marked, too, as soon as the heart beats: ears alone don't tell from which side, or when to come out of a place to hide. */
  private markNearest(): void {
    const { monsterCampEntities, roleEntity } = this.match;
    const { transform, stateSystem } = roleEntity;
    if (!stateSystem.isUp) return;
    if (dreadOf(this.match)) this.feltAt = matchTimer.now;
    if (matchTimer.now - this.feltAt > LINGERS) return;
    const metres = ({ transform: { position } }: GameEntity) => position.distanceTo(transform.position);
    if (matchTimer.now - this.lookedAt > LOOK) {
      this.near = monsterCampEntities.filter((foe) => !foe.isPause && foe.inScene && couldCome(foe, roleEntity));
      this.lookedAt = matchTimer.now;
    }
    const near = this.near.filter(({ isPause, inScene }) => !isPause && inScene);
    const [nearest] = near.sort((a, b) => metres(a) - metres(b));
    const isSteady = this.marked && near.includes(this.marked) && matchTimer.now - this.markedAt < LINGERS;
    if (nearest !== this.marked && !isSteady) [this.marked, this.markedAt] = [nearest, matchTimer.now];
    if (this.marked) this.mark(this.marked);
  }

  /** While a skill shows all hunters, two faces would seem to be two of them. In a film everybody holds still. */
  private mark(hunter: GameEntity): void {
    const { roleEntity, gameViewMgr } = this.match;
    if (!roleEntity.isPause && !roleEntity.attrSystem.hasBuff(BuffId.Clairvoyant)) gameViewMgr.updateIndicationPos(0, roleEntity, hunter, true);
  }
}
