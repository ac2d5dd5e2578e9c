/*
 * Makes an exhibit of each entry in a table of picture sizes; showing one loads the image and
 * centres it on the stage.
 */
import { loader } from "../../src/engine/device/loader.ts";
import { Picture } from "../../src/engine/stage/Picture.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import type { Exhibit } from "./Exhibit.ts";
import type { PictureSizes } from "./loadArt.ts";

/** Every picture by its path. */
export function pictureExhibits(sizes: PictureSizes): Exhibit[] {
  return Object.entries(sizes).map(([path, [width, height]]) => ({
    name: `picture/${path}`,
    async show(controls) {
      await loader.load([{ url: path, type: "image" }]);
      const picture = stage.addChild(new Picture());
      Object.assign(picture, { skin: path, centerX: 0, centerY: 0 });
      // The size comes from the table, not from the loaded image.
      controls.note(`${width} × ${height}`);
    },
  }));
}
