import { CountingRenderer } from "../dev/CountingRenderer.ts";
import { standIns } from "../dev/standIns/standIns.ts";
import { startMatch } from "../dev/startMatch.ts";
import type { Figure } from "../scripts/bench.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { MatchPhase } from "../src/framework/match/MatchPhase.ts";

const SEED = 3;
const VIEW = { x: 0, y: 0, width: 1334, height: 750, detail: 1 };
/** Ticks between two looks round, and degrees between the views of one. */
const EVERY = 240;
const TURN = 45;

/** The most that the graphics card is asked for, wherever the player stands in a match and looks. */
export async function run(): Promise<Figure[]> {
  readFilesFromDisk();
  const { renderer, counted } = CountingRenderer.open();
  const most = { calls: 0, triangles: 0 };
  for (const { pattern, create } of [standIns.hider, standIns.catcher]) {
    const started = await startMatch({ pattern, seed: SEED });
    const player = create(started);
    const { scene3d, cameraRoot, camera } = started.match.mapMgr;
    for (let tick = 0; started.match.curPhase !== MatchPhase.end; tick++) {
      player.play();
      await ticks.step();
      if (tick % EVERY) continue;
      const { x, y, z } = cameraRoot.transform.rotationEuler;
      // Turned about the player it would stand in walls.
      const { localPosition } = camera.transform;
      camera.transform.localPosition = { x: 0, y: 0, z: 0 };
      for (let turn = 0; turn < 360; turn += TURN) {
        cameraRoot.transform.rotationEuler = { x, y: y + turn, z };
        Object.assign(counted, { calls: 0, triangles: 0 });
        renderer.render(scene3d, undefined, VIEW);
        most.calls = Math.max(most.calls, counted.calls);
        most.triangles = Math.max(most.triangles, counted.triangles);
      }
      cameraRoot.transform.rotationEuler = { x, y, z };
      Object.assign(camera.transform, { localPosition });
    }
    started.end();
  }
  return [
    {
      name: "draw calls of any view of a match, without the buttons before it",
      value: most.calls,
      unit: "a picture",
      aim: "at most 150",
    },
    { name: "triangles of any view of a match", value: most.triangles, unit: "a picture", aim: "at most 220,000" },
  ];
}
