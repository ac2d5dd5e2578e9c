import { matchTimer } from "../src/engine/time/matchTimer.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { orderMatches } from "./matches/orderMatches.ts";
import { startOrder } from "./matches/startOrder.ts";
import { openTablesFromDisk } from "./openTablesFromDisk.ts";
import type { StandInName } from "./standIns/standIns.ts";

/**
 * Prints the state of all characters at regular intervals of a match of `npm run matches`:
 * `npx tsx dev/watchMatch.ts <seed> <seconds between lines> <player>`. The player is one of `standIns`.
 */
const [seed, interval] = process.argv.slice(2, 4).map(Number);
await openTablesFromDisk();
const [order] = orderMatches(1, seed || 1, process.argv[4] as StandInName | undefined);
const { match, screens, hud, standIn, end } = await startOrder(order);
let printedMessages = 0;
let hint: readonly unknown[] | undefined;
for (let i = 0; i < 15 * 3600 && !screens.opened.length; i++) {
  standIn.play();
  await ticks.step();
  const shownHint = hud.told.get("setTipsLimitTime");
  if (shownHint?.[1] && shownHint !== hint)
    console.log(`${(matchTimer.now / 1000).toFixed(1)} s » ${shownHint[1] as string}`);
  hint = shownHint;
  if (i % ((interval || 5) * 60) && !screens.opened.length) continue;
  // At its end the guided match has removed its models.
  const lines = match.allEntities
    .filter(({ sp }) => sp)
    .map((entity) => {
      const place = entity.transform.position
        .toArray()
        .map((metres) => metres.toFixed(1))
        .join(", ");
      const { stateSystem: state, attrSystem, hatredSystem } = entity;
      const flags = ["isFall", "isDead", "isClear", "isHide", "isAbsorb", "isControlMachine", "beTraction"].filter(
        (flag) => state[flag as "isFall"],
      );
      if (entity.isPause) flags.unshift("paused");
      const hunted = hatredSystem?.target?.roleData.cfg.name;
      if (hunted) flags.push(`hunts ${hunted}`);
      return `  ${entity.roleData.cfg.name} (${place}) ${attrSystem.healthPoint} ${entity.curAniName} ${flags.join(" ")}`;
    });
  console.log(
    `${Math.round(matchTimer.now / 1000)} s, machines ${match.machines
      .slice(0, 4)
      .map(({ waterPro }) => waterPro)
      .join(" ")}`,
  );
  console.log(lines.join("\n"));
  for (; printedMessages < match.globalMsg.length; printedMessages++) {
    const { desc, name1, desc1 } = match.globalMsg[printedMessages];
    console.log(`  > ${desc}${name1}${desc1}`);
  }
}
console.log(
  screens.tips,
  screens.opened.map(({ entry, data }) => [entry.class, JSON.stringify(data)]),
);
end();
