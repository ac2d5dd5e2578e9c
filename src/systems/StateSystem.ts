import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { EntityType } from "../framework/entity/EntityType.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import type { BTDataKey } from "../framework/tree/BTDataKey.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { Concealment } from "./state/Concealment.ts";
import { Lifetime } from "./state/Lifetime.ts";
import { SoulDrain } from "./state/SoulDrain.ts";
import { standBy } from "./state/standBy.ts";

/** Quaternion parts below which nobody leans. */
const UPRIGHT = 0.001;
/** What a hider is on its way to. */
const ERRANDS = ["TargetHidePoint", "ExTargetHidePoint", "TargetMahine", "PickProp"] as const satisfies BTDataKey[];

/** How a character is, and what happens to it by itself. */
export class StateSystem extends EntitySystem {
  /** Walks upright; crouches. */
  isMove = false;
  isSneak = false;
  isMoveToProp = false;
  isPickProp = false;
  isControlMachine = false;
  isDrink = false;

  /** Sits in a hide point. */
  isHide = false;
  /** Climbs out of it. */
  isComingOut = false;
  /** Unseen through its own skill. */
  isTransparent = false;
  /** Stands in smoke; isn't sensed by its nearness, through smoke or a potion. */
  is30104 = false;
  is30105 = false;
  /** @agreed */
  isRevealed = false;

  /** Knocked down; being turned into a puppet; out of the match; escaped. */
  isFall = false;
  isAbsorb = false;
  isDead = false;
  isClear = false;
  isBeTreat = false;
  /** @agreed */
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
  toPuppetEnergy = ConfigMgr.instance.getCfgValueByKey(CfgPath.global, "soulFeederParam_maxEnergy")!;
  toPuppetProgress = 0;
  /** The soul that a circle takes in a second: a share of what is left, and so many points. Resisting slows it down. */
  soulFeederParamA = 0;
  soulFeederParamB = 5;
  toPuppetScale = 1;
  /** How much a tap slows it, and for how many ms. */
  struggleScale = 1;
  struggleTime = 0;
  isStruggling = false;

  private readonly soulFeederParam_maxEnergy = this.toPuppetEnergy;
  private readonly concealment = new Concealment(this.entity);
  private readonly lifetime = new Lifetime(this.entity);
  private readonly soulDrain = new SoulDrain(this.entity);

  /** Lost, or escaped: it takes no part any more. */
  get isOut(): boolean {
    return this.isDead || this.isClear;
  }

  /** Takes part, on its own feet. */
  get isUp(): boolean {
    return !this.isOut && !this.isAbsorb && !this.isFall;
  }

  /** Lies on the floor, and can still be saved. */
  get isDown(): boolean {
    return this.isFall && !this.isOut;
  }

  /** The same as `isHide`. */
  get isHiding(): boolean {
    return this.isHide;
  }

  canBeAttack(): boolean {
    const gone = this.isOut || this.isAbsorb || this.isHide;
    return !gone && this.entity.attrSystem.healthPoint > 0;
  }

  /** Only who is still in the match can be revealed. */
  canAddBuff(id: number): boolean {
    return id === BuffId.Revealed && !this.isOut;
  }

  /** On its way to something, for which it breaks off the use of a prop. */
  canBreakSkillBehavior(): boolean {
    const database = this.entity.bttree?.database;
    return database !== undefined && ERRANDS.some((slot) => database.getDataByName(slot) != null);
  }

  /** Nobody drinks without an errand, with full hands, or while a friend waits for help. */
  cannotDrink(): boolean {
    const isHelpless = !this.isUp || this.entity.attrSystem.healthPoint <= 0;
    const isBusy = this.isHide || this.isControlMachine || this.beAttackMove || this.isDrink;
    const isAwaited = this.entity.bttree?.database.getDataByName("TreatTarget") != null;
    return isHelpless || isBusy || isAwaited || !this.canBreakSkillBehavior();
  }

  /** Share of the soul that is left. */
  getPercentAnti(): number {
    return Math.min(1, Math.max(0, this.toPuppetEnergy / this.soulFeederParam_maxEnergy));
  }

  /** Soul that a circle takes in a second. */
  getDrain(): number {
    return (this.toPuppetEnergy * this.soulFeederParamA + this.soulFeederParamB) * this.toPuppetScale;
  }

  /** ms until it is a puppet. */
  getPuppetTimeLeft(): number {
    return (this.toPuppetEnergy / this.getDrain()) * 1000;
  }

  /** The player resists. */
  onStruggleTap(): void {
    if (this.isBeTreat) return;
    this.toPuppetScale = this.struggleScale;
    this.isStruggling = true;
    matchTimer.once(this.struggleTime, this, this.reduceProgress);
  }

  /** What shows that its soul is being taken. */
  removeAbsorbEff(): void {
    this.entity.bttree?.database.setData("AbsorbOrder", null);
    this.soulDrain.removeLine();
  }

  /** @agreed */
  clearTowed(): void {
    this.beTraction = false;
  }

  /** Leaves the match where it stands, until it is called again. */
  toStandby(): void {
    this.lifetime.end();
    standBy(this.entity);
  }

  override _update(): void {
    const { entity } = this;
    const { match, roleData, isMainRole } = entity;
    if (match.gameMgr.isPattern(PatternType.Guide) && !isMainRole) return;
    this.standUpright();
    this.concealment.update();
    this.lifetime.update();
    if (roleData.type !== EntityType.Player) return;
    this.soulDrain.update();
    if (!isMainRole) return;
    const [seen, heard] = [this.beseen, this.beheard].map((catchers) => Object.values(catchers).includes(true));
    match.gameViewMgr.showRoleIndicationTip(seen, heard);
  }

  /** Blows and slopes may tilt a character. */
  private standUpright(): void {
    const { transform } = this.entity;
    const { x, y, z, w } = transform.localRotation;
    if (Math.abs(x) > UPRIGHT || Math.abs(z) > UPRIGHT) transform.localRotation = { x: 0, y, z: 0, w };
  }

  private reduceProgress(): void {
    this.toPuppetScale = 1;
    this.isStruggling = false;
  }
}
