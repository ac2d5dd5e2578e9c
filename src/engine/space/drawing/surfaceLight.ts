import {
  type Color,
  type Material,
  type MeshBasicMaterial,
  type MeshLambertMaterial,
  type MeshPhongMaterial,
  ShaderChunk,
  type Texture,
} from "three";
import { assign } from "../../base/assign.ts";
import { beaconLight, READ_BEACON } from "./beaconLight.ts";
import { changeShader } from "./changeShader.ts";
import { grime } from "./grime.ts";
import { BEND_TO_RELIEF, READ_LIGHT_WAY, RELIEF_UNIFORMS, showsRelief } from "./relief.ts";
import { CUTAWAY, addCutaway, shown } from "./cutaway.ts";

/** Number of lamps that move or switch, and light everything. The first of the library's lights. */
export const FREE_LAMPS = 2;

const LIGHTS = "#include <lights_fragment_begin>";
const LIGHTS_END = "#include <lights_fragment_end>";

/** For baked surfaces, whose colours contain the light of sun, moon and most lamps. */
const FREE_LAMPS_ONLY = changeShader(ShaderChunk.lights_fragment_begin, {
  "#if ( NUM_DIR_LIGHTS > 0 )": "#if ( 0 > 0 )",
  "i < NUM_POINT_LIGHTS": `i < ${FREE_LAMPS}`,
});

/** Wrapped diffuse light with a red terminator, as on skin. Light from behind only reaches the edges. */
const SOFT_LIGHT = changeShader(ShaderChunk.lights_phong_pars_fragment, {
  "float dotNL = saturate( dot( geometryNormal, directLight.direction ) );": `
  float facing = dot( geometryNormal, directLight.direction );
  float wrap = 0.55 * smoothstep( -0.3, 0.5, directLight.direction.z );
  float soft = saturate( ( facing + wrap ) / ( 1.0 + wrap ) );
  vec3 dotNL = mix( vec3( soft ), vec3( sqrt( soft ), soft, soft * soft * 0.6 + soft * 0.4 ), 0.5 * wrap );`,
});

/** Limits the light within about a metre of a lamp, so that figures in a fire don't turn white. */
const LIMITED_LAMPS = changeShader(ShaderChunk.lights_pars_begin, {
  "pow( lightDistance, decayExponent ), 0.01": "pow( lightDistance, decayExponent ), 1.2",
});

/**
 * Light that makes figures readable in dark rooms, as strong as the ambient light: tinted shadows, a weak light from
 * the camera, and rim light. Hunters get less of it, and have an `edgeLight` of their own.
 */
const FIGURE_LIGHT = `
  vec3 toEye = normalize(vViewPosition);
  vec3 night = hemisphereLights[0].skyColor;
  float hunts = step(0.001, edgeLight.r + edgeLight.g + edgeLight.b);
  vec3 own = diffuseColor.rgb / max(0.02, max(diffuseColor.r, max(diffuseColor.g, diffuseColor.b)));
  reflectedLight.indirectDiffuse *= mix(vec3(1.0), 0.35 + 0.8 * own, 0.6);
  float seen = saturate((dot(normal, vec3(-0.38, 0.46, 0.8)) + 0.3) / 1.3);
  reflectedLight.directDiffuse += diffuseColor.rgb * night * vec3(1.5, 1.2, 0.85) * (seen * mix(0.9, 0.3, hunts));
// Absolute value, since cloth may face away from the camera.
  float edge = 1.0 - min(1.0, abs(dot(normal, toEye)));
// Hides edges narrower than a pixel in near figures.
  float isWide = max(1.0 - smoothstep(0.1, 0.45, fwidth(edge)), smoothstep(5.0, 9.0, length(vViewPosition)));
  float catches = isWide * smoothstep(0.5, 1.0, edge) * saturate(0.45 + 0.7 * normal.y + 0.35 * normal.x);
  reflectedLight.indirectDiffuse += night * vec3(0.75, 0.95, 1.35) * (0.25 + diffuseColor.rgb) * (catches * mix(3.2, 0.7, hunts));
// Weaker near the camera, where cloth would look like glass.
  float aloof = mix(0.3, 1.6, smoothstep(2.5, 8.0, length(vViewPosition)));
  totalEmissiveRadiance += edgeLight * (aloof * pow(edge, 4.0)) * (0.7 + 0.3 * normal.y);
  // The outline of a figure that one looks through stays.
  diffuseColor.a *= 1.0 - cutaway * (1.0 - smoothstep(0.2, 0.7, edge));
`;

/** Fine grain of cloth and skin, which also breaks up highlights. */
const FABRIC_GRAIN = `
#include <specularmap_fragment>
#ifdef USE_MAP
float worn = texture2D( grime, vMapUv * 11.0 ).r;
diffuseColor.rgb *= 0.95 + 0.09 * worn;
specularStrength *= 0.35 + worn;
#endif
`;

/** Minimum brightness of baked colours under a moving lamp. */
const MIN_ALBEDO = `
#if defined( USE_COLOR ) || defined( USE_COLOR_ALPHA )
  material.diffuseColor *= 0.4 / max(0.04, max(vColor.r, max(vColor.g, vColor.b)));
#endif
`;

/** Weak light from the camera, so that near walls are readable in the dark. */
const CAMERA_LIGHT = "0.35 * (1.0 - smoothstep(0.6, 3.2, length(vViewPosition)))";

/** The provoking vertex decides the plane of the dirt for a whole triangle, which avoids seams on pillars. */
const BAKED_VARYINGS =
  "varying vec3 vDirtPlace;\nflat varying float vDirtLevel;\nvarying vec3 vBeacon;\nvarying vec3 vLightWay;\nvarying float vFirm;\nvoid main() {";
/** Dirt is projected in world space, so that it crosses the seams of stones. */
const DIRT_POSITION = `
vDirtPlace = ( modelMatrix * vec4( transformed, 1.0 ) ).xyz;
vDirtLevel = abs( normal.y );
vFirm = _light_way.w;
`;

/** Stains in two sizes, and near the camera a fine grain that looks lit from above. */
const DIRT = `
vec2 dirtAt = vDirtLevel > 0.9 ? vDirtPlace.xz : vec2( vDirtPlace.x + vDirtPlace.z, vDirtPlace.y );
float stains = texture2D( grime, dirtAt * 0.09 ).r * 0.65 + texture2D( grime, dirtAt * vec2( 0.43, 0.31 ) ).r * 0.35;
diffuseColor.rgb *= mix( vec3( 0.52, 0.48, 0.44 ), vec3( 1.18 ), smoothstep( 0.12, 0.66, stains ) );
if ( showsRelief ) {
  vec2 grainAt = dirtAt * 3.7;
  float grain = texture2D( grime, grainAt ).r;
  diffuseColor.rgb *= 1.0 + ( grain - 0.55 ) * 0.3 + ( grain - texture2D( grime, grainAt + vec2( -0.012, 0.02 ) ).r ) * 0.9;
}
`;

/**
 * Cutaway for pieces of the castle. Fully hidden ones vanish only in front of the player. Half transparent parts glow a
 * little (`ghost`).
 */
const CUT_PIECE = `
float ghost = 0.0;
#ifndef OPAQUE
if (opacity < 1.0) {
  ghost = cutawayAt(-vViewPosition, 1.0 - opacity, 2.6 + smoothstep(0.0, 0.12, opacity));
  ghost = max(ghost, smoothstep(0.88, 1.0, 1.0 - opacity) * (1.0 - beyondPlayer(vec3(0.0, 0.0, 0.5) - vViewPosition))) * (1.0 - smoothstep(0.3, 1.0, vFirm));
  diffuseColor.a = 1.0 - ghost;
// Invisible pixels mustn't write depth.
  if (diffuseColor.a < 0.04) discard;
}
#endif
`;

type Shader = Parameters<Material["onBeforeCompile"]>[0];

function patch(
  material: Material,
  name: string,
  changes: Readonly<Record<string, string>>,
  when: (shader: Shader) => boolean = () => true,
): void {
  material.onBeforeCompile = (shader) => {
    if (when(shader)) shader.fragmentShader = changeShader(shader.fragmentShader, changes);
  };
  material.customProgramCacheKey = () => name;
}

/** For surfaces with baked light: adds relief, dirt, beacons and moving lamps. */
export function useBakedLightShader(material: MeshLambertMaterial, relief: { value: Texture }): MeshLambertMaterial {
  const changes = {
    "void main() {": `uniform sampler2D grime;\n${RELIEF_UNIFORMS}${CUTAWAY}${BAKED_VARYINGS}`,
    "#include <color_fragment>": `#include <color_fragment>${DIRT}${CUT_PIECE}`,
    "#include <normal_fragment_maps>": BEND_TO_RELIEF,
    [LIGHTS]: MIN_ALBEDO + FREE_LAMPS_ONLY,
    [LIGHTS_END]: `reflectedLight.indirectDiffuse = diffuseColor.rgb * reliefShare + vColor.rgb * mirrored + material.diffuseColor * (vBeacon + ${CAMERA_LIGHT} + 1.6 * ghost * (1.0 - ghost));`,
  };
  patch(material, "baked", changes, (shader) => {
    assign(shader.uniforms, { grime: { value: grime() }, beaconLight, relief, showsRelief, shown });
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": `uniform vec3 beaconLight[${beaconLight.value.length}];\nattribute vec4 _light_way;\n${BAKED_VARYINGS}`,
      "#include <color_vertex>": `#include <color_vertex>${READ_BEACON}`,
      "#include <project_vertex>": `#include <project_vertex>${DIRT_POSITION}${READ_LIGHT_WAY}`,
    });
    return true;
  });
  return material;
}

/** For the depth pass of such a surface while it is transparent. */
export function useBakedDepthShader(material: MeshBasicMaterial): MeshBasicMaterial {
  const varyings = "varying vec3 vViewPosition;\nvarying float vFirm;\nvoid main() {";
  const changes = {
    "void main() {": `${CUTAWAY}${varyings}`,
    "#include <color_fragment>": `#include <color_fragment>${CUT_PIECE}`,
  };
  patch(material, "baked depth", changes, (shader) => {
    assign(shader.uniforms, { shown });
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": `attribute vec4 _light_way;\n${varyings}`,
      "#include <project_vertex>": "#include <project_vertex>\nvViewPosition = -mvPosition.xyz;\nvFirm = _light_way.w;",
    });
    return true;
  });
  return material;
}

/** For figures and other things that lamps light. `edgeLight` and `cutaway` may change at any time. */
export function useFigureShader(
  material: MeshPhongMaterial,
  edgeLight: Color,
  cutaway = { value: 0 },
): MeshPhongMaterial {
  const changes = {
    [LIGHTS_END]: LIGHTS_END + FIGURE_LIGHT,
    "void main() {": "uniform sampler2D grime;\nuniform vec3 edgeLight;\nuniform float cutaway;\nvoid main() {",
    "#include <specularmap_fragment>": FABRIC_GRAIN,
    "#include <lights_pars_begin>": LIMITED_LAMPS,
    "#include <lights_phong_pars_fragment>": SOFT_LIGHT,
  };
  patch(material, "FIGURE_LIGHT", changes, (shader) => {
    if (!shader.skinning) {
      addCutaway(shader, cutaway);
      return false;
    }
    assign(shader.uniforms, { grime: { value: grime() }, edgeLight: { value: edgeLight }, cutaway });
    return true;
  });
  return material;
}
