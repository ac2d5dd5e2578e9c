import {
  EqualStencilFunc,
  IncrementStencilOp,
  type Object3D,
  ShaderMaterial,
  type SkinnedMesh,
  Sphere,
  Vector3,
} from "three";
import { assign } from "../../base/assign.ts";
import { RenderQueue } from "../Material3D.ts";
import type { PointLight3D } from "../PointLight3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import type { SkinnedMeshRenderer } from "../SkinnedMeshRenderer.ts";
import { copySkinned } from "./dressMesh.ts";
import { setDrawStates } from "./drawStates.ts";
import type { Sight } from "./Sight.ts";
import { standAt } from "./standAt.ts";

/** The most figures that throw one, how far from the eye, and over which stretch before that it fades (metres). */
const MOST = 3;
const FAR = 16;
const FADE = 4;
/** Metres from a figure's feet within which all of its shadow lies, and most of itself. */
const REACH = 5;
const BODY = 1;
/** Metres over the floor, so that carpets don't cover it. */
const LIFT = 0.03;
/** A lamp so near to a figure is its own. */
const OWN_LAMP = 0.8;
/** What all other light of a room counts for. */
const NIGHT = 0.25;
/** Share of the floor's light that a shadow takes at the most, and from which on it is seen at all. */
const DARKEST = 0.62;
const FAINTEST = 0.03;

/** Lays the body on the floor, away from the lamp; a low lamp makes it at most twice as long as it is high. */
const VERTEX = `
#include <common>
#include <skinning_pars_vertex>
uniform vec3 lamp;
uniform float ground;
varying float vHigh;
void main() {
  #include <skinbase_vertex>
  #include <begin_vertex>
  #include <skinning_vertex>
  vec3 place = (modelMatrix * vec4(transformed, 1.0)).xyz;
  vec3 way = place - lamp;
  float down = max(-way.y, 0.5 * length(way.xz));
  vHigh = max(place.y - ground, 0.0);
  place.xz += way.xz / max(down, 0.05) * vHigh;
  gl_Position = projectionMatrix * viewMatrix * vec4(place.x, ground + ${LIFT}, place.z, 1.0);
}`;

const FRAGMENT = `
uniform float dark;
varying float vHigh;
void main() {
  gl_FragColor = vec4(0.0, 0.0, 0.0, dark * (1.0 - 0.85 * smoothstep(0.1, 2.2, vHigh)));
}`;

const shadows = new WeakMap<Object3D, SkinnedMesh>();

function makeShadow(body: SkinnedMesh): SkinnedMesh {
  const uniforms = { lamp: { value: new Vector3() }, ground: { value: 0 }, dark: { value: 0 } };
  const material = new ShaderMaterial({
    vertexShader: VERTEX,
    fragmentShader: FRAGMENT,
    uniforms,
    transparent: true,
    toneMapped: false,
  });
  setDrawStates(material, { blend: true, depthWrite: false, cull: "none" });
  // Arms before the body don't make it darker.
  assign(material, { stencilWrite: true, stencilFunc: EqualStencilFunc, stencilZPass: IncrementStencilOp });
  assign(material, { polygonOffset: true, polygonOffsetFactor: -2, polygonOffsetUnits: -2 });
  const shadow = standAt(copySkinned(body, material), body);
  shadow.renderOrder = RenderQueue.cutout;
  shadows.set(body, shadow);
  return shadow;
}

const feet = new Vector3();
const hipsPlace = new Vector3();
const around = new Sphere();
const lampPlace = new Vector3();
const strongest = new Vector3();

/** Writes where the lamp stands that shines most on a place, and returns how much it outshines the next one: 0 to 1. */
function strongestLamp(lamps: Iterable<PointLight3D>, place: Vector3, out: Vector3): number {
  let [first, second] = [0, 0];
  for (const lamp of lamps) {
    lampPlace.setFromMatrixPosition(lamp.object.matrixWorld);
    const distance = lampPlace.distanceTo(place);
    if (distance > lamp.range || distance < OWN_LAMP) continue;
    const power = (lamp.strength * (1 - (distance / lamp.range) ** 2) ** 2) / (0.6 + 0.35 * distance * distance);
    if (power > first) {
      [first, second] = [power, first];
      out.copy(lampPlace);
    } else second = Math.max(second, power);
  }
  return (first - second) / (first + NIGHT);
}

/**
 * The shadows that figures throw on the floor. Where two lamps are equally strong there is none, so that it fades before
 * it changes sides.
 */
export class ThrownShadows {
  shown: SkinnedMesh[] = [];

  /** All that stands in the scene has been placed. `on`: needs a picture with a stencil. */
  update(scene: Scene3D, eye: Vector3, sight: Sight, on: boolean): void {
    this.shown = [];
    if (!on || scene.pointLights.size === 0) return;
    const figures: { renderer: SkinnedMeshRenderer; distance: number }[] = [];
    for (const renderer of scene.figures) {
      if (!renderer.castShadow || renderer.sharedMaterial.renderMode === "transparent") continue;
      const distance = renderer.node.transform.readPosition(feet).distanceTo(eye);
      const isSeen =
        distance < FAR && sight.isInView(around.set(feet, REACH)) && !sight.isBehindWalls(around.set(feet, BODY));
      if (isSeen) figures.push({ renderer, distance });
    }
    const nearest = figures.sort((a, b) => a.distance - b.distance).slice(0, MOST);
    for (const { renderer, distance } of nearest) this.throw(renderer, scene, Math.min(1, (FAR - distance) / FADE));
  }

  private throw({ hips, parts, node }: SkinnedMeshRenderer, scene: Scene3D, share: number): void {
    if (!hips) return;
    hipsPlace.setFromMatrixPosition(hips.matrixWorld);
    const dark = DARKEST * share * strongestLamp(scene.pointLights, hipsPlace, strongest);
    if (dark <= FAINTEST) return;
    const ground = node.transform.readPosition(feet).y;
    for (const part of parts) {
      const shadow = shadows.get(part) ?? makeShadow(part as SkinnedMesh);
      const { uniforms } = shadow.material as ShaderMaterial;
      (uniforms.lamp.value as Vector3).copy(strongest);
      uniforms.dark.value = dark;
      uniforms.ground.value = ground;
      this.shown.push(shadow);
    }
  }
}
