/*
 * Bakes a posed character into the zone's mesh as fixed, vertex-coloured triangles. `addFigure`
 * loads the model, finds the clip, moves the skeleton to the wanted time and places the whole
 * scene. It then works out where each vertex ends up, rebuilds the normals from the posed faces
 * and samples the texture once per vertex. No skeleton or texture reaches the zone, so detail
 * finer than the vertices is lost.
 */
import type { Zone } from "../../../castle/Zone.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { readFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import { AnimationMixer, type Material, MathUtils, type Mesh, SkinnedMesh, Texture, Vector3 } from "three";
import { GLTFLoader } from "three/addons/loaders/GLTFLoader.js";

/**
 * Resolved from this module's own location, so it doesn't depend on the working directory.
 */
const MODEL_FOLDER = fileURLToPath(new URL("../../../../public/scene/Conventional/", import.meta.url));

type File = Awaited<ReturnType<GLTFLoader["parseAsync"]>>;

async function read(name: string): Promise<File> {
  const bytes = await readFile(`${MODEL_FOLDER}${name}.lh`);
  // The loader can't decode pictures in Node; `skinOf` does it.
  const loader = new GLTFLoader().register(() => ({ name: "noPictures", loadTexture: async () => new Texture() }));
  // A Node buffer may be a slice of a larger shared one. Copying it first gives the loader a
  // buffer that holds exactly this file.
  return loader.parseAsync(new Uint8Array(bytes).buffer, "");
}

/** The texture of a model. */
async function skinOf({ parser }: File): Promise<ImageData> {
  // Only the first picture is used, for all meshes of the model, and it must be embedded in the
  // file.
  const { images } = parser.json as { images: { bufferView: number }[] };
  const image = await loadImage(new Uint8Array((await parser.getDependency("bufferView", images[0].bufferView)) as ArrayBuffer));
  const context = createCanvas(image.width, image.height).getContext("2d");
  context.drawImage(image, 0, 0);
  return context.getImageData(0, 0, image.width, image.height) as ImageData;
}

export interface Pose {
  clip: string;
  /** Seconds into the clip. */
  time: number;
  at: Point;
  /** Degrees; 0 faces +z. */
  turn?: number;
  scale?: number;
  /** A silhouette that hides the character's identity. */
  isDark?: boolean;
}

const SILHOUETTE_TINT = 0x2a1a1c;

/** Adds a character to a scene, in a pose from one of its clips. */
export async function addFigure({ mesh }: Zone, name: string, { clip, time, at, turn = 0, scale = 1, isDark = false }: Pose): Promise<void> {
  const file = await read(`${name}_1`);
  const clips = name.startsWith("r_1") ? "clips_hider" : "clips_monster";
  // The model's own clips come first, so they win over shared ones of the same name. Shared clips
  // fit because the mixer finds the bones by name.
  const found = [...file.animations, ...(await read(clips)).animations].find((animation) => animation.name === clip);
  if (!found) throw new Error(`${name} has no clip ${clip}`);
  const mixer = new AnimationMixer(file.scene);
  mixer.clipAction(found).play();
  // One update from zero sets the pose. Clips loop by default, so a time past the end wraps round.
  mixer.update(time);
  file.scene.position.set(...at);
  file.scene.rotation.y = MathUtils.degToRad(turn);
  file.scene.scale.setScalar(scale);
  // Has to follow the pose and the placing: the bone transforms and `matrixWorld` below read these
  // matrices.
  file.scene.updateMatrixWorld(true);

  const { data, width, height } = await skinOf(file);
  const bodies: Mesh<Mesh["geometry"], Material>[] = [];
  file.scene.traverse((node) => {
    if ((node as Mesh).isMesh) bodies.push(node as Mesh<Mesh["geometry"], Material>);
  });
  const [place, corners] = [new Vector3(), [new Vector3(), new Vector3(), new Vector3()]];
  for (const body of bodies) {
    const { position, uv } = body.geometry.attributes;
    const index = body.geometry.index;
    const points = Array.from({ length: position.count }, (_, i) => {
      place.fromBufferAttribute(position, i);
      if (body instanceof SkinnedMesh) body.applyBoneTransform(i, place);
      return place.clone().applyMatrix4(body.matrixWorld);
    });
    const normals = points.map(() => new Vector3());
    const faces = Array.from({ length: (index?.count ?? position.count) / 3 }, (_, i) =>
      [0, 1, 2].map((corner) => index?.getX(i * 3 + corner) ?? i * 3 + corner),
    );
    for (const face of faces) {
      face.forEach((point, i) => corners[i].copy(points[point]));
      // The cross product grows with the area of the face, so large faces count for more in the
      // sum at each vertex. `corners` holds copies, because `sub` and `cross` overwrite their
      // vector.
      const normal = corners[1].sub(corners[0]).cross(corners[2].sub(corners[0]));
      for (const point of face) normals[point].add(normal);
    }
    // Face indices start at 0 for each body, so they are shifted by the number of vertices already
    // in the mesh.
    const first = mesh.vertexCount;
    points.forEach((point, i) => {
      const [x, y] = uv ? [uv.getX(i), uv.getY(i)] : [0.5, 0.5];
      // Wraps coordinates outside 0 to 1, negative ones too: -0.25 becomes 0.75, which is column
      // 48 of 64. The factor 4 is for the RGBA bytes.
      const pixel = (Math.floor((((y % 1) + 1) % 1) * height) * width + Math.floor((((x % 1) + 1) % 1) * width)) * 4;
      mesh.surface("plain", isDark ? SILHOUETTE_TINT : (data[pixel] << 16) | (data[pixel + 1] << 8) | data[pixel + 2]);
      mesh.vertex(point.toArray(), normals[i].toArray(), [0.5, 0.5]);
    });
    for (const [a, b, c] of faces) mesh.triangle(first + a, first + b, first + c);
  }
}
