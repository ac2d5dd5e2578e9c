import { fetchPicture } from "../src/core/fetchPicture.ts";
import { SceneRenderer } from "../src/engine/space/drawing/SceneRenderer.ts";
import { openDisplay } from "../src/engine/stage/draw/openDisplay.ts";
import { pictures } from "../src/engine/stage/pictures.ts";
import { stage } from "../src/engine/stage/stage.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { duelExhibits } from "./duels/duelExhibits.ts";
import { Controls, type Exhibit } from "./exhibits/Exhibit.ts";
import { cameraExhibit } from "./exhibits/cameraExhibit.ts";
import { huds } from "./exhibits/hud.ts";
import { layouts } from "./exhibits/layouts.ts";
import { liveMatch } from "./exhibits/liveMatch.ts";
import { loadArt } from "./exhibits/loadArt.ts";
import { models } from "./exhibits/models.ts";
import { overlays } from "./exhibits/overlays.ts";
import { panels } from "./exhibits/panels.ts";
import { pictureExhibits } from "./exhibits/pictureExhibits.ts";
import { results } from "./exhibits/results.ts";
import { runs } from "./exhibits/runs.ts";
import { screens } from "./exhibits/screens.ts";
import { soundExhibits } from "./exhibits/soundExhibits.ts";
import { matchPlan } from "./plan/matchPlan.ts";

const find = <T extends HTMLElement>(id: string) => document.getElementById(id) as T;
const [list, frame, state] = [find("list"), find("stage"), find("state")];
const search = find<HTMLInputElement>("search");
const size = find<HTMLSelectElement>("size");
const controls = new Controls(find("controls"));

let leave: void | (() => void);

async function show(exhibit: Exhibit): Promise<void> {
  leave?.();
  stage.removeChildren();
  controls.clear();
  state.textContent = "loading";
  leave = await exhibit.show(controls);
  state.textContent = exhibit.name;
}

function fillList(exhibits: Exhibit[]): void {
  const chosen = decodeURIComponent(location.hash.slice(1));
  const found = exhibits.filter(({ name }) => name.toLowerCase().includes(search.value.toLowerCase()));
  const groupOf = ({ name }: Exhibit) => name.slice(0, name.indexOf("/"));
  list.replaceChildren();
  for (const group of new Set(found.map(groupOf))) {
    const title = document.createElement("h2");
    title.textContent = `${group}s`;
    list.append(title);
    for (const { name } of found.filter((exhibit) => groupOf(exhibit) === group)) {
      const link = document.createElement("a");
      Object.assign(link, {
        href: `#${name}`,
        textContent: name.slice(group.length + 1),
        className: name === chosen ? "chosen" : "",
      });
      list.append(link);
    }
  }
}

function setSize(): void {
  const [width, height] = size.value ? size.value.split(" x ") : [];
  frame.style.width = width ? `${width}px` : "100%";
  frame.style.height = height ? `${height}px` : "100%";
}

function setRunning(on: boolean): void {
  if (on) ticks.start();
  else ticks.stop();
  find("run").textContent = on ? "stop" : "run";
}

async function step(count: number): Promise<void> {
  setRunning(false);
  await ticks.step(count);
  ticks.draw();
}

// `?bare` hides everything but the stage, for screenshots.
if (new URLSearchParams(location.search).has("bare")) document.body.className = "bare";
const sizes = await loadArt();
pictures.onMissing = (path) => void fetchPicture(path);
setSize();
(await openDisplay({ parent: frame, showMissing: true })).showScenes(new SceneRenderer());
stage.bgColor = "#2b2833";

const exhibits = [
  ...layouts,
  ...screens,
  ...results,
  ...panels,
  ...overlays,
  ...huds,
  liveMatch,
  cameraExhibit,
  matchPlan,
  ...duelExhibits,
  ...models,
  ...runs,
  ...soundExhibits,
  ...pictureExhibits(sizes),
];
const open = () => {
  fillList(exhibits);
  const exhibit = exhibits.find(({ name }) => name === decodeURIComponent(location.hash.slice(1)));
  if (exhibit) void show(exhibit);
};
addEventListener("hashchange", open);
search.addEventListener("input", () => fillList(exhibits));
size.addEventListener("change", setSize);
find("run").addEventListener("click", () => setRunning(find("run").textContent === "run"));
find("tick").addEventListener("click", () => step(1));
find("second").addEventListener("click", () => step(60));
setRunning(true);
open();
