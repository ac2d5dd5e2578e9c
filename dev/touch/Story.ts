import { MachineState } from "../../src/framework/match/MachineState.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { Match } from "../../src/world/Match.ts";

/** Ticks after which a moment is worth a picture: by then the screen has changed. */
const SETTLED = 45;

type Look = (match: Match, seen: ReadonlyMap<string, unknown>) => boolean;

/** What can happen to a player, each worth a picture when it comes first. */
const MOMENTS: Record<string, Look> = {
  plays: ({ roleEntity, mapMgr }) => mapMgr.curMap.bossIsShow && !roleEntity.isPause,
  machine: ({ roleEntity }) => roleEntity.stateSystem.isControlMachine && !roleEntity.stateSystem.isMove,
  lit: ({ machines }) => machines.some(({ ismachine, state }) => ismachine && state === MachineState.triggered),
  hidden: ({ roleEntity }) => roleEntity.stateSystem.isHide,
  hunted: ({ monsterCampEntities, roleEntity }) => monsterCampEntities.some(({ hatredSystem, isPause }) => !isPause && hatredSystem?.target === roleEntity),
  fallen: ({ roleEntity }) => roleEntity.stateSystem.isFall,
  drained: ({ roleEntity }) => roleEntity.stateSystem.isAbsorb,
  struck: ({ roleEntity }) => roleEntity.gameInfo.hitCount > 0,
  felled: ({ hiderEntities }) => hiderEntities.some(({ stateSystem }) => stateSystem.isFall),
  converted: ({ hiderEntities }) => hiderEntities.some(({ stateSystem }) => stateSystem.isDead),
  grail: ({ mapMgr }) => mapMgr.curMap.endAniSp.active,
  gate: ({ mapMgr }) => mapMgr.curMap.doorOpen,
  rescued: ({ roleEntity }, seen) => seen.has("fallen") && !roleEntity.stateSystem.isFall && !roleEntity.stateSystem.isDead,
  escaped: ({ roleEntity }) => roleEntity.stateSystem.isClear,
  ended: ({ curPhase }) => curPhase === MatchPhase.end,
};

/** Tells what happens in a match for the first time. */
export class Story {
  /** Moments by the ticks since they began. */
  private readonly seen = new Map<string, number>();

  constructor(private readonly match: Match) {}

  /** Called after each tick. The moment that has just settled, if any. */
  look(): string | undefined {
    for (const [name, isNow] of Object.entries(MOMENTS)) {
      const ticks = this.seen.get(name);
      if (ticks === undefined ? isNow(this.match, this.seen) : ticks <= SETTLED) this.seen.set(name, (ticks ?? 0) + 1);
      if (ticks === SETTLED) return name;
    }
    return undefined;
  }
}
