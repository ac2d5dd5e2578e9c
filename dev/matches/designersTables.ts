import { follies, type Folly } from "./FollyWatch.ts";
import type { CharacterReport, HuntReport, MatchReport, SkillReport } from "./MatchReport.ts";

type Row = Record<string, string | number>;

const round = (value: number, digits = 1) => Number(value.toFixed(digits));
const sum = <T>(items: readonly T[], of: (item: T) => number) => items.reduce((total, item) => total + of(item), 0);
const mean = <T>(items: readonly T[], of: (item: T) => number) =>
  items.length ? round(sum(items, of) / items.length) : 0;
const percent = <T>(items: readonly T[], is: (item: T) => boolean) =>
  Math.round(mean(items, (item) => (is(item) ? 100 : 0)));

function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
}

function groupBy<T>(items: readonly T[], key: (item: T) => string): [string, T[]][] {
  const groups = new Map<string, T[]>();
  for (const item of items) groups.set(key(item), [...(groups.get(key(item)) ?? []), item]);
  return [...groups].toSorted(([a], [b]) => a.localeCompare(b));
}

/** Seconds that a hider should have at the start to find a crystal. */
const START_PEACE = 40;
/** Seconds after which a search for the last hider bores the hunter. */
const SEARCH_LIMIT = 30;
/** Seconds after which a chase bores the hunter. */
const CHASE_LIMIT = 40;

const minutes = (seconds: number) => round(seconds / 60);

function describeMatches(matches: readonly MatchReport[]): Row {
  const defeats = matches.filter(({ hasWon }) => !hasWon).map(({ lostAfter, seconds }) => lostAfter ?? seconds);
  return {
    matches: matches.length,
    "won %": percent(matches, ({ hasWon }) => hasWon),
    "median min": minutes(median(matches.map(({ seconds }) => seconds))),
    "lost after min": defeats.length ? minutes(median(defeats)) : "",
    "longest min": minutes(Math.max(...matches.map(({ seconds }) => seconds))),
    "until dawn %": percent(matches, ({ isDawn }) => isDawn),
    machines: mean(matches, ({ machinesLit }) => machinesLit),
    "with a rescue %": percent(matches, ({ rescues }) => rescues > 0),
    "with a conversion %": percent(matches, ({ characters }) => characters.some(({ isConverted }) => isConverted)),
    "longest quiet s": Math.round(median(matches.map(({ quiet }) => quiet))),
  };
}

function describeTension(matches: readonly MatchReport[]): Row {
  const tensions = matches.map(({ tension }) => tension);
  const warnings = tensions.flatMap((tension) => tension.warnings);
  return {
    matches: matches.length,
    [`hunted within ${START_PEACE} s %`]: percent(tensions, ({ peace }) => peace < START_PEACE),
    "dull %": Math.round(mean(tensions, ({ dull }) => dull * 100)),
    "dull for the heart alone %": Math.round(mean(tensions, ({ heartless }) => heartless * 100)),
    "scares in hide points": mean(tensions, ({ scares }) => scares),
    hunts: mean(tensions, (tension) => tension.warnings.length),
    "heart races before a hunt, median s": round(median(warnings) ?? 0),
    "under 2 s %": percent(warnings, (seconds) => seconds < 2),
    "2 to 4 s %": percent(warnings, (seconds) => seconds >= 2 && seconds <= 4),
    "over 4 s %": percent(warnings, (seconds) => seconds > 4),
    "raced without a hunt": mean(tensions, ({ escapes }) => escapes),
    "noticed out of the blue": mean(tensions, ({ surprises }) => surprises),
  };
}

/** Median of times, in which undefined means never. */
const medianTime = (seconds: readonly (number | undefined)[]) => {
  const time = median(seconds.map((time) => time ?? Infinity));
  return Number.isFinite(time) ? Math.round(time) : "never";
};

function describeHunts(matches: readonly MatchReport[]): Row {
  const hunts = matches.map(({ hunt }) => hunt);
  const all = sum(hunts, ({ chases, guards, waits, searches }) => chases + guards + waits + searches);
  const share = (of: (hunt: HuntReport) => number) => Math.round((sum(hunts, of) / all) * 100);
  const hunters = matches.map(player);
  return {
    matches: matches.length,
    "chases %": share(({ chases }) => chases),
    "guards fallen hiders %": share(({ guards }) => guards),
    "waits at hide points %": share(({ waits }) => waits),
    "searches %": share(({ searches }) => searches),
    "longest search, median s": Math.round(median(hunts.map(({ longestSearch }) => longestSearch))),
    [`last hider not met for ${SEARCH_LIMIT} s %`]: percent(hunts, ({ lastSearch }) => lastSearch > SEARCH_LIMIT),
    "blows for each fall": round(sum(hunters, ({ hits }) => hits) / sum(hunters, ({ knockdowns }) => knockdowns)),
    "first blow, median s": medianTime(hunts.map(({ firstHit }) => firstHit)),
    "first fall, median s": medianTime(hunts.map(({ firstFall }) => firstFall)),
    "longest without a blow, median s": Math.round(median(hunts.map(({ vainChases }) => Math.max(0, ...vainChases)))),
    [`chases of over ${CHASE_LIMIT} s a hunt`]: round(
      sum(hunts, ({ vainChases }) => vainChases.filter((seconds) => seconds > CHASE_LIMIT).length) / hunts.length,
      2,
    ),
    "first catch, median s": medianTime(hunts.map(({ catches }) => catches[0])),
    "third catch, median s": medianTime(hunts.map(({ catches }) => catches[2])),
    falls: mean(hunters, ({ knockdowns }) => knockdowns),
    "hides of each": mean(
      matches.flatMap(({ characters }) => characters.filter(({ isHider }) => isHider)),
      ({ hides }) => hides,
    ),
  };
}

function describeHiders(hiders: readonly CharacterReport[]): Row {
  return {
    matches: hiders.length,
    "escaped %": percent(hiders, ({ hasEscaped }) => hasEscaped),
    "converted %": percent(hiders, ({ isConverted }) => isConverted),
    falls: mean(hiders, ({ falls }) => falls),
    rescues: mean(hiders, ({ rescues }) => rescues),
    hides: mean(hiders, ({ hides }) => hides),
    "quarters filled": mean(hiders, ({ quarters }) => quarters),
  };
}

function describeSkills(matches: readonly MatchReport[]): Record<string, Row> {
  const total: Record<string, SkillReport> = {};
  for (const [name, { uses, hits }] of matches.flatMap(({ skills }) => Object.entries(skills))) {
    const skill = (total[name] ??= { uses: 0, hits: 0 });
    skill.uses += uses;
    skill.hits += hits;
  }
  const rows = Object.entries(total).map(
    ([name, { uses, hits }]) => [name, { uses, hits, "hits a use": round(hits / uses, 2) }] as const,
  );
  return Object.fromEntries(rows.toSorted(([a], [b]) => parseInt(a) - parseInt(b)));
}

/** Frequency of a folly, with the seeds of some matches that show it. */
function describeFolly(matches: readonly MatchReport[], folly: Folly): Row {
  const affected = matches.filter((match) => match.follies[folly]);
  const shown = affected.slice(0, 4).map(({ seed, player }) => `${seed} ${player}`);
  return {
    "in 100 matches": round((sum(matches, (match) => match.follies[folly]) / matches.length) * 100),
    "matches %": round((affected.length / matches.length) * 100),
    "such as": shown.join(", "),
  };
}

const rows = <T>(groups: [string, T[]][], describe: (items: T[]) => Row) =>
  Object.fromEntries(groups.map(([name, items]) => [name, describe(items)]));

const player = ({ characters }: MatchReport) => characters.find(({ isPlayer }) => isPlayer)!;
const catcher = (characters: readonly CharacterReport[]) => characters.find(({ isCatcher }) => isCatcher)!.name;

/** Statistics of many matches for designers, as tables by title. */
export function designersTables(matches: readonly MatchReport[]): Record<string, Record<string, Row>> {
  const played = matches.filter(({ player }) => !player.endsWith("idle") && player !== "newcomer");
  const asHider = played.filter((match) => player(match).isHider);
  const asCatcher = played.filter((match) => player(match).isCatcher);
  const hiders = matches.flatMap(({ characters }) =>
    characters.filter(({ isHider, isPlayer }) => isHider && !isPlayer),
  );
  const catchers = matches.flatMap(({ characters }) => characters.filter(({ isHider }) => !isHider));
  return {
    "matches by player": rows(
      groupBy(matches, (match) => match.player),
      describeMatches,
    ),
    "tension for hiders": rows(
      groupBy(asHider, (match) => match.player),
      describeTension,
    ),
    "hunts by player": rows(
      groupBy(asCatcher, (match) => match.player),
      describeHunts,
    ),
    "hiders' matches by catcher": rows(
      groupBy(asHider, ({ characters }) => catcher(characters)),
      describeMatches,
    ),
    "matches by character": rows(
      groupBy(played, (match) => player(match).name),
      describeMatches,
    ),
    "computer hiders": rows(
      groupBy(hiders, ({ name }) => name),
      describeHiders,
    ),
    "catchers and creatures": rows(
      groupBy(catchers, ({ name }) => name),
      (each) => ({
        matches: each.length,
        hits: mean(each, ({ hits }) => hits),
        knockdowns: mean(each, ({ knockdowns }) => knockdowns),
      }),
    ),
    "skills and props": describeSkills(matches),
    "follies of computer characters": Object.fromEntries(
      Object.entries(follies).map(([folly, title]) => [title, describeFolly(played, folly as Folly)]),
    ),
  };
}
