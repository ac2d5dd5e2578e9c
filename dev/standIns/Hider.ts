import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { PropId } from "../../src/framework/records/PropId.ts";
import { Buttons } from "./Buttons.ts";
import { Errands } from "./Errands.ts";
import { findRefuge } from "./findRefuge.ts";
import { expert, type Habits } from "./Habits.ts";
import { Lookout, type Threat } from "./Lookout.ts";
import type { MachineGame, PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** Metres from which a catcher sees who climbs into a hide point. */
const TOO_CLOSE = 5;
/** Share of the health below which a potion is drunk. */
const HURT = 0.6;

/** Plays a hider by the buttons that the match screen shows. */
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
  /** When a catcher was noticed last. */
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

  /** Taps while a circle takes the soul. When nobody comes any more it crawls on instead. */
  private struggle(): void {
    if (!this.started.hud.isShown("showStrugleView") || matchTimer.now < this.nextTap || this.errands.isOnItsOwn) return;
    this.nextTap = matchTimer.now + 1000 / this.habits.taps;
    this.started.hud.struggle(this.player);
  }

  private decide(): void {
    const { isHide, isFall } = this.player.stateSystem;
    this.threats = this.lookout.findThreats();
    if (this.threats.length) this.lastThreat = matchTimer.now;
    this.goal = undefined;
    if (isHide) this.lookOut();
    else if (isFall) this.goal = this.errands.findHelper();
    else if (this.errands.isUsingSomething) return;
    else if (this.isInDanger()) this.flee();
    else this.work();
  }

  /** Comes out when it has been quiet for a while. */
  private lookOut(): void {
    if (matchTimer.now - this.lastThreat > this.habits.patience) this.buttons.press("leaveHidePoint");
  }

  private isInDanger(): boolean {
    const [nearest] = this.threats;
    if (!nearest) return false;
    // The last metres are run past everybody who isn't right there.
    if (this.errands.isLeaving) return nearest.distance < TOO_CLOSE;
    const isHunted = this.started.hud.isShown("showRedScreenEffect");
    return nearest.distance < this.habits.caution || (isHunted && nearest.isSeen);
  }

  private flee(): void {
    const [nearest] = this.threats;
    this.machineGame.quit();
    if (this.habits.usesSkills && this.defend(nearest)) return;
    const isWatched = nearest.isSeen && nearest.distance < TOO_CLOSE;
    if (!isWatched && this.buttons.press("hide")) return;
    this.goal = findRefuge(this.started.match, nearest.catcher);
  }

  /** Answers whether it has to stand still for it. */
  private defend({ isSeen, distance }: Threat): boolean {
    if (!isSeen || distance > this.habits.caution) return false;
    if (distance > TOO_CLOSE && this.useProp((id) => id !== PropId.HealthPotion)) return true;
    if (!this.buttons.press("ownSkill")) this.buttons.press("skill");
    return false;
  }

  private work(): void {
    const { hud } = this.started;
    if (hud.isShown("showControlMachineView") || this.errands.isBusy) return;
    if (this.player.attrSystem.healthPoint < this.player.roleData.MaxHP * HURT && this.useProp((id) => id === PropId.HealthPotion)) return;
    if (this.buttons.press("treat") || this.buttons.press("pick")) return;
    if (this.errands.isAtFreeMachine && this.buttons.press("install")) return;
    this.goal = this.errands.choose();
  }

  private useProp(isRight: (id: number) => boolean): boolean {
    const slot = this.player.propSystem.suitProps.findIndex((id) => id > 0 && isRight(id));
    return slot >= 0 && this.buttons.pressProp(slot);
  }
}
