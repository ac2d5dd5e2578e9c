import { loader } from "../device/loader.ts";
import { cutPicture } from "./cutPicture.ts";
import { type Atlas, pictures } from "./pictures.ts";

/** In Node pictures aren't decoded: layouts only need their sizes. */
const CAN_DRAW = typeof createImageBitmap === "function";

async function decode(bytes: ArrayBuffer): Promise<ImageBitmap | undefined> {
  return CAN_DRAW ? createImageBitmap(new Blob([bytes])) : undefined;
}

/** Copies pages with a canvas, since browsers have bugs with bitmaps cut from bitmaps. */
async function cutPages({ pages }: Atlas, image: ImageBitmap): Promise<void> {
  for (const page of pages) {
    const [x, y, width, height] = page.box;
    pictures.addPage(page, await createImageBitmap(cutPicture({ image, x, y, width, height }).canvas));
  }
  image.close();
}

/** Adds readers for pictures and atlases to the loader. */
export function readPictures(): void {
  loader.setReader("image", {
    async read(bytes, url) {
      const image = await decode(bytes);
      if (image) pictures.addImage(url, image);
    },
    release: (_, url) => pictures.release(url),
  });
  loader.setReader("atlas", {
    async read(bytes, _url, onShare) {
      const atlas = JSON.parse(new TextDecoder().decode(bytes)) as Atlas;
      if (!CAN_DRAW) return atlas;
      const image = await decode(await loader.source(loader.formatUrl(atlas.image), onShare));
      if (image) await cutPages(atlas, image);
      return atlas;
    },
    release(atlas) {
      for (const { frames } of (atlas as Atlas).pages) Object.keys(frames).forEach(pictures.release);
    },
  });
}
