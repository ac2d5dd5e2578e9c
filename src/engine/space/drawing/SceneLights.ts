import { Color, DirectionalLight, HemisphereLight, type Object3D, PointLight, Vector3 } from "three";
import type { PointLight3D } from "../PointLight3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import type { Transform } from "../Transform.ts";
import { beaconLight } from "./beaconLight.ts";
import { ReusedList } from "./ReusedList.ts";
import { setScreenColour } from "./setScreenColour.ts";
import { FREE_LAMPS } from "./surfaceLight.ts";

/** Lamps whose light is baked into the walls; they only light what moves. Few, for the speed of phones. */
const BAKED_LAMPS = 3;
/** Distance in front of the camera of the point whose nearest lamps are drawn, in metres. */
const FOCUS_DISTANCE = 3;
/** Distance over which a lamp fades before another one replaces it, in metres. */
const FADE_DISTANCE = 3;
/** Weaker lamps are ignored. */
const MIN_STRENGTH = 0.02;
/** Intensity at which the library shows a surface in its own colour. */
const LIGHT_SCALE = Math.PI;
/** Largest distance between a beacon and its lamp, in metres. */
const BEACON_RADIUS = 0.6;

/** Colour of the ambient light from below, relative to the one from above. */
const GROUND_TINT = new Color(0.78, 0.58, 0.48);

/** A lamp of the scene. */
interface Source {
  lamp: PointLight3D;
  place: Vector3;
  /** Distance from the focus to the edge of its light, in metres. */
  distance: number;
  /** Index of the beacon that it lights, or -1. */
  beacon: number;
}

/** The nearest few, sorted. */
function nearest(sources: readonly Source[], most: number): Source[] {
  const near: Source[] = [];
  for (const source of sources) {
    let place = near.length;
    while (place > 0 && near[place - 1].distance > source.distance) place -= 1;
    for (let behind = Math.min(near.length, most - 1); behind > place; behind--) near[behind] = near[behind - 1];
    if (place < most) near[place] = source;
  }
  return near;
}

/** Sets the library's lamps to the nearest ones of the scene, which fade before they change. */
function light(lamps: readonly PointLight[], sources: readonly Source[]): void {
  const near = nearest(sources, lamps.length + 1);
  const end = near[lamps.length]?.distance ?? Infinity;
  lamps.forEach((lamp, i) => {
    lamp.intensity = 0;
    const entry = near[i];
    if (!entry) return;
    const { color, strength, range, decay } = entry.lamp;
    lamp.intensity = strength * Math.min(1, (end - entry.distance) / FADE_DISTANCE) * LIGHT_SCALE;
    setScreenColour(lamp.color, color);
    lamp.position.copy(entry.place);
    lamp.distance = range;
    lamp.decay = decay;
  });
}

/** The library's lights for a scene. Their number rarely changes, since that recompiles all shaders. */
export class SceneLights {
  private readonly ambient = new HemisphereLight();
  private readonly suns: DirectionalLight[] = [];
  private readonly lamps: PointLight[] = [];
  private readonly sources = new WeakMap<PointLight3D, Source>();
  /** Sources that shine in this frame. */
  private readonly free = new ReusedList<Source>();
  private readonly baked = new ReusedList<Source>();
  /** The lights as objects of the library. */
  objects: readonly Object3D[] = [this.ambient];

  constructor(private readonly scene: Scene3D) {}

  /** Called after all nodes have their world matrices. */
  update({ position, forward }: Transform): void {
    const focus = position.addScaledVector(forward, FOCUS_DISTANCE);
    setScreenColour(this.ambient.color, this.scene.ambientColor);
    this.ambient.groundColor.copy(this.ambient.color).multiply(GROUND_TINT);
    this.ambient.intensity = LIGHT_SCALE;
    this.updateSuns();
    this.free.restart();
    this.baked.restart();
    for (const lamp of this.scene.pointLights) {
      if (lamp.strength <= MIN_STRENGTH) continue;
      const source = this.sourceOf(lamp);
      source.place.setFromMatrixPosition(lamp.object.matrixWorld);
      source.distance = source.place.distanceTo(focus) - lamp.range;
      (lamp.baked ? this.baked : this.free).add(source);
    }
    const [free, baked] = [this.free.finish(), this.baked.finish()];
    this.updateLamps(free, baked);
    this.updateBeacons(baked);
    for (const light of this.objects) light.updateMatrixWorld();
  }

  private sourceOf(lamp: PointLight3D): Source {
    let source = this.sources.get(lamp);
    if (source) return source;
    const place = new Vector3().setFromMatrixPosition(lamp.object.matrixWorld);
    const beacon = this.scene.beacons.findIndex((at) => at.distanceToSquared(place) < BEACON_RADIUS * BEACON_RADIUS);
    this.sources.set(lamp, (source = { lamp, place, distance: 0, beacon }));
    return source;
  }

  private updateSuns(): void {
    const lights = [...this.scene.directionalLights];
    while (this.suns.length < lights.length) this.add(this.suns, new DirectionalLight());
    this.suns.forEach((sun, i) => {
      const source = lights[i];
      sun.intensity = source ? source.intensity * LIGHT_SCALE : 0;
      if (!source) return;
      setScreenColour(sun.color, source.color);
      sun.position.copy(source.transform.forward).negate();
    });
  }

  private add<T extends Object3D>(kind: T[], light: T): void {
    kind.push(light);
    this.objects = [this.ambient, ...this.suns, ...this.lamps];
  }

  private updateBeacons(baked: readonly Source[]): void {
    for (const colour of beaconLight.value) colour.setScalar(0);
    // The first of several lamps at a beacon counts.
    for (let i = baked.length - 1; i >= 0; i--) {
      const { lamp, beacon } = baked[i];
      if (beacon >= 0) setScreenColour(beaconLight.value[beacon], lamp.color).multiplyScalar(lamp.strength);
    }
  }

  private updateLamps(free: readonly Source[], baked: readonly Source[]): void {
    if (!this.scene.pointLights.size && !this.lamps.length) return;
    while (this.lamps.length < FREE_LAMPS + BAKED_LAMPS) this.add(this.lamps, new PointLight());
    light(this.lamps.slice(0, FREE_LAMPS), free);
    light(this.lamps.slice(FREE_LAMPS), baked);
  }
}
