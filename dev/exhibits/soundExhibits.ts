import table from "../../cfg/sound.json";
import { sounds } from "../../src/engine/device/sounds.ts";
import type { Exhibit } from "./Exhibit.ts";
import heardSounds from "./heardSounds.json";

/** `loudness`: LUFS; `heard`: what a listener would call it, from 0 to 1; `picture`: high above low, from its beginning to its end. */
type Heard = Record<string, { loudness: number; heard: string; picture: string } | undefined>;

/** Every sound by its key: each of its files, once or for ever, and how it was heard when that was last noted. */
export const soundExhibits: Exhibit[] = Object.values(table).map(({ key, desc, value, soundPath }) => ({
  name: `sound/${key}`,
  async show(controls) {
    for (const file of [value].flat()) {
      const url = `${soundPath}/${file}`;
      const note = (heardSounds as Heard)[url];
      controls.button(`▶ ${file}`, () => sounds.playSound(url));
      controls.button("⟳", () => sounds.playSound(url, { loops: 0 }));
      if (!note) continue;
      controls.picture(note.picture);
      controls.note(`${note.loudness} LUFS, ${note.heard || "?"}`);
    }
    controls.button("■", () => sounds.stopAll());
    controls.note(desc);
    return () => sounds.stopAll();
  },
}));
