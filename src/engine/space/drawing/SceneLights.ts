import { DirectionalLight, HemisphereLight, PointLight, type Vector3 } from "three";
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

/** Gives the library's lamps to those that are nearest to `eye`, and fades them before they change. */
function light(lamps: readonly PointLight[], sources: readonly PointLight3D[], eye: Vector3): void {
  const near = sources
    .filter(({ strength }) => strength > FAINT)
    .map((source) => {
      const place = source.transform.position;
      return { source, place, distance: place.distanceTo(eye) - source.range };
    })
    .sort((a, b) => a.distance - b.distance);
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

  /** `eye`: the place that counts for which lamps are near. */
  update(eye: Vector3): void {
    setScreenColour(this.ambient.color, this.scene.ambientColor);
    this.ambient.groundColor.copy(this.ambient.color).multiplyScalar(0.6);
    this.ambient.intensity = FULL;
    this.updateSuns();
    this.updateLamps(eye);
    this.updateBeacons();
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

  private updateBeacons(): void {
    const { beacons, pointLights } = this.scene;
    const lamps = beacons.length ? [...pointLights].filter(({ baked }) => baked) : [];
    const places = lamps.map(({ transform }) => transform.position);
    beaconLight.value.forEach((colour, i) => {
      const lamp = beacons[i] && lamps[places.findIndex((place) => place.distanceTo(beacons[i]) < NEAR)];
      if (lamp) setScreenColour(colour, lamp.color).multiplyScalar(lamp.strength);
      else colour.setScalar(0);
    });
  }

  private updateLamps(eye: Vector3): void {
    const sources = [...this.scene.pointLights];
    if (!sources.length && !this.lamps.length) return;
    while (this.lamps.length < FREE_LAMPS + BAKED_LAMPS) {
      const lamp = new PointLight();
      this.lamps.push(lamp);
      this.scene.object.add(lamp);
    }
    light(this.lamps.slice(0, FREE_LAMPS), sources.filter(({ baked }) => !baked), eye);
    light(this.lamps.slice(FREE_LAMPS), sources.filter(({ baked }) => baked), eye);
  }
}
