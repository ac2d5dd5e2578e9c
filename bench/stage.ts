/*
 * Measures two costs of the 2D stage without a browser: building the largest layout, and a tick in
 * which many nodes change. The layout's class is found by name after its modules have been
 * imported. The boxes for the second measurement are added only after the first has finished, so
 * they don't affect it. Both results are medians over the same number of rounds.
 */
import { readFileSync } from "node:fs";
import { readdir } from "node:fs/promises";
import type { Figure } from "../scripts/bench.ts";
import { classRegistry } from "../src/engine/base/classRegistry.ts";
import { createView } from "../src/engine/stage/createView.ts";
import { Label } from "../src/engine/stage/Label.ts";
import { Node2D } from "../src/engine/stage/Node2D.ts";
import { Picture } from "../src/engine/stage/Picture.ts";
import { pictures } from "../src/engine/stage/pictures.ts";
import { stage } from "../src/engine/stage/stage.ts";
import type { View } from "../src/engine/stage/View.ts";
import { ticks } from "../src/engine/time/ticks.ts";

const ROUNDS = 200;

/** Median time in ms. */
async function median(work: () => unknown): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    await work();
    times.push(performance.now() - start);
  }
  // Element 100 of 200 sorted times, the upper of the two middle ones. Single slow rounds hardly
  // move it.
  return times.toSorted((a, b) => a - b)[ROUNDS / 2];
}

/** The layout of the match screen with all its widgets. */
async function loadLargest(): Promise<new () => View> {
  // The imported values aren't used. The modules are loaded for the registry, which is asked for
  // the class below.
  for (const folder of ["ani", "item", "view"]) {
    const files = await readdir(new URL(`../src/ui/${folder}/`, import.meta.url));
    for (const file of files) if (file.endsWith("UI.ts")) await import(`../src/ui/${folder}/${file}`);
  }
  return classRegistry.get("ui.view.GameViewUI")!;
}

/** Fills the stage with 100 boxes that have a picture and a changing number. Returns a function that changes them. */
function fillStage(): () => void {
  // Each box with its two children makes three nodes, 300 in total.
  const boxes = Array.from({ length: 100 }, (_, i) => {
    const box = stage.addChild(Object.assign(new Node2D(), { x: i * 13, width: 100, height: 60 }));
    // Tied to both sides of the box, so each new width affects the picture too. It has to be added
    // before the label, which is later fetched as child 1.
    box.addChild(Object.assign(new Picture(), { skin: "game/black.png", left: 0, right: 0 }));
    box.addChild(Object.assign(new Label(), { centerX: 0, centerY: 0, fontSize: 20 }));
    return box;
  });
  let frame = 0;
  return () => {
    frame++;
    boxes.forEach((box, i) => {
      // Widths run from 100 to 149. In frame 45, box 7 gets 100 + 52 % 50 = 102 and the text "52".
      box.width = 100 + ((frame + i) % 50);
      (box.getChildAt(1) as Label).text = `${(frame + i) % 100}`;
    });
  };
}

export async function run(): Promise<Figure[]> {
  pictures.setManifest(
    JSON.parse(readFileSync("public/res/pictures.json", "utf8")) as Record<string, [number, number]>,
  );
  const Largest = await loadLargest();
  // Destroying the view is part of the measured time and keeps 200 layouts from piling up.
  const build = await median(() => createView(Largest).destroy());
  const move = fillStage();
  const frame = await median(async () => {
    move();
    // Points into the row of boxes, halfway down their height of 60, so that each tick also has
    // pointer input to handle.
    stage.pointer("move", 0, 400, 30);
    await ticks.step();
  });
  return [
    { name: "building the largest layout", value: build, unit: "ms", aim: "under 5" },
    { name: "a tick with 300 moving 2D nodes", value: frame, unit: "ms", aim: "under 2" },
  ];
}
