import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";

/** Metres from which on a hunter out of sight isn't heard, and by what share it goes slower then. */
const UNHEARD = 10;
const SLOWER = 0.35;
/** Ticks between two looks. */
const LOOK = 15;

/** Whom the player's catcher follows along the light goes slowly until it sees or hears him: he would run behind it through one empty room after another. */
export class Dawdling {
  private ticks = 0;
  private share = 0;

  constructor(private readonly entity: GameEntity) {}

  /** Called in each tick. */
  update(): void {
    if (this.ticks++ % LOOK) return;
    const share = this.isFollowed ? SLOWER : 0;
    this.entity.attrSystem.speedPer += this.share - share;
    this.share = share;
  }

  private get isFollowed(): boolean {
    const { match: { gameMgr }, transform } = this.entity;
    const hunter = gameMgr.prey === this.entity ? gameMgr.bossMonsterEntities.find(({ isMainRole }) => isMainRole) : undefined;
    return hunter !== undefined && !isInReach(hunter.transform.position, transform.position, UNHEARD) && !hasFreeView(eyesOf(hunter), this.entity);
  }
}
