/** `npm run browsers`: the built scripts may use only what the oldest browsers know for which `vite.config.ts` builds. */
import { runChecks } from "es-check";
import { build, type Rolldown } from "vite";
import { oldestBrowsers } from "./oldestBrowsers.ts";

const FOLDER = ".cache/scripts";

/** Used only where the browser has them. */
const ASKED_FOR = ["Float16Array"];

/** Patterns that look back, which `es-check` doesn't know: a Safari from before 2023 refuses the whole script. */
const LOOKS_BACK = /\(\?<[=!]/;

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
    ignore: ASKED_FOR.join(","),
  },
]);
const faults = errors.map(({ file, err }) => `${file}: ${err.message}`);
for (const file of output)
  if (file.type === "chunk" && LOOKS_BACK.test(file.code)) faults.push(`${file.fileName}: a pattern looks back`);
console.log(faults.join("\n") || `All scripts can be read by ${browsers}.`);
process.exit(faults.length ? 1 : 0);
