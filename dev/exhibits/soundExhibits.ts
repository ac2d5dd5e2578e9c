import table from "../../cfg/sound.json";
import { sounds } from "../../src/engine/device/sounds.ts";
import type { Exhibit } from "./Exhibit.ts";

/** Every sound by its key: each of its files can be played once or in a loop. */
export const soundExhibits: Exhibit[] = Object.values(table).map(({ key, desc, value, soundPath }) => ({
  name: `sound/${key}`,
  async show(controls) {
    for (const file of [value].flat()) {
      const url = `${soundPath}/${file}`;
      controls.button(`▶ ${file}`, () => sounds.playSound(url));
      controls.button("⟳", () => sounds.playSound(url, { loops: 0 }));
    }
    controls.button("■", () => sounds.stopAll());
    controls.note(desc);
    return () => sounds.stopAll();
  },
}));
