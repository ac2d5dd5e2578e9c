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
  Vector3,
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
import type { Sight } from "./Sight.ts";
import { standAt } from "./standAt.ts";

/** Where the changing numbers of an emitter stand. */
const CHANGING = 36;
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

/** What the shader knows of an emitter, in its order. */
function numbersOf(settings: ParticleSettings): number[] {
  const { direction, gravity, drag = 0, orbit = 0, spin = 0, size, sizeVariation = 0, colours, alpha, extent, blending } = settings;
  return [
    [particlesInRun(settings), settings.burst, settings.rate, settings.duration],
    [...settings.life, ...settings.speed],
    direction === "out" ? [0, 0, 0, 1] : [...direction, 0],
    [gravity, drag, degToRad(orbit), degToRad(spin)],
    [...size, sizeVariation, degToRad(settings.spread)],
    [...hexColour(colours[0]).toArray(), alpha[0]],
    [...hexColour(colours[1]).toArray(), alpha[1]],
    [...extent, SHAPES.indexOf(settings.shape)],
    [...pictureShare(settings.picture), settings.peak ?? -1, blending === "add" ? 1 : 0],
    [0, 0, settings.max, settings.worldSpace ? 1 : 0],
  ].flat();
}

function makeMaterial(settings: ParticleSettings): ShaderMaterial {
  const values = { numbers: new Float32Array(numbersOf(settings)), pictures: particlePictures(), fogColor: new Color(), fogNear: 0, fogFar: 0 };
  const material = new ShaderMaterial({
    vertexShader: PARTICLE_VERTEX,
    fragmentShader: PARTICLE_FRAGMENT,
    uniforms: shaderUniforms(values),
    fog: true,
    toneMapped: false,
    transparent: true,
  });
  setDrawStates(material, { blend: true, depthWrite: false, blendDestination: settings.blending === "add" ? "one" : undefined });
  return material;
}

/** Metres round an emitter in which most of its light is: what drifts further is too faint to be missed through a door. */
const DENSE = 1.5;

const ORIGIN = new Vector3();
const around = new Sphere();

/** How far particles may get from their emitter. */
function reach({ extent, speed, life, gravity, size }: ParticleSettings): number {
  const flight = Math.max(...speed.map(Math.abs)) * life[1] + 0.5 * Math.abs(gravity) * life[1] ** 2;
  return new Vector3(...extent).length() / 2 + flight + Math.max(...size);
}

/** A small square for each particle. */
function makeSquares(): InstancedBufferGeometry {
  const squares = new InstancedBufferGeometry();
  const { index, attributes } = new PlaneGeometry();
  squares.setIndex(index).setAttribute("position", attributes.position);
  squares.boundingSphere = new Sphere();
  return squares;
}

/** Those of all emitters whose particles go along with them. */
const squares = makeSquares();

/** Squares that remember where each particle was thrown. */
function makeLeftBehind(most: number): InstancedBufferGeometry {
  const own = makeSquares();
  for (const name of ["birthPlace", "birthTurn"]) {
    own.setAttribute(name, new InstancedBufferAttribute(new Float32Array(most * 4), 4).setUsage(DynamicDrawUsage));
  }
  return own;
}

/** Draws one emitter in one call. */
export class ParticleDrawing {
  readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;
  private readonly reach: number;
  private count = 0;

  private constructor(
    private readonly emitter: ParticleEmitter3D,
    private readonly settings: ParticleSettings,
  ) {
    const geometry = settings.worldSpace ? makeLeftBehind(settings.max) : squares;
    this.mesh = standAt(new Mesh(geometry, makeMaterial(settings)), emitter.node.object);
    this.mesh.renderOrder = RenderQueue.transparent;
    this.mesh.onBeforeRender = () => void (geometry.instanceCount = settings.max);
    this.reach = reach(settings);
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

  /** Called for each picture. Returns whether it can be seen. */
  update(sight: Sight): boolean {
    const { delay = 0, duration, life, loop, worldSpace } = this.settings;
    const { startedAt, stoppedAt } = this.emitter;
    const start = startedAt + delay * 1000;
    const end = Math.min(stoppedAt, loop ? Infinity : start + duration * 1000);
    if (timer.now > end + life[1] * 1000) return false;
    const isInSight = this.isInSight(sight);
    if (!isInSight && !worldSpace) return false;
    const count = thrown(this.settings, (Math.min(timer.now, stoppedAt) - start) / 1000);
    this.mesh.material.uniforms.numbers.value.set([(timer.now - start) / 1000, count], CHANGING);
    if (worldSpace && count !== this.count) this.keepBirthPlaces(count);
    this.count = count;
    return isInSight;
  }

  /** Particles that stay where they were thrown may be far from their emitter. */
  private isInSight(sight: Sight): boolean {
    around.set(ORIGIN, this.reach).applyMatrix4(this.mesh.matrixWorld);
    if (!this.settings.worldSpace && !sight.isInView(around)) return false;
    around.radius = Math.min(around.radius, DENSE);
    return !sight.isBehindWalls(around);
  }

  private keepBirthPlaces(count: number): void {
    const { max } = this.settings;
    const { position, rotation } = this.emitter.node.transform;
    const scale = new Vector3().setFromMatrixScale(this.mesh.matrixWorld).y;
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
    if (this.mesh.geometry !== squares) this.mesh.geometry.dispose();
    this.mesh.material.dispose();
  }
}
