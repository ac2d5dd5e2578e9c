import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { hunterOf } from "../../systems/hunterOf.ts";
import { isGuarded } from "../../systems/memory/isGuarded.ts";
import { realWay } from "../../systems/memory/realWay.ts";
import type { Match } from "../../world/Match.ts";
import { SteadyWords } from "../play/SteadyWords.ts";
import { type Hope, hopeOf } from "./hopeOf.ts";

/** ms between two looks, and for which one reads what was true at the last one. */
const LOOK = 200;
const SHOWN = 400;
/** Metres from the circle's edge at which one might crawl into it. */
const EDGE = 3;
/** ms for which one reads that one has outlasted a circle. */
const SURVIVED = 4000;
/** Metres from a friend to its hunter at which nobody counts on him. */
const CAUGHT = 3.5;
const ALONE = "没人能救你了，";

/** Who lies on the floor always reads what comes next: whether a friend is on the way, where to crawl, and what not to touch. */
export class FloorHints {
  private helper: GameEntity | undefined;
  /** He may turn back for a moment. */
  private readonly hope = new SteadyWords();
  /** When a circle last took his soul. */
  private drainedAt = -Infinity;

  constructor(private readonly match: Match) {
    matchTimer.loop(LOOK, this, this.look);
  }

  private look(): void {
    const { isPause, stateSystem } = this.match.roleEntity;
    if (stateSystem.isAbsorb) this.drainedAt = matchTimer.now;
    // A film has its own words, and so has the circle.
    const text = stateSystem.isDown && !stateSystem.isAbsorb && !isPause ? this.hint : undefined;
    if (text) this.match.gameViewMgr.setTipsLimitTime(true, text, SHOWN);
  }

  private get hint(): string | undefined {
    const { isBeTreat, beTraction } = this.match.roleEntity.stateSystem;
    if (isBeTreat) return "队友正在扶你，马上就能站起来";
    const helper = hopeOf(this.match.roleEntity, this.helper);
    this.helper = helper?.friend;
    if (beTraction) return `它要把你拖进火圈！${helper ? "进去后快连点按钮" : ""}`;
    const hope = this.hope.read(this.hopeFrom(helper));
    if (this.isBesideCircle) return hope && `别碰火圈！${hope}`;
    return this.hasSurvived ? `火圈灭了，你还活着！${hope?.replace(ALONE, "") ?? ""}` : hope;
  }

  private hopeFrom(helper: Hope | undefined): string | undefined {
    const { roleEntity, mapMgr } = this.match;
    const name = helper && `「${helper.friend.roleData.getName()}」`;
    if (helper?.isComing && isCaught(helper.friend)) return `它追上了${name}，再等等`;
    if (helper?.isComing) return `${name}来救你了，还有${this.stepsOf(helper.friend)}步`;
    if (mapMgr.curMap.doorOpen) return `${helper ? "" : ALONE}跟着蓝光爬出大门`;
    if (!helper) return undefined;
    if (isGuarded(roleEntity)) return "它就在旁边，队友不敢过来，快爬开";
    if (helper.isInReach) return `跟着金光爬向队友，只有${helper.metres}步`;
    return hunterOf(helper.friend) ? `它在追${name}，甩掉就来救你` : "队友脱身就来救你，先爬开躲着";
  }

  /** On the way that it runs: guessed ones leap on stairs. */
  private stepsOf({ transform }: GameEntity): number {
    return Math.round(realWay(transform.position, this.match.roleEntity.transform.position));
  }

  private get hasSurvived(): boolean {
    return matchTimer.now - this.drainedAt < SURVIVED && !this.match.absorb.getTransPos();
  }

  private get isBesideCircle(): boolean {
    const { absorb, roleEntity } = this.match;
    const circle = absorb.getTransPos();
    return circle !== undefined && circle.distanceTo(roleEntity.transform.position) < absorb.getAbsorbRadius() + EDGE;
  }
}

function isCaught(friend: GameEntity): boolean {
  const hunter = hunterOf(friend);
  return hunter !== undefined && hunter.transform.position.distanceTo(friend.transform.position) < CAUGHT;
}
