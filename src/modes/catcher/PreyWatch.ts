import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";
import { Advice } from "./Advice.ts";
import { blowWouldLand } from "./blowWouldLand.ts";
import { ButtonHints } from "./ButtonHints.ts";
import { FallenPrey } from "./FallenPrey.ts";
import { HiddenPrey } from "./HiddenPrey.ts";
import { HidingOrder } from "./HidingOrder.ts";
import { HitNews } from "./HitNews.ts";
import { learnsToHunt } from "./learnsToHunt.ts";
import { LostPrisoners } from "./LostPrisoners.ts";
import { PreyAround } from "./PreyAround.ts";
import type { WayToPrey } from "./WayToPrey.ts";

/** Metres from which hiders can be towed. */
const HOOK = 3;

/** ms: who falls in a circle is bound a moment later. */
const SURELY = 600;

/** Shows the player's catcher where somebody hides, who lies where, when it can tow somebody, and when it is busy. */
export class PreyWatch {
  readonly advice: Advice;
  private readonly fallen: FallenPrey;
  private readonly hidden: HiddenPrey;
  private readonly hiding: HidingOrder;
  private readonly buttonHints: ButtonHints;
  readonly hitNews: HitNews;
  private readonly prisoners: LostPrisoners;
  private readonly deeds: PlayerOrders;
  private isBusy = false;
  private readonly around: PreyAround;
  private wouldLand = false;
  /** When nobody could be towed. */
  private towableAt = 0;

  constructor(
    private readonly match: Match,
    private readonly player: GameEntity,
    private readonly way: WayToPrey,
  ) {
    this.advice = new Advice(match);
    this.fallen = new FallenPrey(match);
    this.hidden = new HiddenPrey(match);
    this.hiding = new HidingOrder(match);
    this.buttonHints = new ButtonHints(match, this.advice, way);
    this.hitNews = new HitNews(match);
    this.prisoners = new LostPrisoners(match);
    this.around = new PreyAround(match);
    this.deeds = new PlayerOrders(player);
  }

  /** Looks around in each tick, from now on. */
  start(): void {
    matchTimer.frameLoop(1, this, this.look);
  }

  stop(): void {
    matchTimer.clear(this, this.look);
    this.advice.keep(undefined);
    this.match.gameViewMgr.showTractionBtn(false);
  }

  private look(): void {
    const { playerCampEntities, gameViewMgr: hud } = this.match;
    playerCampEntities.forEach((hider, i) => hud.updateFallIndicationPos(i, this.player, hider, hider.stateSystem.isFall));
    this.hidden.look();
    this.hiding.look();
    this.hitNews.look();
    this.tellDeeds();
    this.showReach();
    this.buttonHints.look();
    if (!playerCampEntities.some((hider) => this.canTow(hider))) this.towableAt = matchTimer.now;
    hud.showTractionBtn(matchTimer.now - this.towableAt > SURELY);
  }

  private showReach(): void {
    const wouldLand = blowWouldLand(this.match, this.around);
    if (wouldLand !== this.wouldLand) this.match.gameViewMgr.swellAttkBtn(wouldLand);
    this.wouldLand = wouldLand;
  }

  private tellDeeds(): void {
    // A blow comes as soon as a skill has worked.
    const isBusy = this.deeds.isActing && !this.deeds.get("SelSkill")?.isEffect;
    if (isBusy !== this.isBusy) this.match.gameViewMgr.dimDeeds(isBusy);
    this.isBusy = isBusy;
    this.fallen.look();
    const isLost = this.prisoners.look();
    if (!learnsToHunt(this.match)) return;
    if (isLost && !this.fallen.order) this.advice.say("猎物撑过了法阵！去头像标记那边再来一次", () => this.around.isDownElsewhere);
    this.advice.keep(this.fallen.order ?? this.hiding.order);
    this.advice.remark(this.way.remark, !this.way.isSeen);
  }

  /** Beginners need it only to tow somebody back into the circle, and would tow others out of it. */
  private canTow({ stateSystem, transform }: GameEntity): boolean {
    const { isDown, isBeTreat, isAbsorb } = stateSystem;
    const isOfUse = !learnsToHunt(this.match) || (!isAbsorb && this.match.absorb.getTransPos() !== undefined);
    return isDown && !isBeTreat && isOfUse && this.player.transform.position.distanceTo(transform.position) < HOOK;
  }
}
