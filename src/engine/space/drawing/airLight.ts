import type { MeshBasicMaterial } from "three";
import { changeShader } from "./changeShader.ts";
import { addCutaway } from "./cutaway.ts";

/** Distance from the centre of a quad to its sides in metres, for uv 0 and 1. */
const QUAD_REACH = "8.0";

/**
 * Turns the quads of glows and light shafts to the camera. All vertices of a quad lie on its axis: `normal` is the axis
 * of a shaft, or shorter than half a metre for a round glow, and `uv` is the vertex's offset across and along it.
 */
const BILLBOARD = `
vec4 mvPosition = modelViewMatrix * vec4( transformed, 1.0 );
vec2 reach = ( uv - 0.5 ) * ${QUAD_REACH};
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
// Glows are moved towards the camera, so that walls don't cut them; those with a short normal go behind their figure.
  bool isBehind = length( normal ) > 0.2;
  mvPosition.xyz += toEye * ( isBehind ? -0.4 : abs( reach.x ) );
// Clipped below and at the sides, where floor and walls would cut the glow behind a figure.
  if ( isBehind ) reach = vec2( reach.x * 0.6, max( reach.y, -1.0 ) );
}
mvPosition.xyz += across * reach.x + along * reach.y;
vAirPlace = mvPosition.xyz;
gl_Position = projectionMatrix * mvPosition;
`;

/**
 * Soft edges. Fades near the camera, up to the distance in the vertex's opacity (16 metres at 0), and in front of the
 * player.
 */
const FADE_EDGES = `
float unseen = ( 1.0 - vColor.a ) * 16.0;
diffuseColor.rgb *= opacity;
diffuseColor.a = 1.0;
float rim = mix( 1.0 - length( vAir.xy ), 1.0 - vAir.x * vAir.x, vAir.z );
diffuseColor.rgb *= pow( max( 0.0, rim ), 2.6 ) * vAir.w * smoothstep( 0.3 + unseen, mix( 2.5, 7.0, vAir.z ) + unseen * 2.0, length( vAirPlace ) );
float isBefore = smoothstep( -1.0, -0.3, 0.5 * ( shown[0].z + shown[1].z ) - vAirDepth );
diffuseColor.rgb *= 1.0 - isBefore * ( 1.0 - smoothstep( 0.2, 0.5, besideFigure( vAirPlace, shown[0], shown[1] ).x ) );
`;

const VARYINGS = "varying vec4 vAir;\nvarying vec3 vAirPlace;\nvarying float vAirDepth;\nvoid main() {";

/** For glows around flames and shafts of light, which always face the camera. */
export function useGlowShader(material: MeshBasicMaterial, cutaway = { value: 0 }): MeshBasicMaterial {
  material.onBeforeCompile = (shader) => {
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": VARYINGS,
      "#include <project_vertex>": BILLBOARD,
    });
    shader.fragmentShader = changeShader(shader.fragmentShader, {
      "void main() {": VARYINGS,
      "#include <color_fragment>": `#include <color_fragment>\n${FADE_EDGES}`,
    });
    addCutaway(shader, cutaway, "vAirPlace", "diffuseColor.rgb");
  };
  material.customProgramCacheKey = () => "air";
  return material;
}
