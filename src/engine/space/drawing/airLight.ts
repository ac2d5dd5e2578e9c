import type { MeshBasicMaterial } from "three";
import { changeShader } from "./changeShader.ts";
import { openRoundFigures } from "./opening.ts";

/** Metres from the middle of a quad to its side, at the most: uv 0 and 1 stand for it. */
const REACH = "8.0";

/**
 * Opens the quads of light that hangs in the air. All corners of one lie on its middle line: `normal` is the line's
 * direction, or shorter than half a metre for a round glow, and `uv` tells how far each corner moves aside and along.
 */
const OPEN = `
vec4 mvPosition = modelViewMatrix * vec4( transformed, 1.0 );
vec2 reach = ( uv - 0.5 ) * ${REACH};
vec3 toEye = normalize( -mvPosition.xyz );
vec3 along = vec3( 0.0, 1.0, 0.0 );
vec3 across = vec3( 1.0, 0.0, 0.0 );
vAir = vec4( sign( reach ), 0.0, 1.0 );
vAirDepth = mvPosition.z;
if ( dot( normal, normal ) > 0.5 ) {
  along = normalize( mat3( modelViewMatrix ) * normal );
  across = cross( along, toEye );
  float open = length( across );
  across /= max( open, 0.001 );
  vAir.zw = vec2( 1.0, smoothstep( 0.1, 0.6, open ) );
} else {
  // Before what it hangs on, or a wall would cut it; with a normal behind it, so that it shows its outline.
  bool isBehind = length( normal ) > 0.2;
  mvPosition.xyz += toEye * ( isBehind ? -0.4 : abs( reach.x ) );
  // The floor would cut what shines behind a figure, and so would a wall beside it.
  if ( isBehind ) reach = vec2( reach.x * 0.6, max( reach.y, -1.0 ) );
}
mvPosition.xyz += across * reach.x + along * reach.y;
vAirPlace = mvPosition.xyz;
gl_Position = projectionMatrix * mvPosition;
`;

/** Soft rims; nothing on the player who stands before or beside it, since a glow is drawn nearer than it is; nothing right before the eyes, where a shaft would lie over everything, and nothing nearer than the corners' opacity tells, from 16 metres (0) to none (1). */
const SOFTEN = `
float unseen = ( 1.0 - vColor.a ) * 16.0;
diffuseColor.rgb *= opacity;
diffuseColor.a = 1.0;
float rim = mix( 1.0 - length( vAir.xy ), 1.0 - vAir.x * vAir.x, vAir.z );
diffuseColor.rgb *= pow( max( 0.0, rim ), 2.6 ) * vAir.w * smoothstep( 0.3 + unseen, mix( 2.5, 7.0, vAir.z ) + unseen * 2.0, length( vAirPlace ) );
float isBefore = smoothstep( -1.0, -0.3, 0.5 * ( shown[0].z + shown[1].z ) - vAirDepth );
diffuseColor.rgb *= 1.0 - isBefore * ( 1.0 - smoothstep( 0.2, 0.5, besideFigure( vAirPlace, shown[0], shown[1] ).x ) );
`;

const VARYINGS = "varying vec4 vAir;\nvarying vec3 vAirPlace;\nvarying float vAirDepth;\nvoid main() {";

/** Makes a material draw glows round flames and shafts from windows, which always face the camera. */
export function hangInAir(material: MeshBasicMaterial, lens = { value: 0 }): MeshBasicMaterial {
  material.onBeforeCompile = (shader) => {
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": VARYINGS,
      "#include <project_vertex>": OPEN,
    });
    shader.fragmentShader = changeShader(shader.fragmentShader, {
      "void main() {": VARYINGS,
      "#include <color_fragment>": `#include <color_fragment>\n${SOFTEN}`,
    });
    openRoundFigures(shader, lens, "vAirPlace", "diffuseColor.rgb");
  };
  material.customProgramCacheKey = () => "air";
  return material;
}
