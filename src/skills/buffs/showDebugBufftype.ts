import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** What is told in each tick of a buff's carrier, of its length and of its age in ms. */
type Values = (carrier: GameEntity, ...times: [all: number, passed: number]) => unknown[];

const TICKS_A_SECOND = 60;

const times: Values = (_carrier, ...both) => both;
const speed: Values = (carrier, ...both) => {
  const metres = -carrier.getSpeed() * TICKS_A_SECOND;
  return [carrier._index, ...both, carrier.roleData.getName(), metres.toFixed(2)];
};
const breath: Values = ({ attrSystem, roleData }, ...both) => {
  const { breathHoldTime } = roleData.role;
  return [...both, attrSystem.speedPer, breathHoldTime * 1000 * attrSystem.breathHoldPer];
};

/** Which line of the debug panel belongs to a buff, and what it says. Without values the buff tells its news itself. */
export const showDebugBufftype: Readonly<Record<number, { type: number; values?: Values }>> = {
  700201001: { type: 2, values: times },
  700301001: { type: 3, values: ({ attrSystem }, ...both) => [...both, attrSystem.Shieldvalue] },
  700401001: { type: 4, values: breath },
  700501001: { type: 5, values: times },
  700601002: { type: 6, values: ({ hatredSystem }, ...both) => [...both, hatredSystem.target?.roleData.getName() ?? "-"] },
  700701001: { type: 7 },
  700801002: { type: 8 },
  700901001: { type: 9, values: times },
  701001001: { type: 10, values: times },
  701101001: { type: 11, values: ({ attrSystem }, ...both) => [...both, attrSystem.beattAckRandom] },
  701201001: { type: 12 },
  701301001: { type: 13, values: speed },
  701401001: { type: 14, values: speed },
};
