import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { countCaught } from "./countCaught.ts";

/** ms for which fear gives wings to who was struck, and so many more for each friend that the player has turned; by what share it is faster then. */
const FRIGHT = 3500;
const HORROR = 700;
const FASTER = 0.8;
/** Share of its health from which on it limps, and by what share it is faster then: its last flight isn't the longest. */
const WOUNDED = 0.4;
const LIMPING = 0.5;
/** The same for how out of breath it is afterwards: a player who runs after it has to catch up. */
const BREATHLESS = 7000;
const SLOWER = -0.15;

/** By what share each is faster at present. */
const hurry = new WeakMap<GameEntity, number>();

function hurryBy(hider: GameEntity, share: number): void {
  hider.attrSystem.speedPer += share - (hurry.get(hider) ?? 0);
  hurry.set(hider, share);
}

function rest(hider: GameEntity): void {
  hurryBy(hider, 0);
}

function tire(hider: GameEntity): void {
  if (hider.isMainRole) return rest(hider);
  hurryBy(hider, SLOWER);
  matchTimer.once(BREATHLESS, hider.attrSystem, rest, [hider]);
}

const hasteOf = ({ attrSystem: { healthPoint, attrCfg } }: GameEntity): number => (healthPoint > attrCfg.healthPoint * WOUNDED ? FASTER : LIMPING);

/** Lets a hider run off, faster than usual by this share for a while. Who was struck is faster than its hunter. */
export function bolt(hider: GameEntity, haste = hasteOf(hider)): void {
  hurryBy(hider, haste);
  matchTimer.clear(hider.attrSystem, rest);
  matchTimer.once(FRIGHT + HORROR * countCaught(hider), hider.attrSystem, tire, [hider]);
}
