import {
  Color,
  DataTexture,
  DynamicDrawUsage,
  FloatType,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBufferAttribute,
  Mesh,
  PlaneGeometry,
  RGBAFormat,
  ShaderMaterial,
  Vector3,
} from "three";
import type { Camera3D } from "../Camera3D.ts";
import { RenderQueue } from "../Material3D.ts";
import { setDrawStates } from "./drawStates.ts";
import { BIRTH_SIZE, type EmitterNumbers } from "./EmitterNumbers.ts";
import { particlePictures } from "./particlePictures.ts";
import { EMITTER_TEXELS, PARTICLE_FRAGMENT, PARTICLE_VERTEX } from "./particleShader.ts";
import { shaderUniforms } from "./shaderUniforms.ts";

/** Most emitters that are drawn, nearest first. */
const MAX_EMITTERS = 96;
const MAX_PARTICLES = MAX_EMITTERS * 80;

/** Numbers of emitters for which there is a texture. Each frame uploads the smallest that fits. */
const TABLE_SIZES = [12, 32, MAX_EMITTERS] as const;

const at = new Vector3();

const makeTable = (rows: number): DataTexture =>
  new DataTexture(new Float32Array(EMITTER_TEXELS * 4 * rows), EMITTER_TEXELS, rows, RGBAFormat, FloatType);

const dynamicAttribute = (size: number): InstancedBufferAttribute =>
  new InstancedBufferAttribute(new Float32Array(MAX_PARTICLES * size), size).setUsage(DynamicDrawUsage);

/** Draws the particles of all emitters in one call. */
export class ParticleDrawing {
  /** What to draw; empty without particles. */
  visible: readonly Mesh[] = [];
  private readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;
  private readonly tables = TABLE_SIZES.map(makeTable);
  /** Row of the emitter and slot, for each particle. */
  private readonly slots = dynamicAttribute(2);
  /** Birth data of particles in world space. */
  private readonly births = new InstancedInterleavedBuffer(
    new Float32Array(MAX_PARTICLES * BIRTH_SIZE),
    BIRTH_SIZE,
  ).setUsage(DynamicDrawUsage);
  private count = 0;
  /** Number of particles of each emitter in the last frame. */
  private counts: readonly number[] = [];

  constructor() {
    const squares = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry();
    squares.setIndex(index).setAttribute("position", attributes.position).setAttribute("place", this.slots);
    squares.setAttribute("birthPlace", new InterleavedBufferAttribute(this.births, 4, 0));
    squares.setAttribute("birthTurn", new InterleavedBufferAttribute(this.births, 4, 4));
    const values = { emitters: this.tables[0], pictures: null, fogColor: new Color(), fogNear: 0, fogFar: 0 };
    const material = new ShaderMaterial({
      vertexShader: PARTICLE_VERTEX,
      fragmentShader: PARTICLE_FRAGMENT,
      uniforms: shaderUniforms(values),
      fog: true,
      toneMapped: false,
      transparent: true,
    });
    setDrawStates(material, { blend: true, blendSource: "one", depthWrite: false });
    this.mesh = new Mesh(squares, material);
    this.mesh.frustumCulled = false;
    // Drawn after all other transparent objects.
    this.mesh.renderOrder = RenderQueue.transparent + 1;
  }

  /** `emitters`: those that are visible. */
  update(emitters: readonly EmitterNumbers[], { object }: Camera3D): void {
    for (const emitter of emitters)
      emitter.depth = -at.setFromMatrixPosition(emitter.matrix).applyMatrix4(object.matrixWorldInverse).z;
    this.visible = emitters.length ? [this.mesh] : [];
    if (!emitters.length) return;
    const { uniforms } = this.mesh.material;
    uniforms.pictures.value ??= particlePictures();
    const inOrder = [...emitters].sort((a, b) => b.depth - a.depth).slice(-MAX_EMITTERS);
    const table = this.tables.find(({ image }) => image.height >= inOrder.length)!;
    this.count = 0;
    this.births.clearUpdateRanges();
    this.setPlaces(inOrder.map((emitter, row) => this.add(emitter, row, table.image.data as Float32Array)));
    table.needsUpdate = true;
    uniforms.emitters.value = table;
    this.mesh.geometry.instanceCount = this.count;
  }

  /** Adds an emitter. Returns the number of its particles, or 0 when there is no room for them. */
  private add({ numbers, slots, births }: EmitterNumbers, row: number, table: Float32Array): number {
    if (this.count + slots > MAX_PARTICLES) return 0;
    table.set(numbers, row * numbers.length);
    if (births) {
      this.births.set(births.subarray(0, slots * BIRTH_SIZE), this.count * BIRTH_SIZE);
      this.births.addUpdateRange(this.count * BIRTH_SIZE, slots * BIRTH_SIZE);
      this.births.needsUpdate = true;
    }
    this.count += slots;
    return slots;
  }

  /** Writes `slots`, unless the counts are those of the last frame. */
  private setPlaces(counts: readonly number[]): void {
    if (counts.length === this.counts.length && counts.every((count, row) => count === this.counts[row])) return;
    this.counts = counts;
    const { array } = this.slots;
    let next = 0;
    for (let row = 0; row < counts.length; row++) {
      for (let i = 0; i < counts[row]; i++) {
        array[next++] = row;
        array[next++] = i;
      }
    }
    this.slots.clearUpdateRanges();
    this.slots.addUpdateRange(0, next);
    this.slots.needsUpdate = true;
  }
}
