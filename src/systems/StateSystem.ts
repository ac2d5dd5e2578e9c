import type { PlayerBehaviorMsg } from "../framework/records/PlayerBehaviorMsg.ts";
import { EntitySystem } from "./EntitySystem.ts";

/** How a character is, and what happens to it by itself. */
export class StateSystem extends EntitySystem {
  /** Walks upright; crouches. */
  isMove = false;
  isSneak = false;
  isMoveToProp = false;
  isPickProp = false;
  isPickBlocked = false;
  isControlMachine = false;
  isDrink = false;

  /** Sits in a hide point. */
  isHide = false;
  /** Unseen through its own skill. */
  isTransparent = false;
  /** Stands in smoke; isn't sensed by its nearness, through smoke or a potion. */
  is30104 = false;
  is30105 = false;
  isRevealed = false;

  /** Knocked down; being turned into a puppet; out of the match; escaped. */
  isFall = false;
  isAbsorb = false;
  isDead = false;
  isClear = false;
  isBeTreat = false;
  isBraveMoveToTreat = false;
  /** Knocked down by a skill, and the health that a rescue gives back: -1 for the usual share. */
  skillFall = false;
  rescueHp = -1;

  /** Reels from a hit; is pushed by one. */
  isBeHit = false;
  beAttackMove = false;
  isEnterbsorb = false;
  isBeControl = false;
  /** Is about to be elsewhere: it can't hide meanwhile. */
  isTeleport = false;
  /** Is towed; tows somebody. `pullSpeed`: metres a tick. */
  beTraction = false;
  TractionOther = false;
  pullSpeed = 0.3;

  /** By the `id` of each catcher: does it see, or hear, the player? */
  beseen: Record<number, boolean> = {};
  beheard: Record<number, boolean> = {};
  /** Doesn't care who hunts it. */
  oddsBlocked = false;
  /** Place among its targets of whom a catcher hears alone; -1: everybody. */
  isbeBuff700601002Index = -1;

  /** Soul left, and the share already lost by a computer hider. */
  toPuppetEnergy = 0;
  toPuppetProgress = 0;
  toPuppetScale = 1;
  soulFeederParamA = -0.2;
  soulFeederParamB = 20;
  struggleScale = 1;
  struggleTime = 0;
  isStruggling = false;
  progressingMsg: PlayerBehaviorMsg | undefined;

  /** The same as `isHide`. */
  get isHiding(): boolean {
    return this.isHide;
  }

  canBeAttack(): boolean {
    const gone = this.isDead || this.isClear || this.isAbsorb || this.isHide;
    return !gone && this.entity.attrSystem.healthPoint > 0;
  }

  canAddBuff(_id: number): boolean {
    return false;
  }

  /** On its way to something, for which it breaks off the use of a prop. */
  canBreakSkillBehavior(): boolean {
    return false;
  }

  cannotDrink(): boolean {
    return true;
  }

  /** Share of the soul that is left. */
  getPercentAnti(): number {
    return 1;
  }

  /** ms until it is a puppet. */
  getPuppetTimeLeft(): number {
    return Infinity;
  }

  onStruggleTap(): void {}
  removeAbsorbEff(): void {}
  clearTowed(): void {
    this.beTraction = false;
  }

  /** Leaves the match where it stands. */
  toStandby(): void {}
}
