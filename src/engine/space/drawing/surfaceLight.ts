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
import { OPENING, openRoundFigures, shown } from "./opening.ts";

/** Lamps that move or go on and off: they shine on everything. They come first among the library's lights. */
export const FREE_LAMPS = 2;

const LIGHTS = "#include <lights_fragment_begin>";
const LIGHTS_END = "#include <lights_fragment_end>";

/** Sun, moon and most lamps are in the surface's colours already. */
const freeLampsOnly = changeShader(ShaderChunk.lights_fragment_begin, {
  "#if ( NUM_DIR_LIGHTS > 0 )": "#if ( 0 > 0 )",
  "i < NUM_POINT_LIGHTS": `i < ${FREE_LAMPS}`,
});

/**
 * Light wraps softly round people, and reddens where it ends, as on skin; no half of a face is ever grey. What shines from
 * behind only catches on their edges.
 */
const softLight = changeShader(ShaderChunk.lights_phong_pars_fragment, {
  "float dotNL = saturate( dot( geometryNormal, directLight.direction ) );": `
  float facing = dot( geometryNormal, directLight.direction );
  float wrap = 0.55 * smoothstep( -0.3, 0.5, directLight.direction.z );
  float soft = saturate( ( facing + wrap ) / ( 1.0 + wrap ) );
  vec3 dotNL = mix( vec3( soft ), vec3( sqrt( soft ), soft, soft * soft * 0.6 + soft * 0.4 ), 0.5 * wrap );`,
});

/** Who stands in a fire isn't to turn white: no lamp shines brighter than from a little more than a metre away. */
const gentleLamps = changeShader(ShaderChunk.lights_pars_begin, {
  "pow( lightDistance, decayExponent ), 0.01": "pow( lightDistance, decayExponent ), 1.2",
});

/**
 * What keeps people readable in a dark room, all of it as strong as the room's own light: shadows in the colour of what they
 * fall on, a little light from beside the viewer's head, and the night that catches on edges. Hunters get less of it, and have
 * an edge light of their own.
 */
const rim = `
  vec3 toEye = normalize(vViewPosition);
  vec3 night = hemisphereLights[0].skyColor;
  float hunts = step(0.001, edgeLight.r + edgeLight.g + edgeLight.b);
  vec3 own = diffuseColor.rgb / max(0.02, max(diffuseColor.r, max(diffuseColor.g, diffuseColor.b)));
  reflectedLight.indirectDiffuse *= mix(vec3(1.0), 0.35 + 0.8 * own, 0.6);
  float seen = saturate((dot(normal, vec3(-0.38, 0.46, 0.8)) + 0.3) / 1.3);
  reflectedLight.directDiffuse += diffuseColor.rgb * night * vec3(1.5, 1.2, 0.85) * (seen * mix(0.9, 0.3, hunts));
  // Cloth that billows may look away from the eye all over: that is no edge.
  float edge = 1.0 - min(1.0, abs(dot(normal, toEye)));
  // Near by, narrower than a pixel, it would be a row of white dots.
  float isWide = max(1.0 - smoothstep(0.1, 0.45, fwidth(edge)), smoothstep(5.0, 9.0, length(vViewPosition)));
  float catches = isWide * smoothstep(0.5, 1.0, edge) * saturate(0.45 + 0.7 * normal.y + 0.35 * normal.x);
  reflectedLight.indirectDiffuse += night * vec3(0.75, 0.95, 1.35) * (0.25 + diffuseColor.rgb) * (catches * mix(3.2, 0.7, hunts));
  // It tells who comes from afar. Right before the camera it would make cloth look like glass.
  float aloof = mix(0.3, 1.6, smoothstep(2.5, 8.0, length(vViewPosition)));
  totalEmissiveRadiance += edgeLight * (aloof * pow(edge, 4.0)) * (0.7 + 0.3 * normal.y);
`;

/** Threads, pores and scuffs: painted cloth and skin have none of their own, and would shine like varnish. */
const weave = `
#include <specularmap_fragment>
#ifdef USE_MAP
float worn = texture2D( grime, vMapUv * 11.0 ).r;
diffuseColor.rgb *= 0.95 + 0.09 * worn;
specularStrength *= 0.35 + worn;
#endif
`;

/** A lamp that comes by also shows what lies in the dark, where the baked colours are nearly black. */
const awake = `
#if defined( USE_COLOR ) || defined( USE_COLOR_ALPHA )
  material.diffuseColor *= 0.4 / max(0.04, max(vColor.r, max(vColor.g, vColor.b)));
#endif
`;

/** A little light from beside the viewer's head: a wall at hand that fills the picture is to read as stone or boards in the dark, too. */
const AT_HAND = "0.35 * (1.0 - smoothstep(0.6, 3.2, length(vViewPosition)))";

/** Each triangle takes its dirt from one side: where that changed within one, a line of bright pixels would run down round pillars. */
const BAKED_VARYINGS =
  "varying vec3 vDirtPlace;\nflat varying float vDirtLevel;\nvarying vec3 vBeacon;\nvarying vec3 vLightWay;\nvarying float vFirm;\nvoid main() {";
/** Metres of the world: dirt doesn't end at the seams of stones. */
const dirtPlace = `
vDirtPlace = ( modelMatrix * vec4( transformed, 1.0 ) ).xyz;
vDirtLevel = abs( normal.y );
vFirm = _light_way.w;
`;

/**
 * Large stains, and small ones within them; darker and browner than the stone. The same picture, much smaller, is the grain that
 * stone and wood have when one stands right before them: lit from above, like the rest. It runs on round pillars and statues: else each
 * of their faces would have a shade of its own, like folded paper.
 */
const dirt = `
vec2 dirtAt = vDirtLevel > 0.9 ? vDirtPlace.xz : vec2( vDirtPlace.x + vDirtPlace.z, vDirtPlace.y );
float stains = texture2D( grime, dirtAt * 0.09 ).r * 0.65 + texture2D( grime, dirtAt * vec2( 0.43, 0.31 ) ).r * 0.35;
diffuseColor.rgb *= mix( vec3( 0.52, 0.48, 0.44 ), vec3( 1.18 ), smoothstep( 0.12, 0.66, stains ) );
if ( showsRelief ) {
  vec2 grainAt = dirtAt * 3.7;
  float grain = texture2D( grime, grainAt ).r;
  diffuseColor.rgb *= 1.0 + ( grain - 0.55 ) * 0.3 + ( grain - texture2D( grime, grainAt + vec2( -0.012, 0.02 ) ).r ) * 0.9;
}
`;

/** Pieces of the castle that thin out; softly towards the rest of a wall, which never does. What goes wholly does so before the player, not beyond. What is half gone shines a little (`ghost`): a dark cupboard would be nothing but shade. */
const OPEN_PIECE = `
float ghost = 0.0;
#ifndef OPAQUE
if (opacity < 1.0) {
  ghost = opening(-vViewPosition, 1.0 - opacity, 2.6 + smoothstep(0.0, 0.12, opacity));
  ghost = max(ghost, smoothstep(0.88, 1.0, 1.0 - opacity) * (1.0 - beyondPlayer(vec3(0.0, 0.0, 0.5) - vViewPosition))) * (1.0 - smoothstep(0.3, 1.0, vFirm));
  diffuseColor.a = 1.0 - ghost;
  // What has gone hides nothing: a banner would leave its hole in the wall behind it.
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

/** Makes a material take its own colours for the light that falls on it, and wear relief and a second layer of dirt. */
export function takeBakedLight(material: MeshLambertMaterial, relief: { value: Texture }): MeshLambertMaterial {
  const changes = {
    "void main() {": `uniform sampler2D grime;\n${RELIEF_UNIFORMS}${OPENING}${BAKED_VARYINGS}`,
    "#include <color_fragment>": `#include <color_fragment>${dirt}${OPEN_PIECE}`,
    "#include <normal_fragment_maps>": BEND_TO_RELIEF,
    [LIGHTS]: awake + freeLampsOnly,
    [LIGHTS_END]: `reflectedLight.indirectDiffuse = diffuseColor.rgb * reliefShare + vColor.rgb * mirrored + material.diffuseColor * (vBeacon + ${AT_HAND} + 1.6 * ghost * (1.0 - ghost));`,
  };
  patch(material, "baked", changes, (shader) => {
    assign(shader.uniforms, { grime: { value: grime() }, beaconLight, relief, showsRelief, shown });
    shader.vertexShader = changeShader(shader.vertexShader, {
      "void main() {": `uniform vec3 beaconLight[${beaconLight.value.length}];\nattribute vec4 _light_way;\n${BAKED_VARYINGS}`,
      "#include <color_vertex>": `#include <color_vertex>${READ_BEACON}`,
      "#include <project_vertex>": `#include <project_vertex>${dirtPlace}${READ_LIGHT_WAY}`,
    });
    return true;
  });
  return material;
}

/** For the pass that draws only the depth of such a surface while it thins out. */
export function takeBakedDepth(material: MeshBasicMaterial): MeshBasicMaterial {
  const varyings = "varying vec3 vViewPosition;\nvarying float vFirm;\nvoid main() {";
  const changes = {
    "void main() {": `${OPENING}${varyings}`,
    "#include <color_fragment>": `#include <color_fragment>${OPEN_PIECE}`,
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

/** `edgeLight` may change at any time, and so may `lens`: see `Material3D.lens`. */
export function catchRimLight(material: MeshPhongMaterial, edgeLight: Color, lens = { value: 0 }): MeshPhongMaterial {
  const changes = {
    [LIGHTS_END]: LIGHTS_END + rim,
    "void main() {": "uniform sampler2D grime;\nuniform vec3 edgeLight;\nvoid main() {",
    "#include <specularmap_fragment>": weave,
    "#include <lights_pars_begin>": gentleLamps,
    "#include <lights_phong_pars_fragment>": softLight,
  };
  patch(material, "rim", changes, (shader) => {
    if (!shader.skinning) {
      openRoundFigures(shader, lens);
      return false;
    }
    assign(shader.uniforms, { grime: { value: grime() }, edgeLight: { value: edgeLight } });
    return true;
  });
  return material;
}
