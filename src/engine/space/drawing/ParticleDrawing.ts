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
import { BIRTH, type EmitterNumbers } from "./EmitterNumbers.ts";
import { particlePictures } from "./particlePictures.ts";
import { EMITTER_TEXELS, PARTICLE_FRAGMENT, PARTICLE_VERTEX } from "./particleShader.ts";
import { shaderUniforms } from "./shaderUniforms.ts";

/** The most emitters that are drawn: the furthest are left out. So many have room for 80 particles each. */
const MOST_EMITTERS = 96;
const MOST = MOST_EMITTERS * 80;

/** Rows of the tables that tell of emitters: as a rule a few are in sight, and a table is handed over as a whole. */
const TABLES = [12, 32, MOST_EMITTERS] as const;

const at = new Vector3();

const makeTable = (rows: number): DataTexture =>
  new DataTexture(new Float32Array(EMITTER_TEXELS * 4 * rows), EMITTER_TEXELS, rows, RGBAFormat, FloatType);

const changing = (size: number): InstancedBufferAttribute =>
  new InstancedBufferAttribute(new Float32Array(MOST * size), size).setUsage(DynamicDrawUsage);

/** Draws the particles of all emitters in one call: one for each would take longer than the rest of the castle. */
export class ParticleDrawing {
  /** What the library gets to draw: nothing while there are no particles. */
  shown: readonly Mesh[] = [];
  private readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;
  private readonly tables = TABLES.map(makeTable);
  /** For each particle the row of its emitter, and its place there. */
  private readonly places = changing(2);
  /** Of the particles that stay where they were thrown. */
  private readonly births = new InstancedInterleavedBuffer(new Float32Array(MOST * BIRTH), BIRTH).setUsage(
    DynamicDrawUsage,
  );
  private count = 0;
  /** Of each emitter's particles. */
  private counts: readonly number[] = [];

  constructor() {
    const squares = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry();
    squares.setIndex(index).setAttribute("position", attributes.position).setAttribute("place", this.places);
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
    // Over all else that is see-through.
    this.mesh.renderOrder = RenderQueue.transparent + 1;
  }

  /** `emitters`: those in sight. */
  update(emitters: readonly EmitterNumbers[], { object }: Camera3D): void {
    for (const emitter of emitters)
      emitter.depth = -at.setFromMatrixPosition(emitter.place).applyMatrix4(object.matrixWorldInverse).z;
    this.shown = emitters.length ? [this.mesh] : [];
    if (!emitters.length) return;
    const { uniforms } = this.mesh.material;
    uniforms.pictures.value ??= particlePictures();
    const inOrder = [...emitters].sort((a, b) => b.depth - a.depth).slice(-MOST_EMITTERS);
    const table = this.tables.find(({ image }) => image.height >= inOrder.length)!;
    this.count = 0;
    this.births.clearUpdateRanges();
    this.setPlaces(inOrder.map((emitter, row) => this.add(emitter, row, table.image.data as Float32Array)));
    table.needsUpdate = true;
    uniforms.emitters.value = table;
    this.mesh.geometry.instanceCount = this.count;
  }

  /** Answers how many of its particles are drawn: none when there is no room for all of them. */
  private add({ numbers, taken, births }: EmitterNumbers, row: number, table: Float32Array): number {
    if (this.count + taken > MOST) return 0;
    table.set(numbers, row * numbers.length);
    if (births) {
      this.births.set(births.subarray(0, taken * BIRTH), this.count * BIRTH);
      this.births.addUpdateRange(this.count * BIRTH, taken * BIRTH);
      this.births.needsUpdate = true;
    }
    this.count += taken;
    return taken;
  }

  /** `counts`: in four of five pictures as many as in the last one. */
  private setPlaces(counts: readonly number[]): void {
    if (counts.length === this.counts.length && counts.every((count, row) => count === this.counts[row])) return;
    this.counts = counts;
    const { array } = this.places;
    let next = 0;
    for (let row = 0; row < counts.length; row++) {
      for (let i = 0; i < counts[row]; i++) {
        array[next++] = row;
        array[next++] = i;
      }
    }
    this.places.clearUpdateRanges();
    this.places.addUpdateRange(0, next);
    this.places.needsUpdate = true;
  }
}
