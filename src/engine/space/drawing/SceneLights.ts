import { DirectionalLight, HemisphereLight, PointLight, SRGBColorSpace, type Vector3 } from "three";
import type { Scene3D } from "../Scene3D.ts";

/** More would be too slow for phones. */
const MOST_LAMPS = 4;
/** A lamp fades over this many metres before another one takes its place. */
const FADE = 3;
/** The library counts light so that this much shows a surface in its own colour. */
const FULL = Math.PI;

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

  update(eye: Vector3): void {
    const { x, y, z } = this.scene.ambientColor;
    this.ambient.color.setRGB(x, y, z, SRGBColorSpace);
    this.ambient.groundColor.copy(this.ambient.color).multiplyScalar(0.6);
    this.ambient.intensity = FULL;
    this.updateSuns();
    this.updateLamps(eye);
  }

  private updateSuns(): void {
    const lights = [...this.scene.directionalLights];
    while (this.suns.length < lights.length) {
      const sun = new DirectionalLight();
      this.suns.push(sun);
      this.scene.object.add(sun, sun.target);
    }
    this.suns.forEach((sun, i) => {
      const light = lights[i];
      sun.intensity = light ? light.intensity * FULL : 0;
      if (!light) return;
      sun.color.setRGB(light.color.x, light.color.y, light.color.z, SRGBColorSpace);
      sun.position.copy(light.transform.forward).negate();
    });
  }

  private updateLamps(eye: Vector3): void {
    if (!this.scene.pointLights.size && !this.lamps.length) return;
    while (this.lamps.length < MOST_LAMPS) {
      const lamp = new PointLight();
      this.lamps.push(lamp);
      this.scene.object.add(lamp);
    }
    const near = [...this.scene.pointLights]
      .map((light) => {
        const place = light.transform.position;
        return { light, place, distance: place.distanceTo(eye) - light.range };
      })
      .sort((a, b) => a.distance - b.distance);
    const end = near[MOST_LAMPS]?.distance ?? Infinity;
    this.lamps.forEach((lamp, i) => {
      const entry = near[i];
      lamp.intensity = entry ? entry.light.intensity * Math.min(1, (end - entry.distance) / FADE) * FULL : 0;
      if (!entry) return;
      lamp.color.setRGB(entry.light.color.x, entry.light.color.y, entry.light.color.z, SRGBColorSpace);
      lamp.position.copy(entry.place);
      lamp.distance = entry.light.range;
    });
  }
}
