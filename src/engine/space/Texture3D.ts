import { RepeatWrapping, SRGBColorSpace, Texture } from "three";

/** A picture for materials. Without an image, as in Node, it is empty. */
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
