import {
  type BufferAttribute,
  Color,
  DynamicDrawUsage,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  MathUtils,
  Mesh,
  PlaneGeometry,
  ShaderMaterial,
  Sphere,
  Vector2,
  Vector3,
  Vector4,
} from "three";
import { timer } from "../../time/timer.ts";
import { hexColour } from "../hexColour.ts";
import { RenderQueue } from "../Material3D.ts";
import type { ParticleEmitter3D } from "../ParticleEmitter3D.ts";
import type { ParticleSettings } from "../ParticleSettings.ts";
import { setDrawStates } from "./drawStates.ts";
import { particlePictures, pictureShare } from "./particlePictures.ts";
import { PARTICLE_FRAGMENT, PARTICLE_VERTEX } from "./particleShader.ts";
import { shaderUniforms } from "./shaderUniforms.ts";

const SHAPES = ["point", "sphere", "ring", "box"] as const;
const drawings = new WeakMap<ParticleEmitter3D, ParticleDrawing>();
const { degToRad } = MathUtils;

const particlesInRun = ({ burst, rate, duration }: ParticleSettings): number => burst + Math.floor(rate * duration);

/** How many particles were thrown in this many seconds. */
function thrown(settings: ParticleSettings, seconds: number): number {
  if (seconds < 0) return 0;
  const { burst, rate, duration, loop } = settings;
  const runs = loop ? Math.floor(seconds / duration) : 0;
  const rest = Math.min(seconds - runs * duration, duration);
  return runs * particlesInRun(settings) + Math.min(particlesInRun(settings), burst + Math.floor(rate * rest));
}

function settingValues(settings: ParticleSettings): Record<string, unknown> {
  const { direction, gravity, drag = 0, orbit = 0, spin = 0, size, sizeVariation = 0, colours, alpha, extent } = settings;
  const out = direction === "out";
  return {
    places: settings.max,
    run: new Vector4(particlesInRun(settings), settings.burst, settings.rate, settings.duration),
    life: new Vector2(...settings.life),
    speed: new Vector2(...settings.speed),
    direction: out ? new Vector4(0, 0, 0, 1) : new Vector4(...direction, 0),
    spread: degToRad(settings.spread),
    motion: new Vector4(gravity, drag, degToRad(orbit), degToRad(spin)),
    size: new Vector3(...size, sizeVariation),
    colourFrom: new Vector4(...hexColour(colours[0]).toArray(), alpha[0]),
    colourTo: new Vector4(...hexColour(colours[1]).toArray(), alpha[1]),
    peak: settings.peak ?? -1,
    shape: new Vector4(...extent, SHAPES.indexOf(settings.shape)),
    picture: new Vector2(...pictureShare(settings.picture)),
    adds: settings.blending === "add" ? 1 : 0,
  };
}

function makeMaterial(settings: ParticleSettings): ShaderMaterial {
  const values = { ...settingValues(settings), time: 0, count: 0, pictures: particlePictures(), fogColor: new Color(), fogNear: 0, fogFar: 0 };
  const material = new ShaderMaterial({
    vertexShader: PARTICLE_VERTEX,
    fragmentShader: PARTICLE_FRAGMENT,
    uniforms: shaderUniforms(values),
    defines: settings.worldSpace ? { WORLD_SPACE: "" } : {},
    fog: true,
    toneMapped: false,
    transparent: true,
  });
  setDrawStates(material, { blend: true, depthWrite: false, blendDestination: settings.blending === "add" ? "one" : undefined });
  return material;
}

/** How far particles may get from their emitter. */
function reach({ extent, speed, life, gravity, size }: ParticleSettings): number {
  const flight = Math.max(...speed.map(Math.abs)) * life[1] + 0.5 * Math.abs(gravity) * life[1] ** 2;
  return new Vector3(...extent).length() / 2 + flight + Math.max(...size);
}

/** Draws one emitter in one call. */
export class ParticleDrawing {
  private readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;
  private count = 0;

  private constructor(
    private readonly emitter: ParticleEmitter3D,
    private readonly settings: ParticleSettings,
  ) {
    const geometry = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry();
    geometry.setIndex(index).setAttribute("position", attributes.position);
    geometry.instanceCount = settings.max;
    geometry.boundingSphere = new Sphere(new Vector3(), reach(settings));
    if (settings.worldSpace) {
      for (const name of ["birthPlace", "birthTurn"]) {
        geometry.setAttribute(name, new InstancedBufferAttribute(new Float32Array(settings.max * 4), 4).setUsage(DynamicDrawUsage));
      }
    }
    this.mesh = new Mesh(geometry, makeMaterial(settings));
    this.mesh.frustumCulled = !settings.worldSpace;
    this.mesh.renderOrder = RenderQueue.transparent;
    emitter.node.object.add(this.mesh);
    emitter.on("destroyed", this, this.remove);
  }

  /** Undefined for an emitter without settings. */
  static of(emitter: ParticleEmitter3D): ParticleDrawing | undefined {
    const { settings } = emitter;
    const drawing = drawings.get(emitter);
    if (drawing?.settings === settings) return drawing;
    drawing?.remove();
    if (!settings) return undefined;
    const made = new ParticleDrawing(emitter, settings);
    drawings.set(emitter, made);
    return made;
  }

  /** Called for each picture. */
  update(): void {
    const { startedAt, stoppedAt } = this.emitter;
    const start = startedAt + (this.settings.delay ?? 0) * 1000;
    const { uniforms } = this.mesh.material;
    const count = thrown(this.settings, (Math.min(timer.now, stoppedAt) - start) / 1000);
    uniforms.time.value = (timer.now - start) / 1000;
    uniforms.count.value = count;
    if (this.settings.worldSpace && count !== this.count) this.keepBirthPlaces(count);
    this.count = count;
  }

  private keepBirthPlaces(count: number): void {
    const { max } = this.settings;
    const { position, rotation } = this.emitter.node.transform;
    const scale = this.mesh.getWorldScale(new Vector3()).y;
    const [places, turns] = ["birthPlace", "birthTurn"].map((name) => this.mesh.geometry.getAttribute(name) as BufferAttribute);
    const first = count < this.count ? 0 : this.count;
    for (let number = Math.max(first, count - max); number < count; number++) {
      places.setXYZW(number % max, position.x, position.y, position.z, scale);
      turns.setXYZW(number % max, rotation.x, rotation.y, rotation.z, rotation.w);
    }
    places.needsUpdate = true;
    turns.needsUpdate = true;
  }

  remove(): void {
    this.emitter.offAllCaller(this);
    this.mesh.removeFromParent();
    this.mesh.geometry.dispose();
    this.mesh.material.dispose();
  }
}
