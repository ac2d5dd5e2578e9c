import { SRGBColorSpace, WebGLRenderTarget } from "three";

/** A picture to draw to, which holds colours as they are on the screen. */
export function makePicture(): WebGLRenderTarget {
  const target = new WebGLRenderTarget(1, 1, { colorSpace: SRGBColorSpace, internalFormat: "RGBA8" });
  return Object.assign(target, { isXRRenderTarget: true });
}
