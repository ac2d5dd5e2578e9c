import { matchTimer } from "../src/engine/time/matchTimer.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { orderMatches } from "./matches/orderMatches.ts";
import { startOrder } from "./matches/startOrder.ts";
import { openTablesFromDisk } from "./openTablesFromDisk.ts";
import type { StandInName } from "./standIns/standIns.ts";

/**
 * Tells, second by second, what happens in a match of `npm run matches`:
 * `npx tsx dev/watchMatch.ts <seed> <seconds between lines> <player>`. The player is one of `standIns`.
 */
const [seed, every] = process.argv.slice(2, 4).map(Number);
await openTablesFromDisk();
const [order] = orderMatches(1, seed || 1, process.argv[4] as StandInName | undefined);
const { match, screens, hud, standIn, end } = await startOrder(order);
let told = 0;
let hint: readonly unknown[] | undefined;
for (let i = 0; i < 15 * 3600 && !screens.opened.length; i++) {
  standIn.play();
  await ticks.step();
  const said = hud.told.get("setTipsLimitTime");
  if (said?.[1] && said !== hint) console.log(`${(matchTimer.now / 1000).toFixed(1)} s » ${said[1] as string}`);
  hint = said;
  if (i % ((every || 5) * 60) && !screens.opened.length) continue;
  // The guided match has cleared up by itself.
  const lines = match.allEntities.filter(({ sp }) => sp).map((entity) => {
    const place = entity.transform.position.toArray().map((metres) => metres.toFixed(1)).join(", ");
    const { stateSystem: state, attrSystem, hatredSystem } = entity;
    const flags = ["isFall", "isDead", "isClear", "isHide", "isAbsorb", "isControlMachine", "beTraction"].filter((flag) => state[flag as "isFall"]);
    if (entity.isPause) flags.unshift("paused");
    const hunted = hatredSystem?.target?.roleData.cfg.name;
    if (hunted) flags.push(`hunts ${hunted}`);
    return `  ${entity.roleData.cfg.name} (${place}) ${attrSystem.healthPoint} ${entity.curAniName} ${flags.join(" ")}`;
  });
  console.log(`${Math.round(matchTimer.now / 1000)} s, machines ${match.machines.slice(0, 4).map(({ waterPro }) => waterPro).join(" ")}`);
  console.log(lines.join("\n"));
  for (; told < match.globalMsg.length; told++) {
    const { desc, name1, desc1 } = match.globalMsg[told];
    console.log(`  > ${desc}${name1}${desc1}`);
  }
}
console.log(screens.tips, screens.opened.map(({ entry, data }) => [entry.class, JSON.stringify(data)]));
end();
