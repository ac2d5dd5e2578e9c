import { mkdir, writeFile } from "node:fs/promises";
import { dirname } from "node:path";
import {
  Accessor,
  Document,
  NodeIO,
  type Animation,
  type GLTF,
  type Material,
  type Node,
  type Scene,
  type Skin,
  type Texture,
  VertexLayout,
} from "@gltf-transform/core";
import { Box3, Matrix4, Vector3 } from "three";
import type { MeshBuilder, Point } from "./MeshBuilder.ts";
import { MeshQuantization } from "./MeshQuantization.ts";
import { turned } from "./turned.ts";
import { weld } from "./weld.ts";

export interface Place {
  position?: Point;
  /** Euler angles in degrees, applied in the order YXZ. */
  rotation?: Point;
  scale?: Point | number;
}

export interface MaterialLook {
  /** Linear factor for the vertex colours. */
  colour?: readonly [number, number, number, number];
  /** Colour texture, as PNG, JPEG or WebP. */
  picture?: Uint8Array;
  /** Emitted light, linear RGB. */
  glow?: readonly [number, number, number];
  /** Texture of the emitted light, with the UVs of the colour texture. */
  glowPicture?: Uint8Array;
  /** Texture for baked surfaces. Green: height; blue: how strongly they reflect lamps. */
  relief?: Uint8Array;
  /** "cut" tests each pixel's opacity, "blend" mixes it with the background. */
  alpha?: "solid" | "cut" | "blend";
  doubleSided?: boolean;
  roughness?: number;
  metal?: number;
  extras?: Record<string, unknown>;
}

/** Keyframes of one node in a clip. Times are seconds, rotations Euler degrees in the order YXZ. */
export interface Track {
  node: Node;
  path: "position" | "rotation" | "scale";
  keys: readonly (readonly [time: number, value: Point])[];
  /** Holds each value until the next key instead of interpolating. */
  steps?: boolean;
}

export interface ClipInfo {
  loop?: boolean;
  habit?: { clip: string; after: number };
  /** `at`: seconds from the clip's start. */
  events?: readonly { at: number; name: string }[];
}

/** Rounds to 1/4096, which is a quarter of a millimetre. Values with few digits compress well. */
const rounded = (values: readonly number[]): number[] => values.map((value) => Math.round(value * 4096) / 4096);

/** Highest value of a quantized coordinate. */
const QUANTIZED_MAX = 32767;
/** Extent in metres from which a mesh counts as a room. Its coordinates are whole millimetres, which compress well. */
const ROOM_EXTENT = 8;

/** Centre and half extent of the range of quantized coordinates, in metres. */
function quantizationRange(positions: readonly number[]): { middle: [number, number, number]; size: number } {
  const bounds = new Box3().setFromArray(positions);
  const widest = Math.max(...bounds.getSize(new Vector3()).toArray());
  const middle = bounds.getCenter(new Vector3());
  if (widest < ROOM_EXTENT) return { middle: middle.toArray(), size: widest / 2 || 1 };
  // One step more, since the centre is rounded.
  const steps = Math.ceil((widest * 500 + 1) / QUANTIZED_MAX);
  return { middle: middle.multiplyScalar(1000).round().divideScalar(1000).toArray(), size: (steps * QUANTIZED_MAX) / 1000 };
}

/** Significant bits of a vertex colour, after the first one. */
const COLOUR_BITS = { plain: 7, onStone: 5 };

const ALPHA = { solid: "OPAQUE", cut: "MASK", blend: "BLEND" } as const satisfies Record<string, GLTF.MaterialAlphaMode>;

/** Four skin weights for each vertex in steps of 1/255, which still add up to 1. */
function quantizeWeights(weights: readonly number[]): Uint8Array {
  const whole = new Uint8Array(weights.map((share) => Math.round(share * 255)));
  for (let i = 0; i < whole.length; i += 4) {
    const [a = 0, b = 0, c = 0, d = 0] = whole.subarray(i, i + 4);
    whole[i] = a + 255 - (a + b + c + d);
  }
  return whole;
}

/** Air lights store their size in their UVs, although they have no texture. */
const needsUvs = (material: Material): boolean =>
  material.getBaseColorTexture() !== null || material.getEmissiveTexture() !== null || material.getExtras().light === "air";

/** Builds one binary glTF file: a model, an effect or a whole scene. */
export class ModelFile {
  private readonly document = new Document();
  private readonly buffer = this.document.createBuffer();
  private readonly scene: Scene = this.document.createScene();
  private readonly clips: Record<string, ClipInfo> = {};
  private readonly keyLists = new Map<string, Accessor>();

  /** Sets extras of the scene, such as `clipsFrom`. */
  extras(values: Record<string, unknown>): this {
    this.scene.setExtras({ ...this.scene.getExtras(), ...values });
    return this;
  }

  /** Adds a node, at the top of the file if it has no parent. Its name is repeated in the extras. */
  node(name: string, parent?: Node, place: Place = {}, extras: Record<string, unknown> = {}): Node {
    const { position = [0, 0, 0], rotation = [0, 0, 0], scale = 1 } = place;
    const [sx, sy, sz] = typeof scale === "number" ? [scale, scale, scale] : scale;
    const { x, y, z, w } = turned(rotation);
    const node = this.document
      .createNode(name)
      .setTranslation([...position])
      .setRotation([x, y, z, w])
      .setScale([sx, sy, sz])
      .setExtras({ name, ...extras });
    (parent ?? this.scene).addChild(node);
    return node;
  }

  material(name: string, look: MaterialLook = {}): Material {
    const material = this.document
      .createMaterial(name)
      .setBaseColorFactor([...(look.colour ?? [1, 1, 1, 1])])
      .setEmissiveFactor([...(look.glow ?? [0, 0, 0])])
      .setRoughnessFactor(look.roughness ?? 1)
      .setMetallicFactor(look.metal ?? 0)
      .setAlphaMode(ALPHA[look.alpha ?? "solid"])
      .setDoubleSided(look.doubleSided ?? false)
      .setExtras(look.extras ?? {});
    if (look.picture) material.setBaseColorTexture(this.picture(name, look.picture));
    // The file format has no place for a relief, so it takes that of the normal map.
    if (look.relief) material.setNormalTexture(this.picture(`${name} relief`, look.relief));
    if (look.glowPicture) material.setEmissiveTexture(this.picture(`${name} glow`, look.glowPicture));
    return material;
  }

  /** A material for shapes of light, which are blended additively: black is invisible. */
  lightMaterial(name: string, doubleSided = true): Material {
    return this.material(name, { alpha: "blend", doubleSided, extras: { light: "none", add: true } });
  }

  mesh(node: Node, shape: MeshBuilder, material: Material): Node {
    const primitive = this.document
      .createPrimitive()
      .setMaterial(material)
      .setIndices(this.indexAccessor(shape.indices, shape.vertexCount))
      .setAttribute("POSITION", this.accessor(Accessor.Type.VEC3, new Float32Array(shape.positions)))
      .setAttribute("NORMAL", this.accessor(Accessor.Type.VEC3, new Float32Array(shape.normals)))
      .setAttribute("COLOR_0", this.accessor(Accessor.Type.VEC4, this.colours(shape.colours, shape.alphas), true));
    if (needsUvs(material)) {
      primitive.setAttribute("TEXCOORD_0", this.accessor(Accessor.Type.VEC2, new Float32Array(shape.uvs)));
    }
    const mesh = node.getMesh() ?? this.document.createMesh(node.getName());
    return node.setMesh(mesh.addPrimitive(primitive));
  }

  /** Gives the node a mesh that follows a skin's joints. Its colours are all in the material's texture. */
  skinnedMesh(node: Node, shape: MeshBuilder, material: Material, skin: Skin): Node {
    const primitive = this.document
      .createPrimitive()
      .setMaterial(material)
      .setIndices(this.accessor(Accessor.Type.SCALAR, new Uint16Array(shape.indices)))
      .setAttribute("POSITION", this.accessor(Accessor.Type.VEC3, new Float32Array(rounded(shape.positions))))
      .setAttribute("NORMAL", this.accessor(Accessor.Type.VEC3, this.quantize(shape.normals), true))
      .setAttribute("TEXCOORD_0", this.accessor(Accessor.Type.VEC2, new Uint16Array(shape.uvs.map((value) => Math.round(value * 65535))), true))
      .setAttribute("JOINTS_0", this.accessor(Accessor.Type.VEC4, new Uint8Array(shape.joints)))
      .setAttribute("WEIGHTS_0", this.accessor(Accessor.Type.VEC4, quantizeWeights(shape.weights), true));
    this.document.createExtension(MeshQuantization).setRequired(true);
    return node.setMesh(this.document.createMesh(node.getName()).addPrimitive(primitive)).setSkin(skin);
  }

  /**
   * As `mesh`, but quantized to about a third of the bytes, for large static meshes. Sets the node's position and
   * scale, so the node may have none of its own.
   */
  compactMesh(node: Node, shape: MeshBuilder, material: Material): Node {
    const { positions, normals, colours, alphas, lightDirections, uvs, indices } = weld(shape);
    const { middle, size } = quantizationRange(positions);
    const primitive = this.document
      .createPrimitive()
      .setMaterial(material)
      .setIndices(this.indexAccessor(indices, positions.length / 3))
      .setAttribute(
        "POSITION",
        this.accessor(
          Accessor.Type.VEC3,
          new Int16Array(positions.map((value, i) => Math.round(((value - (middle[i % 3] ?? 0)) / size) * QUANTIZED_MAX))),
          true,
        ),
      )
      .setAttribute("NORMAL", this.accessor(Accessor.Type.VEC3, this.quantize(normals), true))
      .setAttribute("COLOR_0", this.accessor(Accessor.Type.VEC4, this.colours(colours, alphas, lightDirections.length > 0 ? COLOUR_BITS.onStone : COLOUR_BITS.plain), true));
    if (needsUvs(material)) {
      primitive.setAttribute(
        "TEXCOORD_0",
        this.accessor(Accessor.Type.VEC2, new Uint16Array(uvs.map((value) => Math.round(value * 65535))), true),
      );
    }
    if (lightDirections.length > 0) primitive.setAttribute("_LIGHT_WAY", this.accessor(Accessor.Type.VEC4, this.quantize(lightDirections), true));
    this.document.createExtension(MeshQuantization).setRequired(true);
    return node
      .setMesh(this.document.createMesh(node.getName()).addPrimitive(primitive))
      .setTranslation(middle)
      .setScale([size, size, size]);
  }

  /** Adds an invisible mesh for collisions. */
  collider(name: string, shape: MeshBuilder, kind: "mesh" | "front" = "mesh"): Node {
    const { positions, indices } = weld({ positions: shape.positions, indices: shape.indices, normals: [], colours: [], alphas: [], lightDirections: [], uvs: [] });
    const primitive = this.document
      .createPrimitive()
      .setIndices(this.indexAccessor(indices, positions.length / 3))
      .setAttribute("POSITION", this.accessor(Accessor.Type.VEC3, new Float32Array(positions)));
    return this.node(name, undefined, {}, { collider: kind, hidden: true }).setMesh(
      this.document.createMesh(name).addPrimitive(primitive),
    );
  }

  /**
   * Adds a skin whose bind pose is the current pose of the bones. Their order is that of the builder's joint numbers.
   */
  skin(bones: readonly Node[]): Skin {
    const inverse = bones.flatMap((bone) => new Matrix4().fromArray(bone.getWorldMatrix()).invert().toArray());
    const skin = this.document.createSkin().setInverseBindMatrices(this.accessor(Accessor.Type.MAT4, new Float32Array(inverse)));
    for (const bone of bones) skin.addJoint(bone);
    return skin;
  }

  clip(name: string, tracks: readonly Track[], info: ClipInfo = {}): Animation {
    const clip = this.document.createAnimation(name);
    for (const track of tracks) {
      const turns = track.path === "rotation";
      const values = track.keys.flatMap(([, value]) => (turns ? rounded(turned(value).toArray()) : [...value]));
      const sampler = this.document
        .createAnimationSampler()
        .setInput(
          this.keys(
            Accessor.Type.SCALAR,
            track.keys.map(([time]) => time),
          ),
        )
        .setOutput(this.keys(turns ? Accessor.Type.VEC4 : Accessor.Type.VEC3, values))
        .setInterpolation(track.steps ? "STEP" : "LINEAR");
      const path = ({ position: "translation", rotation: "rotation", scale: "scale" } as const)[track.path];
      clip
        .addSampler(sampler)
        .addChannel(this.document.createAnimationChannel().setTargetNode(track.node).setTargetPath(path).setSampler(sampler));
    }
    this.clips[name] = info;
    return clip;
  }

  /** Writes the binary file and creates missing folders. */
  async write(path: string): Promise<void> {
    if (Object.keys(this.clips).length > 0) this.extras({ clips: this.clips });
    await mkdir(dirname(path), { recursive: true });
    // Separate vertex attributes compress a fifth smaller than interleaved ones.
    const io = new NodeIO().registerExtensions([MeshQuantization]).setVertexLayout(VertexLayout.SEPARATE);
    await writeFile(path, await io.writeBinary(this.document));
  }

  private picture(name: string, bytes: Uint8Array): Texture {
    const kind = { 0xff: "jpeg", 0x52: "webp" }[bytes[0] ?? 0] ?? "png";
    return this.document
      .createTexture(name)
      .setMimeType(`image/${kind}`)
      .setImage(bytes);
  }

  /** Stores a list of keys once for all clips that share it. */
  private keys(type: GLTF.AccessorType, values: readonly number[]): Accessor {
    const name = `${type} ${values.map((value) => value.toFixed(5)).join(" ")}`;
    const known = this.keyLists.get(name) ?? this.accessor(type, new Float32Array(values));
    this.keyLists.set(name, known);
    return known;
  }

  /** `count`: number of vertices. */
  private indexAccessor(indices: readonly number[], count: number): Accessor {
    return this.accessor(Accessor.Type.SCALAR, count > 65535 ? new Uint32Array(indices) : new Uint16Array(indices));
  }

  private accessor(
    type: GLTF.AccessorType,
    values: Float32Array | Int8Array | Uint8Array | Int16Array | Uint16Array | Uint32Array,
    normalised = false,
  ): Accessor {
    return this.document.createAccessor().setType(type).setArray(values).setNormalized(normalised).setBuffer(this.buffer);
  }

  /** Quantizes values from -1 to 1. */
  private quantize(values: readonly number[]): Int8Array {
    return new Int8Array(values.map((value) => Math.round(value * 127)));
  }

  /**
   * RGBA in 16 bits, since linear colours in 8 bits show steps in the dark. `bits`: how many significant bits are kept,
   * so that files compress well.
   */
  private colours(colours: readonly number[], alphas: readonly number[], seen: number = COLOUR_BITS.plain): Uint16Array {
    const values = new Uint16Array(alphas.length * 4);
    const whole = (value = 0): number => Math.round(Math.min(1, Math.max(0, value)) * 65535);
    const packed = (value = 0): number => {
      const step = 2 ** Math.max(0, Math.floor(Math.log2(whole(value) || 1)) - seen);
      return Math.min(65535, Math.round(whole(value) / step) * step);
    };
    alphas.forEach((alpha, i) => values.set([...colours.slice(i * 3, i * 3 + 3).map(packed), whole(Math.round(alpha * 2048) / 2048)], i * 4));
    return values;
  }
}
