// Runs in the browser: puts models in front of a camera. Opened by `Studio.ts`.
import * as THREE from "three";
import { GLTFLoader } from "three/addons/loaders/GLTFLoader.js";
import { expose } from "./softLight.js";

const renderer = new THREE.WebGLRenderer({ alpha: true, antialias: true, preserveDrawingBuffer: true });
document.body.append(renderer.domElement);
const loader = new GLTFLoader();
const pictures = new THREE.TextureLoader();
const files = new Map();

const load = (name) => {
  if (!files.has(name)) files.set(name, loader.loadAsync(`/public/scene/Conventional/${name}.lh`));
  return files.get(name);
};

/** Lamps as the game's halls have them: moonlight from behind, a candle in front. */
function light(scene, power) {
  scene.add(new THREE.HemisphereLight("#cfd4ee", "#4a3a44", 1.7 * power));
  for (const [colour, strength, x, y, z] of [["#ffe2b8", 2.1, 2, 3, 4], ["#8fa4ff", 2.4, -3, 3, -3], ["#ffb070", 0.7, -3, 1, 2]]) {
    const lamp = new THREE.DirectionalLight(colour, strength * power);
    lamp.position.set(x, y, z);
    scene.add(lamp);
  }
}

/** Glows and haze would count as parts of the body, and have no place in a picture with lamps of its own. */
function removeAirLights(body) {
  const found = [];
  body.traverse((node) => node.material?.userData.light === "air" && found.push(node));
  for (const node of found) node.removeFromParent();
}

async function pose(scene, { model, clip, time = 0, at = [0, 0, 0], turn = 0, picture }) {
  // Loaded anew for each place: skinned bodies don't share a skeleton.
  const file = await loader.loadAsync(`/public/scene/Conventional/${model}.lh`);
  const body = file.scene;
  removeAirLights(body);
  const look = picture && await pictures.loadAsync(`/public/scene/Conventional/Assets/Resources/textures/characters/${picture}.png`);
  if (look) Object.assign(look, { flipY: false, colorSpace: THREE.SRGBColorSpace });
  body.traverse((node) => {
    node.frustumCulled = false;
    node.castShadow = node.receiveShadow = true;
    if (!node.isMesh) return;
    const { map, emissive, emissiveMap } = node.material;
    node.material = new THREE.MeshLambertMaterial({ map: look ?? map, emissive, emissiveMap });
  });
  if (clip) {
    const shared = file.userData.clipsFrom ?? file.scene.userData.clipsFrom;
    const own = file.animations.find(({ name }) => name === clip);
    const found = own ?? (await load(shared.split("/").pop().replace(".lh", ""))).animations.find(({ name }) => name === clip);
    if (!found) throw new Error(`${model} has no clip ${clip}`);
    const mixer = new THREE.AnimationMixer(body);
    const action = mixer.clipAction(found);
    action.setLoop(THREE.LoopOnce);
    action.clampWhenFinished = true;
    action.play();
    mixer.update(time);
  }
  body.position.set(...at);
  body.rotation.y = THREE.MathUtils.degToRad(turn);
  scene.add(body);
  return body;
}

/** `frame`: the lowest and highest point and the middle that the picture shows, metres. */
window.shoot = async ({ width, height, models, background, frame, pitch = 0, power = 1, lamps, rounds }) => {
  renderer.setPixelRatio(1);
  renderer.setSize(width, height);
  const scene = new THREE.Scene();
  scene.background = background ? new THREE.Color(background) : null;
  if (!lamps) light(scene, power);
  const people = new THREE.Group();
  scene.add(people);
  for (const model of models) await pose(people, model);
  const { low, high, middle = 0, depth = 0 } = frame;
  const camera = new THREE.PerspectiveCamera(18, width / height, 0.1, 200);
  const distance = (high - low) / 2 / Math.tan(THREE.MathUtils.degToRad(9));
  const angle = THREE.MathUtils.degToRad(pitch);
  const eye = new THREE.Vector3(middle, (low + high) / 2, depth);
  camera.position.set(eye.x, eye.y + Math.sin(angle) * distance, eye.z + Math.cos(angle) * distance);
  camera.lookAt(eye);
  if (lamps) expose(renderer, scene, camera, people, { lamps, rounds, width, height });
  else renderer.render(scene, camera);
  return renderer.domElement.toDataURL("image/png");
};

/** Where the head of a standing model is, for close pictures. */
window.headOf = async (model, clip, time) => {
  const scene = new THREE.Scene();
  const body = await pose(scene, { model, clip, time });
  scene.updateMatrixWorld(true);
  const head = body.getObjectByName("sp_head").getWorldPosition(new THREE.Vector3());
  const box = new THREE.Box3().setFromObject(body, true);
  return { head: head.toArray(), low: box.min.y, high: box.max.y, wide: box.max.x - box.min.x };
};
window.ready = true;
