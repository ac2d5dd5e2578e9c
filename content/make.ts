/**
 * Makes the game's models, pictures, sounds and fonts, in the order in which they build on each other, and says which
 * files changed: `npm run content`. `npm run content -- castle effects` makes only these. A picture that looks as
 * before stays as it was. The backgrounds take half an hour.
 */
import { spawnSync } from "node:child_process";
import { fileURLToPath } from "node:url";
import { MadeFiles } from "./MadeFiles.ts";

interface Step {
  /** Below this folder. */
  program: string;
  /** Steps whose results it reads. */
  sources?: readonly string[];
}

const STEPS: Readonly<Record<string, Step>> = {
  people: { program: "people/makePeople.ts" },
  portraits: { program: "pictures/portraits/build.ts", sources: ["people"] },
  surfaces: { program: "castle/surfaces/build.ts", sources: ["portraits"] },
  castle: { program: "castle/build.ts", sources: ["surfaces"] },
  parlour: { program: "castle/buildFirstRun.ts", sources: ["surfaces"] },
  effects: { program: "effects/build.ts", sources: ["surfaces"] },
  sounds: { program: "sounds/makeSounds.ts" },
  drawings: { program: "pictures/build.ts", sources: ["portraits"] },
  backgrounds: { program: "pictures/scenes/build.ts", sources: ["people", "surfaces"] },
  font: { program: "fonts/cutFont.ts" },
};

process.chdir(fileURLToPath(new URL("..", import.meta.url)));
const wanted = process.argv.slice(2);
const unknown = wanted.filter((name) => !(name in STEPS));
if (unknown.length) throw new Error(`No step is called ${unknown.join(", ")}. There are ${Object.keys(STEPS).join(", ")}`);

const report: string[] = [];
const renewed = new Set<string>();
const files = new MadeFiles();
for (const [name, { program, sources = [] }] of Object.entries(STEPS)) {
  if (wanted.length && !wanted.includes(name)) {
    const reasons = sources.filter((source) => renewed.has(source));
    if (reasons.length) report.push(`${name}: out of date, since it is made from ${reasons.join(" and ")}`);
    continue;
  }
  console.log(`\n${name}`);
  const { status } = spawnSync(process.execPath, ["--import", "tsx", `content/${program}`], { stdio: "inherit" });
  const changed = await files.findChanges();
  if (changed.length) renewed.add(name);
  report.push(`${name}: ${changed.length ? "" : "nothing changed"}`, ...changed.map((line) => `  ${line}`));
  if (status === 0) continue;
  report.push(`${name} failed, and the steps after it weren't run`);
  process.exitCode = 1;
  break;
}
console.log(`\n${report.join("\n")}`);
