import { isInReach } from "../../framework/geometry/isInReach.ts";
import { eyesOf, hasFreeView } from "../hasFreeView.ts";
import { Pace } from "./Pace.ts";

/** Metres from which on a hunter out of sight isn't heard, and by what share it goes slower then. */
const UNHEARD = 10;
const SLOWER = 0.35;

/** Whom the player's catcher follows along the light goes slowly until it sees or hears him: he would run behind it through one empty room after another. */
export class Dawdling extends Pace {
  protected get change(): number {
    return this.isFollowed ? -SLOWER : 0;
  }

  private get isFollowed(): boolean {
    const { match: { gameMgr }, transform } = this.entity;
    const hunter = gameMgr.prey === this.entity ? gameMgr.bossMonsterEntities.find(({ isMainRole }) => isMainRole) : undefined;
    return hunter !== undefined && !isInReach(hunter.transform.position, transform.position, UNHEARD) && !hasFreeView(eyesOf(hunter), this.entity);
  }
}
