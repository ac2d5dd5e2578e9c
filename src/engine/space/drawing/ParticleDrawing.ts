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

const at = new Vector3();

const changing = (size: number): InstancedBufferAttribute =>
  new InstancedBufferAttribute(new Float32Array(MOST * size), size).setUsage(DynamicDrawUsage);

/** Draws the particles of all emitters in one call: one for each would take longer than the rest of the castle. */
export class ParticleDrawing {
  /** What the library gets to draw: nothing while there are no particles. */
  shown: readonly Mesh[] = [];
  private readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;
  /** A row for each emitter. */
  private readonly emitters = new DataTexture(new Float32Array(EMITTER_TEXELS * 4 * MOST_EMITTERS), EMITTER_TEXELS, MOST_EMITTERS, RGBAFormat, FloatType);
  /** For each particle the row of its emitter, and its place there. */
  private readonly places = changing(2);
  /** Of the particles that stay where they were thrown. */
  private readonly births = new InstancedInterleavedBuffer(new Float32Array(MOST * BIRTH), BIRTH).setUsage(DynamicDrawUsage);
  private count = 0;

  constructor() {
    const squares = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry();
    squares.setIndex(index).setAttribute("position", attributes.position).setAttribute("place", this.places);
    squares.setAttribute("birthPlace", new InterleavedBufferAttribute(this.births, 4, 0));
    squares.setAttribute("birthTurn", new InterleavedBufferAttribute(this.births, 4, 4));
    const values = { emitters: this.emitters, pictures: null, fogColor: new Color(), fogNear: 0, fogFar: 0 };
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
    for (const emitter of emitters) emitter.depth = -at.setFromMatrixPosition(emitter.place).applyMatrix4(object.matrixWorldInverse).z;
    this.count = 0;
    this.places.clearUpdateRanges();
    this.births.clearUpdateRanges();
    this.shown = emitters.length ? [this.mesh] : [];
    if (!emitters.length) return;
    this.mesh.material.uniforms.pictures.value ??= particlePictures();
    const inOrder = [...emitters].sort((a, b) => b.depth - a.depth).slice(-MOST_EMITTERS);
    inOrder.forEach((emitter, row) => this.add(emitter, row));
    this.emitters.needsUpdate = true;
    this.places.addUpdateRange(0, this.count * 2);
    this.places.needsUpdate = true;
    this.mesh.geometry.instanceCount = this.count;
  }

  private add({ numbers, taken, births }: EmitterNumbers, row: number): void {
    if (this.count + taken > MOST) return;
    this.emitters.image.data!.set(numbers, row * numbers.length);
    if (births) {
      this.births.set(births.subarray(0, taken * BIRTH), this.count * BIRTH);
      this.births.addUpdateRange(this.count * BIRTH, taken * BIRTH);
      this.births.needsUpdate = true;
    }
    const { array } = this.places;
    for (let i = 0; i < taken; i++) {
      array[this.count * 2] = row;
      array[this.count * 2 + 1] = i;
      this.count += 1;
    }
  }
}
