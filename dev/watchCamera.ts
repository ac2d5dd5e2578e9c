import { parseArgs } from "node:util";
import { figuresOf } from "./camera/figuresOf.ts";
import { type Side, watchPictures } from "./camera/watchPictures.ts";
import type { PictureOrder } from "./camera/watchPicture.ts";
import { FAULTS } from "./camera/CameraReport.ts";

/**
 * Lists the faults of the player's picture, and their worst moments: `npx tsx dev/watchCamera.ts --side hider --from 1 --matches 4 --worst 12 --hand mouse`.
 * `--hand` says what turns the view: `thumb`, `mouse` (hasty), `person` (also steers by the picture), or `none`. Times are in seconds of the match.
 */
const { values } = parseArgs({
  options: {
    side: { type: "string" },
    from: { type: "string", default: "1" },
    matches: { type: "string", default: "4" },
    worst: { type: "string", default: "12" },
    hand: { type: "string", default: "thumb" },
    threads: { type: "string", default: "2" },
  },
});
const [from, matches, worst, threads] = [values.from, values.matches, values.worst, values.threads].map(Number);

for (const side of ["hider", "catcher"] satisfies Side[]) {
  if (values.side && values.side !== side) continue;
  const reports = await watchPictures(side, from, matches, threads, values.hand as PictureOrder["hand"]);
  for (const { name, value, unit, aim } of figuresOf(side, reports))
    console.log(`${name}: ${value.toFixed(2)} ${unit}${aim ? `, aim ${aim}` : ""}`);
  const moments = reports.flatMap((report, i) => report.moments.map((moment) => ({ seed: from + i, ...moment })));
  for (const fault of FAULTS) {
    const found = moments.filter((moment) => moment.fault === fault).sort((a, b) => b.seconds - a.seconds);
    if (found.length) console.log(`\n${fault}, ${found.length} times`);
    for (const { seed, second, seconds, feet, camera, why } of found.slice(0, worst)) {
      console.log(
        `  ${seconds.toFixed(1)} s  ${side} ${seed} at ${second.toFixed(1)}, feet ${feet}, camera ${camera}${why && `: ${why}`}`,
      );
    }
  }
}
process.exit(0);
