import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { PropId } from "../../src/framework/records/PropId.ts";
import { Buttons } from "./Buttons.ts";
import { Errands } from "./Errands.ts";
import { findHidePoint } from "./findHidePoint.ts";
import { expert, type Habits } from "./Habits.ts";
import { Lookout, type Threat } from "./Lookout.ts";
import type { MachineGame, PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** Metres from which a catcher sees a hider enter a hide point. */
const WITNESS_DISTANCE = 5;
/** Share of the health below which the hider drinks a potion. */
const POTION_HEALTH = 0.6;

/** Plays a hider with the buttons of the match screen. */
export class Hider implements StandIn {
  private readonly buttons: Buttons;
  private readonly walker: Walker;
  private readonly machineGame: MachineGame;
  private readonly lookout: Lookout;
  private readonly errands: Errands;
  private goal: Vector3 | undefined;
  private threats: Threat[] = [];
  private nextLook = 0;
  private nextTap = 0;
  /** Time at which a catcher was last noticed. */
  private lastThreat = -Infinity;

  constructor(
    private readonly started: PlayedMatch,
    private readonly habits: Habits = expert,
  ) {
    const { match, hud } = started;
    this.buttons = new Buttons(hud);
    this.walker = new Walker(match, hud);
    this.machineGame = hud.machineGame(habits.clumsiness);
    this.lookout = new Lookout(match);
    this.errands = new Errands(match, habits);
  }

  play(): void {
    this.machineGame.play();
    this.buttons.press("fail");
    this.struggle();
    if (matchTimer.now >= this.nextLook) {
      this.nextLook = matchTimer.now + this.habits.attention;
      this.decide();
    }
    if (this.goal) this.walker.walkTo(this.goal);
    else this.walker.stop();
  }

  private get player() {
    return this.started.match.roleEntity;
  }

  /** Taps to escape from a circle. Without friends who could help the hider crawls to the gate instead. */
  private struggle(): void {
    if (!this.started.hud.isShown("showStrugleView") || matchTimer.now < this.nextTap || this.errands.isOnItsOwn)
      return;
    this.nextTap = matchTimer.now + 1000 / this.habits.taps;
    this.started.hud.struggle(this.player);
  }

  private decide(): void {
    const { isHide, isFall } = this.player.stateSystem;
    this.threats = this.lookout.findThreats();
    if (this.threats.length) this.lastThreat = matchTimer.now;
    this.goal = undefined;
    if (isHide) this.waitHidden();
    else if (isFall) this.goal = this.errands.findHelper();
    else if (this.errands.isUsingSomething) return;
    else if (this.isInDanger()) this.flee();
    else this.work();
  }

  /** Leaves the hide point after some time without a threat. */
  private waitHidden(): void {
    if (matchTimer.now - this.lastThreat > this.habits.patience) this.buttons.press("leaveHidePoint");
  }

  private isInDanger(): boolean {
    const [nearest] = this.threats;
    if (!nearest) return false;
    // On the way to the gate only catchers right beside the hider matter.
    if (this.errands.isLeaving) return nearest.distance < WITNESS_DISTANCE;
    const isHunted = this.started.hud.isShown("showRedScreenEffect");
    return nearest.distance < this.habits.caution || (isHunted && nearest.isSeen);
  }

  private flee(): void {
    const [nearest] = this.threats;
    this.machineGame.quit();
    if (this.habits.usesSkills && this.defend(nearest)) return;
    const isWatched = nearest.isSeen && nearest.distance < WITNESS_DISTANCE;
    if (!isWatched && this.buttons.press("hide")) return;
    this.goal = findHidePoint(this.started.match, nearest.catcher);
  }

  /** Uses a prop or skill against a catcher. Returns whether the hider has to stand still for it. */
  private defend({ isSeen, distance }: Threat): boolean {
    if (!isSeen || distance > this.habits.caution) return false;
    if (distance > WITNESS_DISTANCE && this.useProp((id) => id !== PropId.HealthPotion)) return true;
    if (!this.buttons.press("ownSkill")) this.buttons.press("skill");
    return false;
  }

  private work(): void {
    const { hud } = this.started;
    if (hud.isShown("showControlMachineView") || this.errands.isBusy) return;
    if (
      this.player.attrSystem.healthPoint < this.player.roleData.MaxHP * POTION_HEALTH &&
      this.useProp((id) => id === PropId.HealthPotion)
    )
      return;
    if (this.buttons.press("treat") || this.buttons.press("pick")) return;
    if (this.errands.isAtFreeMachine && this.buttons.press("install")) return;
    this.goal = this.errands.choose();
  }

  private useProp(isRight: (id: number) => boolean): boolean {
    const slot = this.player.propSystem.suitProps.findIndex((id) => id > 0 && isRight(id));
    return slot >= 0 && this.buttons.pressProp(slot);
  }
}
