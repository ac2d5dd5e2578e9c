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
import { copySkinned } from "./passMeshes.ts";
import { setDrawStates } from "./drawStates.ts";
import type { Sight } from "./Sight.ts";
import { followObject } from "./followObject.ts";

const MAX_SHADOWS = 3;
/** Distance from the camera up to which figures throw shadows, in metres. */
const MAX_DISTANCE = 16;
/** Distance before that in which the shadow fades, in metres. */
const FADE_DISTANCE = 4;
/** Radius around a figure's feet that contains its shadow, in metres. */
const SHADOW_RADIUS = 5;
/** Radius that contains most of its body, in metres. */
const BODY_RADIUS = 1;
/** Height above the floor in metres, so that carpets don't cover it. */
const FLOOR_OFFSET = 0.03;
/** Lamps nearer than this belong to the figure itself, in metres. */
const MIN_LAMP_DISTANCE = 0.8;
/** Strength of all other light in a room. */
const AMBIENT_LIGHT = 0.25;
/** Darkest shadow, as a share of the light on the floor. */
const MAX_DARKNESS = 0.62;
/** Shadows fainter than this aren't drawn. */
const MIN_DARKNESS = 0.03;

/** Projects the body onto the floor, away from the lamp. The shadow is at most twice as long as the body is high. */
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
  gl_Position = projectionMatrix * viewMatrix * vec4(place.x, ground + ${FLOOR_OFFSET}, place.z, 1.0);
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
  // The stencil draws each pixel only once, so overlapping limbs don't darken the shadow.
  assign(material, { stencilWrite: true, stencilFunc: EqualStencilFunc, stencilZPass: IncrementStencilOp });
  assign(material, { polygonOffset: true, polygonOffsetFactor: -2, polygonOffsetUnits: -2 });
  const shadow = followObject(copySkinned(body, material), body);
  shadow.renderOrder = RenderQueue.cutout;
  shadows.set(body, shadow);
  return shadow;
}

const feet = new Vector3();
const hipsPlace = new Vector3();
const bounds = new Sphere();
const lampPlace = new Vector3();
const strongest = new Vector3();

/** Writes the position of the strongest lamp at a place. Returns how much it outshines the second one, from 0 to 1. */
function strongestLamp(lamps: Iterable<PointLight3D>, place: Vector3, out: Vector3): number {
  let [first, second] = [0, 0];
  for (const lamp of lamps) {
    lampPlace.setFromMatrixPosition(lamp.object.matrixWorld);
    const distance = lampPlace.distanceTo(place);
    if (distance > lamp.range || distance < MIN_LAMP_DISTANCE) continue;
    const power = (lamp.strength * (1 - (distance / lamp.range) ** 2) ** 2) / (0.6 + 0.35 * distance * distance);
    if (power > first) {
      [first, second] = [power, first];
      out.copy(lampPlace);
    } else second = Math.max(second, power);
  }
  return (first - second) / (first + AMBIENT_LIGHT);
}

/** Shadows that figures throw on the floor. They fade where two lamps are equally strong, before they change sides. */
export class ThrownShadows {
  visible: SkinnedMesh[] = [];

  /** Called after all nodes have their world matrices. `on`: requires a stencil buffer. */
  update(scene: Scene3D, eye: Vector3, sight: Sight, on: boolean): void {
    this.visible = [];
    if (!on || scene.pointLights.size === 0) return;
    const figures: { renderer: SkinnedMeshRenderer; distance: number }[] = [];
    for (const renderer of scene.figures) {
      if (!renderer.castShadow || renderer.sharedMaterial.renderMode === "transparent") continue;
      const distance = renderer.node.transform.readPosition(feet).distanceTo(eye);
      const isSeen =
        distance < MAX_DISTANCE &&
        sight.isInView(bounds.set(feet, SHADOW_RADIUS)) &&
        !sight.isBehindWalls(bounds.set(feet, BODY_RADIUS));
      if (isSeen) figures.push({ renderer, distance });
    }
    const nearest = figures.sort((a, b) => a.distance - b.distance).slice(0, MAX_SHADOWS);
    for (const { renderer, distance } of nearest)
      this.castShadow(renderer, scene, Math.min(1, (MAX_DISTANCE - distance) / FADE_DISTANCE));
  }

  private castShadow({ hips, parts, node }: SkinnedMeshRenderer, scene: Scene3D, share: number): void {
    if (!hips) return;
    hipsPlace.setFromMatrixPosition(hips.matrixWorld);
    const dark = MAX_DARKNESS * share * strongestLamp(scene.pointLights, hipsPlace, strongest);
    if (dark <= MIN_DARKNESS) return;
    const ground = node.transform.readPosition(feet).y;
    for (const part of parts) {
      const shadow = shadows.get(part) ?? makeShadow(part as SkinnedMesh);
      const { uniforms } = shadow.material as ShaderMaterial;
      (uniforms.lamp.value as Vector3).copy(strongest);
      uniforms.dark.value = dark;
      uniforms.ground.value = ground;
      this.visible.push(shadow);
    }
  }
}
