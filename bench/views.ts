/*
 * Plays one match as hider and one as catcher, and finds the highest draw calls and triangles of a
 * view. At intervals the loop pauses between two ticks, renders the scene in a full circle around
 * the camera root, and restores the camera before the match continues. `maximum` spans both
 * matches.
 */
import { CountingRenderer } from "../dev/CountingRenderer.ts";
import { standIns } from "../dev/standIns/standIns.ts";
import { startMatch } from "../dev/startMatch.ts";
import type { Figure } from "../scripts/bench.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { MatchPhase } from "../src/framework/match/MatchPhase.ts";

const SEED = 3;
const VIEWPORT = { x: 0, y: 0, width: 1334, height: 750, detail: 1 };
const INTERVAL = 240; // ticks
/** Angle between the measured directions in degrees. */
const ANGLE_STEP = 45;

/** Finds the most expensive view of two matches, in all directions from the player's positions. */
export async function run(): Promise<Figure[]> {
  readFilesFromDisk();
  const { renderer, counted } = CountingRenderer.open();
  const maximum = { calls: 0, triangles: 0 };
  for (const { pattern, create } of [standIns.hider, standIns.catcher]) {
    const started = await startMatch({ pattern, seed: SEED });
    const player = create(started);
    const { scene3d, cameraRoot, camera } = started.match.mapMgr;
    for (let tick = 0; started.match.curPhase !== MatchPhase.end; tick++) {
      player.play();
      await ticks.step();
      // Measures after the first tick and then every 240 ticks; the other ticks only advance the
      // match.
      if (tick % INTERVAL) continue;
      const { x, y, z } = cameraRoot.transform.rotationEuler;
      // Turns the camera on the spot, since it would enter walls on its usual orbit.
      const { localPosition } = camera.transform;
      camera.transform.localPosition = { x: 0, y: 0, z: 0 };
      for (let turn = 0; turn < 360; turn += ANGLE_STEP) {
        // Adds to the saved angle, not the current one, so the eight turns from 0 to 315 degrees
        // don't accumulate.
        cameraRoot.transform.rotationEuler = { x, y: y + turn, z };
        // Overwrites the numbers in the existing object, since `counted` is the one that came with
        // the renderer.
        Object.assign(counted, { calls: 0, triangles: 0 });
        renderer.render(scene3d, undefined, VIEWPORT);
        // The two maxima are independent and may come from different views.
        maximum.calls = Math.max(maximum.calls, counted.calls);
        maximum.triangles = Math.max(maximum.triangles, counted.triangles);
      }
      cameraRoot.transform.rotationEuler = { x, y, z };
      Object.assign(camera.transform, { localPosition });
    }
    started.end();
  }
  return [
    {
      name: "maximum draw calls of a view, without buttons",
      value: maximum.calls,
      unit: "per frame",
      aim: "at most 150",
    },
    {
      name: "maximum triangles of a view",
      value: maximum.triangles,
      unit: "per frame",
      aim: "at most 220,000",
    },
  ];
}
