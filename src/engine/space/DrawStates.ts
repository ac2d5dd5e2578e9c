export type DepthTest = "always" | "never" | "less" | "lessEqual" | "equal" | "greaterEqual" | "greater" | "notEqual";
/** Faces that aren't drawn. */
export type CullMode = "none" | "front" | "back";
export type BlendFactor =
  | "zero"
  | "one"
  | "sourceColor"
  | "oneMinusSourceColor"
  | "sourceAlpha"
  | "oneMinusSourceAlpha"
  | "destinationColor"
  | "oneMinusDestinationColor";

/** How pixels are drawn. Undefined states come from the material, then its pass, then the defaults. */
export interface DrawStates {
  depthTest?: DepthTest | undefined;
  depthWrite?: boolean | undefined;
  cull?: CullMode | undefined;
  blend?: boolean | undefined;
  blendSource?: BlendFactor | undefined;
  blendDestination?: BlendFactor | undefined;
}
