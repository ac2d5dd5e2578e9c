/** `npm run browsers`: checks that the built scripts only use features of the oldest supported browsers. */
import { runChecks } from "es-check";
import { build, type Rolldown } from "vite";
import { oldestBrowsers } from "./oldestBrowsers.ts";

const FOLDER = ".cache/scripts";

/** Features that the game tests for before using them. */
const OPTIONAL_FEATURES = ["Float16Array"];

/** Lookbehind in regular expressions, which `es-check` ignores: Safari before 2023 refuses the whole script. */
const LOOKBEHIND = /\(\?<[=!]/;

const browsers = oldestBrowsers.map(({ name, version }) => `${name} ${version}`).join(", ");
const { output } = (await build({
  logLevel: "warn",
  build: { outDir: FOLDER, emptyOutDir: true, copyPublicDir: false },
})) as Rolldown.RolldownOutput;
const { errors } = await runChecks([
  {
    files: [`${FOLDER}/assets/*.js`],
    module: true,
    checkFeatures: true,
    checkBrowser: true,
    browserslistQuery: browsers,
    ignore: OPTIONAL_FEATURES.join(","),
  },
]);
const faults = errors.map(({ file, err }) => `${file}: ${err.message}`);
for (const file of output)
  if (file.type === "chunk" && LOOKBEHIND.test(file.code)) faults.push(`${file.fileName}: a pattern looks back`);
console.log(faults.join("\n") || `All scripts can be read by ${browsers}.`);
process.exit(faults.length ? 1 : 0);
