/*
 * Turns the command line into orders for matches, has them played on several threads, and derives
 * its output from the reports. Some orders are appended a second time. Statistics, balance and
 * fingerprint therefore use only the first `count` reports, while the search for faults gets all
 * of them. A separate batch measures how long hiders last who charge a catcher. Faults and
 * imbalance together decide the exit code at the end.
 */
import { createHash } from "node:crypto";
import { availableParallelism } from "node:os";
import { parseArgs } from "node:util";
import { orderCharges } from "../dev/matches/chargeCatcher.ts";
import { designersTables } from "../dev/matches/designersTables.ts";
import { findFaults } from "../dev/matches/findFaults.ts";
import { findImbalance } from "../dev/matches/findImbalance.ts";
import { orderMatches } from "../dev/matches/orderMatches.ts";
import { playOnAllCores } from "../dev/matches/playOnAllCores.ts";
import { openTablesFromDisk } from "../dev/openTablesFromDisk.ts";
import type { StandInName } from "../dev/standIns/standIns.ts";

/**
 * Plays matches without a screen, and prints statistics for designers. It fails after errors, and outside the limits of
 * the balance:
 * `npm run matches -- 1000 --threads 3 --from 1 --player catcher --skin 200402 --hand person --wins 3`.
 */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    threads: { type: "string" },
    from: { type: "string", default: "1" },
    player: { type: "string" },
    skin: { type: "string" },
    hand: { type: "string" },
    wins: { type: "string" },
  },
});
const count = Number(positionals[0] ?? 30);
/** Interval of matches that are played twice, to check that they are repeatable. */
const REPEAT_INTERVAL = 20;
/** Number of attacks on alert catchers: each catcher at seven places. */
const CHARGES = 42;

await openTablesFromDisk();
const orders = orderMatches(
  count,
  Number(values.from),
  values.player as StandInName | undefined,
  values.skin ? Number(values.skin) : undefined,
);
// Any `--hand` sets `byEye`, but only `slow` sets `isSlow` too.
for (const order of orders)
  Object.assign(order, {
    byEye: values.hand !== undefined,
    isSlow: values.hand === "slow",
    wins: Number(values.wins ?? 0),
  });
/**
 * Of 30 matches, those at index 0 and 20 are repeated, so 32 are played.
 */
const again = orders.filter((_, i) => i % REPEAT_INTERVAL === 0);
const begin = performance.now();
let done = 0;
const threads = Number(values.threads ?? availableParallelism());
const reports = await playOnAllCores("match", [...orders, ...again], threads, () => {
  if (++done % 100 === 0) console.log(`${done} matches`);
});

// The repeats are at the end. Including them would count their matches twice.
for (const [title, table] of Object.entries(designersTables(reports.slice(0, count)))) {
  console.log(`\n${title}`);
  console.table(table);
}
const charges = (await playOnAllCores("charge", orderCharges(CHARGES), threads)).toSorted((a, b) => a - b);
// The times are sorted, so the middle index gives the median and the last entry the maximum.
console.log(
  `\nHiders who charge an alert catcher fall after ${charges[CHARGES / 2].toFixed(1)} s (median), ${charges.at(-1)!.toFixed(1)} s at most`,
);
const faults = findFaults(reports);
for (const [fault, seeds] of faults)
  console.log(`${fault}\n  in ${seeds.length} matches, such as seed ${seeds.slice(0, 5).join(", ")}`);
// The limits are meant for usual matches.
const isUsual = !values.skin && !values.hand && !values.wins;
/**
 * With one of these options the list stays empty, and only faults can fail the run.
 */
const imbalance = isUsual ? findImbalance(reports.slice(0, count)) : [];
for (const figure of imbalance) console.log(`Out of balance: ${figure}`);
const fingerprint = createHash("sha256")
  .update(
    reports
      .slice(0, count)
      .map((report) => report.fingerprint)
      .join("\n"),
  )
  .digest("hex");
console.log(`Fingerprint of these matches: ${fingerprint.slice(0, 12)}. It only changes when matches go differently`);
/**
 * Played time by passed time: 6000 s of matches in 60 s are 100 times real time.
 */
const played = reports.reduce((sum, { seconds }) => sum + seconds, 0);
const passed = (performance.now() - begin) / 1000;
console.log(
  `${reports.length} matches in ${Math.round(passed)} s, ${Math.round(played / passed)} times real time; ${faults.size} kinds of errors`,
);
// Setting the code instead of calling `process.exit` lets pending output finish.
process.exitCode = faults.size || imbalance.length ? 1 : 0;
