import { AppConfig } from "../core/AppConfig.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { VectorMath } from "../framework/geometry/VectorMath.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";
import { SeenVictims } from "./memory/SeenVictims.ts";
import { MemorySystem } from "./MemorySystem.ts";

const isInMatch = ({ stateSystem }: GameEntity): boolean => !stateSystem.isOut;

/**
 * Memory of a computer catcher: hiders that it has seen fall or turn into puppets. It is off for the player's catcher.
 */
export class CatcherMemorySystem extends MemorySystem {
  /** Ticks after which it forgets a hider that it doesn't see. */
  override coolFrames = 300;
  private readonly towed = this.slot("tracTarget");
  private readonly fallen = new SeenVictims(
    ({ stateSystem }) => stateSystem.isFall && !stateSystem.isAbsorb,
    this.slot("fallTarget"),
  );
  private readonly turning = new SeenVictims(
    (hider) => isInMatch(hider) && hider.stateSystem.isAbsorb,
    this.slot("transTarget"),
  );

  get FallTargets(): readonly GameEntity[] {
    return this.fallen.list;
  }

  get TransTargets(): readonly GameEntity[] {
    return this.turning.list;
  }

  /** Whether a hider that is being converted could crawl out of the circle in time, or outlast it. */
  canReachBeforeTransform(hider: GameEntity | undefined): boolean {
    const { absorb } = this.entity.match;
    const circle = absorb.getTransPos();
    if (!circle || !hider?.stateSystem.isFall || !hider.stateSystem.isAbsorb) return false;
    const way = absorb.getAbsorbRadius() - hider.transform.position.distanceTo(circle);
    const timeLeft = hider.stateSystem.getPuppetTimeLeft();
    return timeLeft > Math.min(absorb.getTransHasTime(), (way / (-hider.getSpeed() * 60)) * 1000);
  }

  override _update(): void {
    const { entity } = this;
    if (entity.isMainRole) return;
    const { playerCampEntities } = entity.match.gameMgr;
    const tree = entity.mind;
    if (this.checkCoolTime()) for (const victims of [this.fallen, this.turning]) victims.forgetOldest(this.sees);
    this.fallen.update(playerCampEntities, this.sees, tree);
    this.turning.update(playerCampEntities, this.sees, tree);
    const towed = entity.stateSystem.TractionOther
      ? playerCampEntities.find((hider) => isInMatch(hider) && hider.stateSystem.beTraction)
      : undefined;
    if (towed !== this.towed.value) {
      tree.reset();
      this.towed.value = towed;
    }
    if (AppConfig.showFallandTransTarget) this.showVictims();
  }

  /** Blind catchers use their hearing instead, in all directions. */
  private readonly sees = (hider: GameEntity): boolean => {
    const { transform, roleData } = this.entity;
    const { visualDistance, visualAngle, hearDistance } = roleData.cfg;
    const [range, angle] = visualDistance > 1 ? [visualDistance, visualAngle] : [hearDistance, 360];
    const { forward, position } = transform;
    const isAhead = VectorMath.sectorRangeDectect(forward, position, hider.transform.position, range, angle / 2);
    return isAhead && hasFreeView(eyesOf(this.entity), hider);
  };

  private showVictims(): void {
    const hud = this.entity.match.gameViewMgr;
    const names = (hiders: readonly GameEntity[]) => hiders.map(({ attrSystem }) => attrSystem.attrCfg.name).join("\n");
    hud.showFallTarget(names(this.FallTargets));
    hud.showTranTarget(names(this.TransTargets));
  }
}
