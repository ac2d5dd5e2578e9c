import { RepeatWrapping, SRGBColorSpace, Texture } from "three";

/** A texture for materials. Empty without an image, as in Node. */
export class Texture3D extends Texture {
  constructor(image?: ImageBitmap | HTMLImageElement | HTMLCanvasElement) {
    super(image);
    this.colorSpace = SRGBColorSpace;
    this.flipY = false;
    this.wrapS = this.wrapT = RepeatWrapping;
    this.anisotropy = 2;
    this.needsUpdate = image !== undefined;
  }
}
