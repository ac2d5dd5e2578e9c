/*
 * Answers requests for photographs and measurements from files on disk and turns to the studio
 * when no file matches. Both kinds of request go through one private method, which names the file
 * after a hash of the request and of the files it depends on. Measurements travel through it as
 * JSON text in a buffer.
 */
import { createHash } from "node:crypto";
import { mkdir, readFile, writeFile } from "node:fs/promises";
import { modelFolder } from "../../modelFolder.ts";
import { type Measures, type Shot, Studio } from "../../people/portraits/Studio.ts";

const CACHE_FOLDER = ".cache/portraits";
const RENDERER_FILES = [
  `${modelFolder}/clips_hider.lh`,
  `${modelFolder}/clips_monster.lh`,
  "content/people/portraits/studio.js",
  "content/people/portraits/softLight.js",
];

/**
 * A cache of rendered models. A photograph is rendered again when its model, its settings or the renderer have changed.
 */
export class PhotographCache {
  private studio: Studio | undefined;

  async shoot(shot: Shot): Promise<Buffer> {
    return this.cached(shot.models[0].model, shot, async (studio) => studio.shoot(shot));
  }

  async measure(model: string, clip: string, time: number): Promise<Measures> {
    const found = await this.cached(model, [clip, time], async (studio) =>
      Buffer.from(JSON.stringify(await studio.measure(model, clip, time))),
    );
    return JSON.parse(found.toString()) as Measures;
  }

  async close(): Promise<void> {
    await this.studio?.close();
    this.studio = undefined;
  }

  private async cached(model: string, wish: unknown, take: (studio: Studio) => Promise<Buffer>): Promise<Buffer> {
    // A shot is serialised as an object and a measurement as an array, so the two can't share a
    // file name.
    const hash = createHash("sha1").update(JSON.stringify(wish));
    for (const file of [`${modelFolder}/${model}.lh`, ...RENDERER_FILES]) hash.update(await readFile(file));
    const file = `${CACHE_FOLDER}/${model}-${hash.digest("hex")}`;
    // Any failure to read counts as a miss.
    const known = await readFile(file).catch(() => undefined);
    if (known) return known;
    // Opened at the first miss and kept for later ones; a run with every result on disk never
    // starts it.
    const taken = await take((this.studio ??= await Studio.open()));
    await mkdir(CACHE_FOLDER, { recursive: true });
    await writeFile(file, taken);
    return taken;
  }
}
