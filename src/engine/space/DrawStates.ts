export type DepthTest = "always" | "never" | "less" | "lessEqual" | "equal" | "greaterEqual" | "greater" | "notEqual";
/** Which faces are left out. */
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

/** How pixels reach the picture. What is undefined is left to the next in line: material, pass, defaults. */
export interface DrawStates {
  depthTest?: DepthTest | undefined;
  depthWrite?: boolean | undefined;
  cull?: CullMode | undefined;
  blend?: boolean | undefined;
  blendSource?: BlendFactor | undefined;
  blendDestination?: BlendFactor | undefined;
}
