import { Color, DirectionalLight, HemisphereLight, type Object3D, PointLight, Vector3 } from "three";
import type { PointLight3D } from "../PointLight3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import type { Transform } from "../Transform.ts";
import { beaconLight } from "./beaconLight.ts";
import { RefilledList } from "./RefilledList.ts";
import { setScreenColour } from "./setScreenColour.ts";
import { FREE_LAMPS } from "./surfaceLight.ts";

/** Lamps whose light is baked into the walls: these only shine on what moves. More would be too slow for phones. */
const BAKED_LAMPS = 3;
/** Metres before the camera: lamps near this place matter most. */
const FOCUS = 3;
/** A lamp fades over this many metres before another one takes its place. */
const FADE = 3;
/** Weaker ones take no place from others. */
const FAINT = 0.02;
/** The library counts light so that this much shows a surface in its own colour. */
const FULL = Math.PI;
/** Metres between a beacon's place and its lamp, which moves with its model. */
const NEAR = 0.6;

/** What is left of the night's light when it comes from below. */
const BOUNCE = new Color(0.78, 0.58, 0.48);

/** A lamp of the scene, which may have more than a hundred. */
interface Source {
  lamp: PointLight3D;
  place: Vector3;
  /** Metres from the eye to where its light begins. */
  distance: number;
  /** The place of the beacon that it lights, or -1. */
  beacon: number;
}

/** The few that are nearest, in their order: sorting them all would take longer than drawing their light. */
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

/** Gives the library's lamps to those that are nearest to the eye, and fades them before they change. */
function light(lamps: readonly PointLight[], sources: readonly Source[]): void {
  const near = nearest(sources, lamps.length + 1);
  const end = near[lamps.length]?.distance ?? Infinity;
  lamps.forEach((lamp, i) => {
    lamp.intensity = 0;
    const entry = near[i];
    if (!entry) return;
    const { color, strength, range, decay } = entry.lamp;
    lamp.intensity = strength * Math.min(1, (end - entry.distance) / FADE) * FULL;
    setScreenColour(lamp.color, color);
    lamp.position.copy(entry.place);
    lamp.distance = range;
    lamp.decay = decay;
  });
}

/**
 * The library's lights for one scene. Their number hardly ever changes, since every change makes the library
 * build all shaders again.
 */
export class SceneLights {
  private readonly ambient = new HemisphereLight();
  private readonly suns: DirectionalLight[] = [];
  private readonly lamps: PointLight[] = [];
  private readonly sources = new WeakMap<PointLight3D, Source>();
  /** Those that shine in this picture. */
  private readonly free = new RefilledList<Source>();
  private readonly baked = new RefilledList<Source>();
  /** The library's. */
  objects: readonly Object3D[] = [this.ambient];

  constructor(private readonly scene: Scene3D) {}

  /** All that stands in the scene has been placed. */
  update({ position, forward }: Transform): void {
    const focus = position.addScaledVector(forward, FOCUS);
    setScreenColour(this.ambient.color, this.scene.ambientColor);
    // Floors and carpets throw back the warmer part of it.
    this.ambient.groundColor.copy(this.ambient.color).multiply(BOUNCE);
    this.ambient.intensity = FULL;
    this.updateSuns();
    this.free.restart();
    this.baked.restart();
    for (const lamp of this.scene.pointLights) {
      if (lamp.strength <= FAINT) continue;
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
    const beacon = this.scene.beacons.findIndex((at) => at.distanceToSquared(place) < NEAR * NEAR);
    this.sources.set(lamp, (source = { lamp, place, distance: 0, beacon }));
    return source;
  }

  private updateSuns(): void {
    const lights = [...this.scene.directionalLights];
    while (this.suns.length < lights.length) this.add(this.suns, new DirectionalLight());
    this.suns.forEach((sun, i) => {
      const source = lights[i];
      sun.intensity = source ? source.intensity * FULL : 0;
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
    // Of several lamps at one beacon the first counts.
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
