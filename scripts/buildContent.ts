/**
 * Makes all that the programs under content/ make, in the order in which they build on each other, and says which
 * files changed: `npm run content`. A picture that nobody could tell from the old one stays as it was. Backgrounds alone take half an
 * hour; `npm run content -- castle effects` runs some steps.
 */
import { spawnSync } from "node:child_process";
import { MadeFiles } from "./MadeFiles.ts";

/** A folder with the full font, which is too large to keep here. */
const { FONT_FOLDER = "" } = process.env;

/** Whoever reads another's results stands below it. */
const STEPS: Readonly<Record<string, readonly string[]>> = {
  people: ["people/makePeople.ts"],
  portraits: ["pictures/portraits/build.ts"],
  surfaces: ["castle/surfaces/build.ts"],
  castle: ["castle/build.ts"],
  parlour: ["castle/buildFirstRun.ts"],
  effects: ["effects/build.ts"],
  sounds: ["sounds/makeSounds.ts"],
  drawings: ["pictures/build.ts"],
  backgrounds: ["pictures/scenes/build.ts"],
  font: ["fonts/cutFont.ts", FONT_FOLDER],
};

/** Whose results a step reads. */
const SOURCES: Readonly<Record<string, readonly string[]>> = {
  portraits: ["people"],
  surfaces: ["portraits"],
  castle: ["surfaces"],
  parlour: ["surfaces"],
  effects: ["surfaces"],
  drawings: ["portraits"],
  backgrounds: ["people", "surfaces"],
};

/** Why a step can't be done on this machine. Its results stay as they are, and the others are made all the same. */
const OBSTACLES: Readonly<Record<string, string | false>> = {
  sounds: spawnSync("ffmpeg", ["-version"]).error !== undefined && "ffmpeg isn't installed",
  font: !FONT_FOLDER && "FONT_FOLDER names no folder with the full one",
};

const wanted = process.argv.slice(2);
const unknown = wanted.filter((name) => !(name in STEPS));
if (unknown.length) throw new Error(`No step is called ${unknown.join(", ")}. There are ${Object.keys(STEPS).join(", ")}`);

const report: string[] = [];
/** Steps whose results have changed, or would. */
const renewed = new Set<string>();
const files = new MadeFiles();
for (const [name, [program, ...values]] of Object.entries(STEPS)) {
  if (wanted.length && !wanted.includes(name)) {
    const reasons = (SOURCES[name] ?? []).filter((source) => renewed.has(source));
    if (!reasons.length) continue;
    renewed.add(name);
    report.push(`${name}: out of date, since it is made from ${reasons.join(" and ")}`);
    continue;
  }
  if (OBSTACLES[name]) {
    report.push(`${name}: left as it is, since ${OBSTACLES[name]}`);
    continue;
  }
  console.log(`\n${name}`);
  const { status } = spawnSync(process.execPath, ["--import", "tsx", `content/${program}`, ...values], { stdio: "inherit" });
  const changed = await files.findChanges();
  if (changed.length) renewed.add(name);
  report.push(`${name}: ${changed.length ? "" : "nothing changed"}`, ...changed.map((line) => `  ${line}`));
  if (status === 0) continue;
  report.push(`${name} failed, and the steps after it weren't run`);
  process.exitCode = 1;
  break;
}
console.log(`\n${report.join("\n")}`);
