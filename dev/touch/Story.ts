import { MachineState } from "../../src/framework/match/MachineState.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { Match } from "../../src/world/Match.ts";

/** Ticks from a moment to its picture, in which the screen shows what has changed. */
const PICTURE_DELAY = 45;

type Condition = (match: Match, seen: ReadonlyMap<string, unknown>) => boolean;

/** Moments of a match that are reported when they first occur. */
const MOMENTS: Record<string, Condition> = {
  plays: ({ roleEntity, mapMgr }) => mapMgr.curMap.bossIsShow && !roleEntity.isPause,
  machine: ({ roleEntity }) => roleEntity.stateSystem.isControlMachine && !roleEntity.stateSystem.isMove,
  lit: ({ machines }) => machines.some(({ ismachine, state }) => ismachine && state === MachineState.triggered),
  hidden: ({ roleEntity }) => roleEntity.stateSystem.isHide,
  hunted: ({ monsterCampEntities, roleEntity }) =>
    monsterCampEntities.some(({ hatredSystem, isPause }) => !isPause && hatredSystem?.target === roleEntity),
  fallen: ({ roleEntity }) => roleEntity.stateSystem.isFall,
  drained: ({ roleEntity }) => roleEntity.stateSystem.isAbsorb,
  struck: ({ roleEntity }) => roleEntity.gameInfo.hitCount > 0,
  felled: ({ hiderEntities }) => hiderEntities.some(({ stateSystem }) => stateSystem.isFall),
  converted: ({ hiderEntities }) => hiderEntities.some(({ stateSystem }) => stateSystem.isDead),
  grail: ({ mapMgr }) => mapMgr.curMap.endAniSp.active,
  gate: ({ mapMgr }) => mapMgr.curMap.doorOpen,
  rescued: ({ roleEntity }, seen) =>
    seen.has("fallen") && !roleEntity.stateSystem.isFall && !roleEntity.stateSystem.isDead,
  escaped: ({ roleEntity }) => roleEntity.stateSystem.isClear,
  ended: ({ curPhase }) => curPhase === MatchPhase.end,
};

/** Reports each moment of a match once. */
export class Story {
  /** Moment → ticks since it began. */
  private readonly seen = new Map<string, number>();

  constructor(private readonly match: Match) {}

  /** Called after each tick. Returns the moment whose picture can be taken now, if any. */
  look(): string | undefined {
    for (const [name, isNow] of Object.entries(MOMENTS)) {
      const ticks = this.seen.get(name);
      if (ticks === undefined ? isNow(this.match, this.seen) : ticks <= PICTURE_DELAY)
        this.seen.set(name, (ticks ?? 0) + 1);
      if (ticks === PICTURE_DELAY) return name;
    }
    return undefined;
  }
}
