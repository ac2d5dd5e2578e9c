import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Values of a debug line. Times in ms. */
type Values = (carrier: GameEntity, ...times: [duration: number, passed: number]) => unknown[];

const TICKS_PER_SECOND = 60;

const times: Values = (_carrier, ...both) => both;
const speed: Values = (carrier, ...both) => {
  const metresPerSecond = -carrier.getSpeed() * TICKS_PER_SECOND;
  return [carrier._index, ...both, carrier.roleData.getName(), metresPerSecond.toFixed(2)];
};
const breath: Values = ({ attrSystem, roleData }, ...both) => {
  const { breathHoldTime } = roleData.role;
  return [...both, attrSystem.speedPer, breathHoldTime * 1000 * attrSystem.breathHoldPer];
};

/** The line of the debug panel for each buff. Buffs without `values` write it themselves. */
export const showDebugBufftype: Readonly<Record<number, { type: number; values?: Values }>> = {
  700201001: { type: 2, values: times },
  700301001: { type: 3, values: ({ attrSystem }, ...both) => [...both, attrSystem.Shieldvalue] },
  700401001: { type: 4, values: breath },
  700501001: { type: 5, values: times },
  700601002: {
    type: 6,
    values: ({ hatredSystem }, ...both) => [...both, hatredSystem.target?.roleData.getName() ?? "-"],
  },
  700701001: { type: 7 },
  700801002: { type: 8 },
  700901001: { type: 9, values: times },
  701001001: { type: 10, values: times },
  701101001: { type: 11, values: ({ attrSystem }, ...both) => [...both, attrSystem.beattAckRandom] },
  701201001: { type: 12 },
  701301001: { type: 13, values: speed },
  701401001: { type: 14, values: speed },
};
