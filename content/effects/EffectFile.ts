import type { Material, Mesh, Node } from "@gltf-transform/core";
import { modelFolder } from "../modelFolder.ts";
import type { ParticleSettings } from "../../src/engine/space/ParticleSettings.ts";
import type { SwingSettings } from "../../src/engine/space/SwingSettings.ts";
import { addAirLights } from "../gltf/addAirLights.ts";
import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile, type Place, type Track } from "../gltf/ModelFile.ts";
import { spin } from "../gltf/spin.ts";
import { sigil } from "./glowShapes.ts";

/** Default settings of an emitter. */
const DEFAULT_PARTICLES: ParticleSettings = {
  max: 40,
  rate: 20,
  burst: 0,
  duration: 2,
  loop: true,
  life: [0.6, 1.2],
  speed: [0.3, 0.8],
  direction: [0, 1, 0],
  spread: 20,
  gravity: 0,
  size: [0.12, 0.02],
  colours: ["#ffffff", "#ffffff"],
  alpha: [0, 0],
  peak: 1,
  blending: "add",
  picture: "soft",
  shape: "sphere",
  extent: [0.6, 0.6, 0.6],
};

/** Arc of light that is drawn round a new circle. Its end overlaps its beginning. */
const FLARE = { time: 0.3, fade: 0.5, arc: [0, 400] } as const;

/** Animation of a part. Times are seconds. */
export interface Motion {
  /** Degrees about its own y axis in one run of the clip. */
  turn?: number;
  /** Start angle of the turn, in degrees. */
  from?: number;
  /** Keyframes of the scale: [time, scale]. */
  scale?: readonly (readonly [number, number])[];
  /** Keyframes of the height: [time, metres]. */
  rise?: readonly (readonly [number, number])[];
}

/** Builds the file of an effect or item: emitters, glowing shapes and solid shapes below one root node. */
export class EffectFile {
  readonly file = new ModelFile();
  readonly root: Node;
  private readonly name: string;
  private readonly tracks: Track[] = [];
  private readonly length: number;
  private readonly loop: boolean;
  private glowing: Material | undefined;
  private plain: Material | undefined;
  /** Meshes by their geometry, for reuse. */
  private readonly bodies = new Map<string, Mesh | null>();
  private parts = 0;

  /**
   * `length`: duration of the clip that animates the parts, in seconds. `doubleSided`: the back faces of its glowing
   * shapes are drawn, too.
   */
  constructor(name: string, length = 2, loop = true, private readonly doubleSided = true) {
    this.name = name;
    this.length = length;
    this.loop = loop;
    this.root = this.file.node(name, undefined, {}, { autoplay: "play" });
  }

  emit(settings: Partial<ParticleSettings>, place: Place = {}, parent = this.root, name = this.nextName("particles")): this {
    this.file.node(name, parent, place, { particles: { ...DEFAULT_PARTICLES, ...settings } });
    return this;
  }

  /** Adds the trail of a blade. */
  swing(settings: SwingSettings, place: Place = {}): this {
    this.file.node(this.nextName("swing"), this.root, place, { swing: settings });
    return this;
  }

  /** Adds a shape that is blended additively: its black parts are invisible. */
  glow(shape: MeshBuilder, motion: Motion = {}, place: Place = {}, parent = this.root): this {
    this.glowing ??= this.file.lightMaterial("glow", this.doubleSided);
    this.part("glow", shape, this.glowing, motion, place, parent);
    return this;
  }

  /**
   * Adds a magic circle on the ground. It flares while it is drawn, then only embers remain, since bright ground would
   * hide the player on it.
   */
  circle(colour: string, radius: number, points: number, motion: Motion = {}, height = 0.05): this {
    const whole = motion.scale?.find(([, scale]) => scale >= 1)?.[0] ?? 0;
    const delay = Math.max(0, whole - FLARE.time);
    return this.glow(sigil(colour, radius, points), motion, { position: [0, height, 0] }).swing(
      { ...FLARE, delay, radius: radius * 1.01, width: radius * 0.22, colours: ["#ffffff", colour] },
      { position: [0, height + 0.02, 0] },
    );
  }

  solid(shape: MeshBuilder, motion: Motion = {}, place: Place = {}, parent = this.root): this {
    this.plain ??= this.file.material("solid", { roughness: 0.55 });
    this.part("body", shape, this.plain, motion, place, parent);
    return this;
  }

  /** Adds a soft, round light in the air, which always faces the camera. */
  halo(colour: string, radius: number, place: Place = {}): this {
    addAirLights(this.file, this.file.node(this.nextName("halo"), this.root, place), [{ from: [0, 0, 0], radius, colour, behind: true }]);
    return this;
  }

  /** Adds a point light. `range`: metres; `swell`: keyframes of its intensity: [time, share]. */
  light(
    colour: string,
    intensity: number,
    range: number,
    swell: readonly (readonly [number, number])[] = [],
    place: Place = { position: [0, 1.8, 0] },
  ): this {
    const light = { kind: "point", colour, intensity, range, decay: 1 };
    const node = this.file.node(this.nextName("light"), this.root, place, { light });
    if (swell.length > 0) this.tracks.push({ node, path: "scale", keys: swell.map(([time, share]) => [time, [share, share, share]]) });
    return this;
  }

  async write(): Promise<void> {
    if (this.tracks.length > 0) this.file.clip("play", this.tracks, { loop: this.loop });
    else this.root.setExtras({ name: this.name });
    await this.file.write(`${modelFolder}/${this.name}.lh`);
  }

  private nextName(kind: string): string {
    this.parts += 1;
    return `${kind}${this.parts}`;
  }

  private part(kind: string, shape: MeshBuilder, material: Material, motion: Motion, place: Place, parent: Node): void {
    // A tilted part that turns needs a node of its own for the tilt, so that it turns about its own axis.
    const slanted = motion.turn !== undefined && place.rotation !== undefined;
    const holder = slanted ? this.file.node(this.nextName("holder"), parent, place) : parent;
    const own: Place = slanted ? {} : place;
    const node = this.file.node(this.nextName(kind), holder, own);
    // Parts with equal geometry share one mesh and are drawn in one call.
    const { positions, colours, indices } = shape;
    const all = [kind, positions, colours, indices].join(" ");
    const known = this.bodies.get(all);
    if (known) node.setMesh(known);
    else this.bodies.set(all, this.file.mesh(node, shape, material).getMesh());
    const [x, y, z] = own.position ?? [0, 0, 0];
    const size = typeof own.scale === "number" ? own.scale : 1;
    if (motion.turn) this.tracks.push({ node, path: "rotation", keys: spin(this.length, motion.turn, motion.from) });
    if (motion.scale) {
      this.tracks.push({
        node,
        path: "scale",
        keys: motion.scale.map(([time, scale]) => [time, [scale * size, scale * size, scale * size]]),
      });
    }
    if (motion.rise) this.tracks.push({ node, path: "position", keys: motion.rise.map(([time, height]) => [time, [x, y + height, z]]) });
  }
}

export const shape = (): MeshBuilder => new MeshBuilder();
