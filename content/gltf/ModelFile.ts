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
  /** Linear factor on the vertex colours. */
  colour?: readonly [number, number, number, number];
  /** A PNG, JPEG or WebP. */
  picture?: Uint8Array;
  /** Light that the surface gives by itself, linear. */
  glow?: readonly [number, number, number];
  /** A picture of that light, over the same surface. */
  glowPicture?: Uint8Array;
  /** For baked surfaces. Green: how far they stand out; blue: how well they mirror lamps. */
  relief?: Uint8Array;
  /** "cut" draws a pixel or leaves it out; "blend" mixes it with what lies behind. */
  alpha?: "solid" | "cut" | "blend";
  doubleSided?: boolean;
  roughness?: number;
  metal?: number;
  extras?: Record<string, unknown>;
}

/** Keys of one node in a clip. Times are seconds; rotations are Euler degrees in the order YXZ. */
export interface Track {
  node: Node;
  path: "position" | "rotation" | "scale";
  keys: readonly (readonly [time: number, value: Point])[];
  /** Jumps from key to key instead of gliding. */
  steps?: boolean;
}

export interface ClipInfo {
  loop?: boolean;
  habit?: { clip: string; after: number };
  /** `at` in seconds from the clip's start. */
  events?: readonly { at: number; name: string }[];
}

/** Fine enough for bodies and turns: a quarter of a millimetre. Round numbers have few digits, so that files pack well. */
const rounded = (values: readonly number[]): number[] => values.map((value) => Math.round(value * 4096) / 4096);

/** The highest of the whole numbers in which corners of compact bodies are stored. */
const MOST = 32767;
/** Metres. Larger bodies are rooms: their corners keep to whole millimetres, as their plans do, so that files pack well. */
const ROOM = 8;

/** What a compact body's numbers are counted from, and half of the widest that they can reach. Metres. */
function roomFor(positions: readonly number[]): { middle: [number, number, number]; size: number } {
  const bounds = new Box3().setFromArray(positions);
  const widest = Math.max(...bounds.getSize(new Vector3()).toArray());
  const middle = bounds.getCenter(new Vector3());
  if (widest < ROOM) return { middle: middle.toArray(), size: widest / 2 || 1 };
  // One more, since the middle moves a little.
  const steps = Math.ceil((widest * 500 + 1) / MOST);
  return { middle: middle.multiplyScalar(1000).round().divideScalar(1000).toArray(), size: (steps * MOST) / 1000 };
}

/** Bits of a colour that count, after its first one. On stone and wood nobody sees more. */
const SEEN = { plain: 7, onStone: 5 };

const ALPHA = { solid: "OPAQUE", cut: "MASK", blend: "BLEND" } as const satisfies Record<string, GLTF.MaterialAlphaMode>;

/** Four shares for each vertex, in steps of 1/255; they still add up to 1. */
function wholeShares(weights: readonly number[]): Uint8Array {
  const whole = new Uint8Array(weights.map((share) => Math.round(share * 255)));
  for (let i = 0; i < whole.length; i += 4) {
    const [a = 0, b = 0, c = 0, d = 0] = whole.subarray(i, i + 4);
    whole[i] = a + 255 - (a + b + c + d);
  }
  return whole;
}

/** Light in the air keeps its size there. */
const needsUvs = (material: Material): boolean =>
  material.getBaseColorTexture() !== null || material.getEmissiveTexture() !== null || material.getExtras().light === "air";

/** One glTF binary in the making: a model, an effect, or a whole scene. */
export class ModelFile {
  private readonly document = new Document();
  private readonly buffer = this.document.createBuffer();
  private readonly scene: Scene = this.document.createScene();
  private readonly clips: Record<string, ClipInfo> = {};
  private readonly keyLists = new Map<string, Accessor>();

  /** Extras of the scene, such as `clipsFrom`. */
  extras(values: Record<string, unknown>): this {
    this.scene.setExtras({ ...this.scene.getExtras(), ...values });
    return this;
  }

  /** Without a parent the node stands at the top of the file. Its name is repeated in the extras. */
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
    // Not the file format's normals, but its place for them.
    if (look.relief) material.setNormalTexture(this.picture(`${name} relief`, look.relief));
    if (look.glowPicture) material.setEmissiveTexture(this.picture(`${name} glow`, look.glowPicture));
    return material;
  }

  /** For bodies of light: their colours are added to what lies behind, so that black is unseen. */
  lightMaterial(name: string, doubleSided = true): Material {
    return this.material(name, { alpha: "blend", doubleSided, extras: { light: "none", add: true } });
  }

  /** Gives the node a body. */
  mesh(node: Node, shape: MeshBuilder, material: Material): Node {
    const primitive = this.document
      .createPrimitive()
      .setMaterial(material)
      .setIndices(this.corners(shape.indices, shape.vertexCount))
      .setAttribute("POSITION", this.list(Accessor.Type.VEC3, new Float32Array(shape.positions)))
      .setAttribute("NORMAL", this.list(Accessor.Type.VEC3, new Float32Array(shape.normals)))
      .setAttribute("COLOR_0", this.list(Accessor.Type.VEC4, this.colours(shape.colours, shape.alphas), true));
    if (needsUvs(material)) {
      primitive.setAttribute("TEXCOORD_0", this.list(Accessor.Type.VEC2, new Float32Array(shape.uvs)));
    }
    const mesh = node.getMesh() ?? this.document.createMesh(node.getName());
    return node.setMesh(mesh.addPrimitive(primitive));
  }

  /** A body that follows bones. Its colours are all in the material's picture. */
  skinnedMesh(node: Node, shape: MeshBuilder, material: Material, skin: Skin): Node {
    const primitive = this.document
      .createPrimitive()
      .setMaterial(material)
      .setIndices(this.list(Accessor.Type.SCALAR, new Uint16Array(shape.indices)))
      .setAttribute("POSITION", this.list(Accessor.Type.VEC3, new Float32Array(rounded(shape.positions))))
      .setAttribute("NORMAL", this.list(Accessor.Type.VEC3, this.shares(shape.normals), true))
      .setAttribute("TEXCOORD_0", this.list(Accessor.Type.VEC2, new Uint16Array(shape.uvs.map((value) => Math.round(value * 65535))), true))
      .setAttribute("JOINTS_0", this.list(Accessor.Type.VEC4, new Uint8Array(shape.joints)))
      .setAttribute("WEIGHTS_0", this.list(Accessor.Type.VEC4, wholeShares(shape.weights), true));
    this.document.createExtension(MeshQuantization).setRequired(true);
    return node.setMesh(this.document.createMesh(node.getName()).addPrimitive(primitive)).setSkin(skin);
  }

  /**
   * As `mesh`, in about a third of the bytes: for large bodies that stand still. The node may have no place of its own,
   * since it brings the stored whole numbers back to metres.
   */
  compactMesh(node: Node, shape: MeshBuilder, material: Material): Node {
    const { positions, normals, colours, alphas, lightWays, uvs, indices } = weld(shape);
    const { middle, size } = roomFor(positions);
    const primitive = this.document
      .createPrimitive()
      .setMaterial(material)
      .setIndices(this.corners(indices, positions.length / 3))
      .setAttribute(
        "POSITION",
        this.list(
          Accessor.Type.VEC3,
          new Int16Array(positions.map((value, i) => Math.round(((value - (middle[i % 3] ?? 0)) / size) * MOST))),
          true,
        ),
      )
      .setAttribute("NORMAL", this.list(Accessor.Type.VEC3, this.shares(normals), true))
      .setAttribute("COLOR_0", this.list(Accessor.Type.VEC4, this.colours(colours, alphas, lightWays.length > 0 ? SEEN.onStone : SEEN.plain), true));
    if (needsUvs(material)) {
      primitive.setAttribute(
        "TEXCOORD_0",
        this.list(Accessor.Type.VEC2, new Uint16Array(uvs.map((value) => Math.round(value * 65535))), true),
      );
    }
    if (lightWays.length > 0) primitive.setAttribute("_LIGHT_WAY", this.list(Accessor.Type.VEC4, this.shares(lightWays), true));
    this.document.createExtension(MeshQuantization).setRequired(true);
    return node
      .setMesh(this.document.createMesh(node.getName()).addPrimitive(primitive))
      .setTranslation(middle)
      .setScale([size, size, size]);
  }

  /** A body that is met but never seen. */
  collider(name: string, shape: MeshBuilder, kind: "mesh" | "front" = "mesh"): Node {
    const { positions, indices } = weld({ positions: shape.positions, indices: shape.indices, normals: [], colours: [], alphas: [], lightWays: [], uvs: [] });
    const primitive = this.document
      .createPrimitive()
      .setIndices(this.corners(indices, positions.length / 3))
      .setAttribute("POSITION", this.list(Accessor.Type.VEC3, new Float32Array(positions)));
    return this.node(name, undefined, {}, { collider: kind, hidden: true }).setMesh(
      this.document.createMesh(name).addPrimitive(primitive),
    );
  }

  /** A skin in the pose in which the bones stand now. The order is that of the builder's joint numbers. */
  skin(bones: readonly Node[]): Skin {
    const inverse = bones.flatMap((bone) => new Matrix4().fromArray(bone.getWorldMatrix()).invert().toArray());
    const skin = this.document.createSkin().setInverseBindMatrices(this.list(Accessor.Type.MAT4, new Float32Array(inverse)));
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

  /** Writes the binary; missing folders are made. */
  async write(path: string): Promise<void> {
    if (Object.keys(this.clips).length > 0) this.extras({ clips: this.clips });
    await mkdir(dirname(path), { recursive: true });
    // Lists of like values pack a fifth smaller than corner after corner.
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

  /** Clips have many keys in common: each list is stored once. */
  private keys(type: GLTF.AccessorType, values: readonly number[]): Accessor {
    const name = `${type} ${values.map((value) => value.toFixed(5)).join(" ")}`;
    const known = this.keyLists.get(name) ?? this.list(type, new Float32Array(values));
    this.keyLists.set(name, known);
    return known;
  }

  /** `count`: how many there are to choose from. */
  private corners(indices: readonly number[], count: number): Accessor {
    return this.list(Accessor.Type.SCALAR, count > 65535 ? new Uint32Array(indices) : new Uint16Array(indices));
  }

  private list(
    type: GLTF.AccessorType,
    values: Float32Array | Int8Array | Uint8Array | Int16Array | Uint16Array | Uint32Array,
    normalised = false,
  ): Accessor {
    return this.document.createAccessor().setType(type).setArray(values).setNormalized(normalised).setBuffer(this.buffer);
  }

  /** From -1 to 1. */
  private shares(values: readonly number[]): Int8Array {
    return new Int8Array(values.map((value) => Math.round(value * 127)));
  }

  /** In 16 bits: linear values in 8 bits show steps in the dark. Of bright ones only the first bits count, so that files pack well. */
  private colours(colours: readonly number[], alphas: readonly number[], seen: number = SEEN.plain): Uint16Array {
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
