/**
 * Makes all that the programs under content/ make, in the order in which they build on each other, and says which
 * files changed: `npm run content`. A picture that nobody could tell from the old one stays as it was. Backgrounds alone take half an
 * hour; `npm run content -- castle effects` runs some steps. What each was made from is noted in content/made/.
 *
 * `npm run content -- same drawings` makes nothing, and notes that its results are up to date: when only a part had to be
 * made, and has been, or when a change of the programs changes no result.
 */
import { spawnSync } from "node:child_process";
import { recipes } from "../content/recipes.ts";
import { MadeFiles } from "./MadeFiles.ts";

/** A folder with the full font, which is too large to keep here. */
const { FONT_FOLDER = "" } = process.env;

/** Why a step can't be done on this machine. Its results stay as they are, and the others are made all the same. */
const OBSTACLES: Readonly<Record<string, string | false>> = {
  sounds: spawnSync("ffmpeg", ["-version"]).error !== undefined && "ffmpeg isn't installed",
  font: !FONT_FOLDER && "FONT_FOLDER names no folder with the full one",
};

const words = process.argv.slice(2);
const areSame = words[0] === "same";
const wanted = areSame ? words.slice(1) : words;
const names = recipes.map(({ name }) => name);
const unknown = wanted.filter((name) => !names.includes(name));
if (unknown.length) throw new Error(`No step is called ${unknown.join(", ")}. There are ${names.join(", ")}`);

if (areSame) {
  for (const recipe of recipes) if (wanted.includes(recipe.name)) recipe.keep(recipe.digest());
  process.exit();
}

const report: string[] = [];
/** Steps whose results have changed. */
const renewed = new Set<string>();
const files = new MadeFiles();
for (const recipe of recipes) {
  const { name, notes: { program, sources = [] } } = recipe;
  if (wanted.length && !wanted.includes(name)) {
    const reasons = sources.filter((source) => renewed.has(source));
    if (reasons.length) recipe.forget();
    if (!recipe.isCurrent) report.push(`${name}: out of date${reasons.length ? `, since it is made from ${reasons.join(" and ")}` : ""}`);
    continue;
  }
  if (OBSTACLES[name]) {
    report.push(`${name}: left as it is, since ${OBSTACLES[name]}`);
    continue;
  }
  console.log(`\n${name}`);
  const digest = recipe.digest();
  const values = name === "font" ? [FONT_FOLDER] : [];
  const { status } = spawnSync(process.execPath, ["--import", "tsx", `content/${program}`, ...values], { stdio: "inherit" });
  const changed = await files.findChanges();
  if (changed.length) renewed.add(name);
  report.push(`${name}: ${changed.length ? "" : "nothing changed"}`, ...changed.map((line) => `  ${line}`));
  if (status === 0) {
    recipe.keep(digest);
    continue;
  }
  report.push(`${name} failed, and the steps after it weren't run`);
  process.exitCode = 1;
  break;
}
console.log(`\n${report.join("\n")}`);
