import { DirectionalLight, HemisphereLight, PointLight, Vector3 } from "three";
import type { PointLight3D } from "../PointLight3D.ts";
import type { Scene3D } from "../Scene3D.ts";
import { beaconLight } from "./beaconLight.ts";
import { setScreenColour } from "./setScreenColour.ts";
import { FREE_LAMPS } from "./surfaceLight.ts";

/** Lamps whose light is baked into the walls: these only shine on what moves. More would be too slow for phones. */
const BAKED_LAMPS = 3;
/** A lamp fades over this many metres before another one takes its place. */
const FADE = 3;
/** Weaker ones take no place from others. */
const FAINT = 0.02;
/** The library counts light so that this much shows a surface in its own colour. */
const FULL = Math.PI;
/** Metres between a beacon's place and its lamp, which moves with its model. */
const NEAR = 0.6;

/** A lamp of the scene, which may have more than a hundred. */
interface Source {
  source: PointLight3D;
  place: Vector3;
  /** Metres from the eye to where its light begins. */
  distance: number;
}

/** Gives the library's lamps to those that are nearest to the eye, and fades them before they change. */
function light(lamps: readonly PointLight[], sources: readonly Source[]): void {
  const near = sources.filter(({ source }) => source.strength > FAINT).sort((a, b) => a.distance - b.distance);
  const end = near[lamps.length]?.distance ?? Infinity;
  lamps.forEach((lamp, i) => {
    lamp.intensity = 0;
    const entry = near[i];
    if (!entry) return;
    const { color, strength, range, decay } = entry.source;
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

  constructor(private readonly scene: Scene3D) {
    scene.object.add(this.ambient);
  }

  /** `eye`: the place that counts for which lamps are near. All that stands in the scene has been placed. */
  update(eye: Vector3): void {
    setScreenColour(this.ambient.color, this.scene.ambientColor);
    this.ambient.groundColor.copy(this.ambient.color).multiplyScalar(0.6);
    this.ambient.intensity = FULL;
    this.updateSuns();
    const sources = [...this.scene.pointLights].map((source) => {
      const place = new Vector3().setFromMatrixPosition(source.object.matrixWorld);
      return { source, place, distance: place.distanceTo(eye) - source.range };
    });
    const baked = sources.filter(({ source }) => source.baked);
    this.updateLamps(sources.filter(({ source }) => !source.baked), baked);
    this.updateBeacons(baked);
    for (const light of [this.ambient, ...this.suns, ...this.lamps]) light.updateMatrixWorld();
  }

  private updateSuns(): void {
    const lights = [...this.scene.directionalLights];
    while (this.suns.length < lights.length) {
      const sun = new DirectionalLight();
      this.suns.push(sun);
      this.scene.object.add(sun, sun.target);
    }
    this.suns.forEach((sun, i) => {
      const source = lights[i];
      sun.intensity = source ? source.intensity * FULL : 0;
      if (!source) return;
      setScreenColour(sun.color, source.color);
      sun.position.copy(source.transform.forward).negate();
    });
  }

  private updateBeacons(baked: readonly Source[]): void {
    const { beacons } = this.scene;
    beaconLight.value.forEach((colour, i) => {
      const lamp = beacons[i] && baked.find(({ place }) => place.distanceToSquared(beacons[i]) < NEAR * NEAR)?.source;
      if (lamp) setScreenColour(colour, lamp.color).multiplyScalar(lamp.strength);
      else colour.setScalar(0);
    });
  }

  private updateLamps(free: readonly Source[], baked: readonly Source[]): void {
    if (!free.length && !baked.length && !this.lamps.length) return;
    while (this.lamps.length < FREE_LAMPS + BAKED_LAMPS) {
      const lamp = new PointLight();
      this.lamps.push(lamp);
      this.scene.object.add(lamp);
    }
    light(this.lamps.slice(0, FREE_LAMPS), free);
    light(this.lamps.slice(FREE_LAMPS), baked);
  }
}
