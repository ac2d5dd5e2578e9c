import { Node2D } from "../src/engine/stage/Node2D.ts";
import { matchTimer } from "../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../src/framework/entity/GameEntity.ts";
import type { HudService } from "../src/framework/match/HudService.ts";
import type { HudOperation as Operation, PlayedHud } from "./standIns/PlayedHud.ts";
import { SilentMachineGame } from "./standIns/SilentMachineGame.ts";

/** Match screen without a display. It records the last call of each operation, so that a stand-in can look and press. */
export interface SilentHud extends HudService, PlayedHud {
  /** Operation → arguments of its last call. */
  readonly told: ReadonlyMap<Operation, readonly unknown[]>;
  getGuideTxtVisible(index: number): boolean;
}

export function silentHud(): SilentHud {
  const told = new Map<Operation, readonly unknown[]>();
  /** Operation → time at which its button has cooled down, in ms of the match's clock. */
  const readyAt = new Map<Operation, number>();
  const isReady = (bind: Operation) => matchTimer.now >= (readyAt.get(bind) ?? 0);
  const press = (bind: Operation, ...args: unknown[]) => {
    const [handler, cool] = told.get(bind) ?? [];
    if (!isReady(bind)) return undefined;
    const answer = (handler as ((...args: unknown[]) => unknown) | undefined)?.(...args);
    if (answer === true && typeof cool === "number") readyAt.set(bind, matchTimer.now + cool);
    return answer;
  };
  const captions = new Set<number>();
  const forget = () => {
    for (const name of told.keys()) if (/^show|Click$/.test(name)) told.delete(name);
    captions.clear();
  };
  const own: Record<string, unknown> = {
    told,
    buffBox: { setBuffIcon: () => {}, drawBuffMask: () => {}, setBuffIconNum: () => {} },
    isHidePunish: false,
    touchArea: new Node2D(),
    isShown: (show: Operation) => told.get(show)?.[0] === true,
    press,
    isReady,
    showCallVideo: (then: () => void) => then(),
    struggle: ({ stateSystem }: GameEntity) => stateSystem.onStruggleTap(),
    machineGame(this: SilentHud, clumsiness: number) {
      return new SilentMachineGame(this, clumsiness);
    },
    addRockerControl: (onMove: (degrees: number, strength: number) => void) => {
      told.set("addRockerControl", [onMove]);
      onMove(-1, 0);
    },
    hideAll: forget,
    clearView: forget,
    showGuideTxt: (index: number, show: boolean) => (show ? captions.add(index) : captions.delete(index)),
    getGuideTxtVisible: (index: number) => captions.has(index),
    hideAllGuideTxt: () => captions.clear(),
    showGuideTxtBoard: () => Promise.resolve(),
  };
  const remember =
    (name: Operation) =>
    (...args: unknown[]) =>
      void told.set(name, args);
  return new Proxy(own, { get: (_, name: Operation) => (own[name] ??= remember(name)) }) as unknown as SilentHud;
}
