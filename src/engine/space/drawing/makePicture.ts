import { SRGBColorSpace, WebGLRenderTarget } from "three";

/** A render target with screen colours (sRGB). `stencilBuffer`: for scenes. */
export function makePicture(stencilBuffer = false): WebGLRenderTarget {
  const target = new WebGLRenderTarget(1, 1, { colorSpace: SRGBColorSpace, internalFormat: "RGBA8", stencilBuffer });
  // oxlint-disable-next-line house/known-properties
  return Object.assign(target, { isXRRenderTarget: true });
}
