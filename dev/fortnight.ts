import { grantRewards, type RewardEntry } from "../src/account/grantRewards.ts";
import { ServerSession } from "../src/account/server/ServerSession.ts";
import { startValues } from "../src/account/startValues.ts";
import { UserData } from "../src/account/UserData.ts";
import { ConfigMgr } from "../src/core/ConfigMgr.ts";
import type { MatchResult } from "../src/modes/result/MatchResult.ts";
import { settleMatch } from "../src/modes/result/settleMatch.ts";
import { CHEST_STEP, redPoints } from "../src/script/lobby/redPoints.ts";
import { orderMatches } from "./matches/orderMatches.ts";
import { startOrder } from "./matches/startOrder.ts";
import { openTablesFromDisk } from "./openTablesFromDisk.ts";
import { ticks } from "../src/engine/time/ticks.ts";

/**
 * Simulates a new player's first two weeks and prints the rewards of each day: `npx tsx dev/fortnight.ts`.
 * The player finishes three matches a day and collects everything that the lobby collectors.
 */
const DAYS = 14;
const MATCHES_PER_DAY = 3;
const DAY = 24 * 3600_000; // ms
const START_TIME = Date.UTC(2026, 0, 5, 12);
/** Ticks after which a match is given up. */
const MATCH_LIMIT = 15 * 3600;

const tables = ConfigMgr.instance;
const player = UserData.instance;
const nameOf = (id: number) => tables.getGoodsCfgById(id)?.goodsName ?? id;

/** Grants rewards and returns their names. */
function take(entries: readonly RewardEntry[]): string {
  grantRewards(entries);
  return entries.map(({ id, num }) => `${nameOf(id)} ×${num}`).join(", ");
}

/** Plays the matches whose results the player gets in turn. */
async function playMatches(): Promise<MatchResult[]> {
  const results: MatchResult[] = [];
  const orders = [...orderMatches(4, 31, "hider-beginner"), ...orderMatches(2, 41, "catcher-beginner")];
  for (const order of orders) {
    const { screens, standIn, end } = await startOrder(order);
    for (let i = 0; i < MATCH_LIMIT && screens.opened.length < 2; i++) {
      standIn.play();
      await ticks.step();
      const ending = screens.opened[0]?.data as { closeCb?: () => void } | undefined;
      ending?.closeCb?.();
    }
    if (screens.opened.length > 1) results.push(screens.opened[1].data as MatchResult);
    end();
  }
  return results;
}

const collectors: Record<string, () => string | undefined> = {
  "sign-in": () => {
    const day = tables.getDailysignArrCfg().find(({ id }) => player.addSign(id));
    return day && take([{ id: day.vip_goodsID, num: day.vip_number }]);
  },
  tasks: () => {
    const done = tables
      .getDailyTaskArr()
      .filter(
        ({ id, typeField, relatedValue }) =>
          !player.isGetDailyTaskRw(id) && player.getTaskNum(typeField) >= relatedValue,
      );
    for (const { id, dailyActivity } of done) {
      player.addDailyTaskRw(id);
      player.dailyTaskExp += dailyActivity;
    }
    const chests = Object.entries(tables.getDailyTaskRewardCfg()).filter(
      ([k]) => player.dailyTaskExp >= CHEST_STEP * Number(k) && !player.isGetdailyTaksExpRw(Number(k)),
    );
    const gifts = chests.map(([chest, { goodsID, goodsNum }]) => {
      player.addDailyTaksExpRw(Number(chest));
      return take([{ id: goodsID, num: goodsNum }]);
    });
    return done.length ? `${done.length} done, ${gifts.join(", ") || "no chest yet"}` : undefined;
  },
  levels: () => {
    if (!redPoints.levels()) return undefined;
    const levels = Array.from({ length: player.getPlayerLevel() }, (_, i) => i + 1).filter(
      (level) => !player.isGetLevelTaskRw(level),
    );
    for (const level of levels) player.adddLevelTaskRw(level);
    return take(
      levels
        .map((level) => tables.getPlayerLevelCfgById(level)!)
        .map(({ awardGoodId: id, awardGoodNum: num }) => ({ id, num })),
    );
  },
  characters: () => (redPoints.skins() ? "one can be put together" : undefined),
  divination: () => (player.firstZhanbu ? "one is free" : undefined),
};

await openTablesFromDisk();
const results = await playMatches();
Object.assign(player, startValues(), { isnoviciate: false, playerLevel: 1 });
for (let day = 0, match = 0; day < DAYS; day++) {
  ServerSession.instance.serveTimestamp = START_TIME + day * DAY;
  player.checkNewDay();
  for (let i = 0; i < MATCHES_PER_DAY; i++)
    settleMatch({ player, grant: grantRewards }, results[match++ % results.length]);
  const news = Object.entries(collectors).flatMap(([place, fetch]) => {
    const found = fetch();
    return found ? `${place}: ${found}` : [];
  });
  console.log(
    `day ${day + 1}, level ${player.getPlayerLevel()}, ${player.gold} gold, ${player.diamond} crystals\n  ${news.join("\n  ") || "nothing new"}`,
  );
}
process.exit();
