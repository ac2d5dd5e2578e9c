// Runs in the browser: lamps as large as candles and windows are, so that shadows are soft and hollows dark.
import * as THREE from "three";
import { FullScreenQuad } from "three/addons/postprocessing/Pass.js";

const VERTEX = "varying vec2 place; void main() { place = uv; gl_Position = vec4(position.xy, 0.0, 1.0); }";
const shader = (uniforms, body, blending) =>
  new FullScreenQuad(new THREE.ShaderMaterial({
    uniforms, vertexShader: VERTEX, depthTest: false, depthWrite: false, ...blending,
    fragmentShader: `uniform sampler2D picture; uniform float share; varying vec2 place; void main() { vec4 c = texture2D(picture, place); ${body} }`,
  }));

/** Point i of n that are spread evenly over a sphere. */
function spread(i, n) {
  const up = 1 - (2 * i + 1) / n;
  const angle = i * 2.399963;
  const wide = Math.sqrt(1 - up * up);
  return new THREE.Vector3(wide * Math.cos(angle), up, wide * Math.sin(angle));
}

function hang({ colour, power }, { center, radius }) {
  const light = new THREE.DirectionalLight(colour, power);
  light.target.position.copy(center);
  light.castShadow = true;
  light.shadow.mapSize.set(1024, 1024);
  light.shadow.normalBias = 0.03;
  light.shadow.bias = -0.0008;
  Object.assign(light.shadow.camera, { left: -radius, right: radius, top: radius, bottom: -radius, near: 0.1, far: radius * 4 });
  return light;
}

/** The mean of `rounds` pictures. In each one every lamp stands elsewhere within its size, and the camera is moved by less than a pixel. */
export function expose(renderer, scene, camera, body, { lamps, rounds = 24, width, height }) {
  const ball = new THREE.Box3().setFromObject(body, true).getBoundingSphere(new THREE.Sphere());
  const lights = lamps.map((lamp) => hang(lamp, ball));
  for (const light of lights) scene.add(light, light.target);
  const still = new THREE.WebGLRenderTarget(width, height, { type: THREE.HalfFloatType });
  const sum = new THREE.WebGLRenderTarget(width, height, { type: THREE.FloatType });
  const add = shader({ picture: { value: still.texture }, share: { value: 1 / rounds } }, "gl_FragColor = c * share;",
    { blending: THREE.CustomBlending, blendSrc: THREE.OneFactor, blendDst: THREE.OneFactor });
  const show = shader({ picture: { value: sum.texture }, share: { value: 1 } },
    "vec3 light = 1.0 - exp(-1.5 * c.rgb / max(c.a, 0.001)); gl_FragColor = vec4(pow(light, vec3(1.0 / 2.2)) * c.a, c.a);", { blending: THREE.NoBlending });

  renderer.shadowMap.enabled = true;
  renderer.setClearColor("#000000", 0);
  renderer.setRenderTarget(sum);
  renderer.clear();
  for (let round = 0; round < rounds; round += 1) {
    lights.forEach((light, i) => {
      const { from, size } = lamps[i];
      const place = spread((round * 7 + i * 5) % rounds, rounds).multiplyScalar(size).add(new THREE.Vector3(...from).normalize());
      light.position.copy(ball.center).addScaledVector(place.normalize(), ball.radius * 2);
    });
    camera.setViewOffset(width, height, ((round * 0.618034) % 1) - 0.5, ((round * 0.754878) % 1) - 0.5, width, height);
    renderer.setRenderTarget(still);
    renderer.clear();
    renderer.render(scene, camera);
    renderer.setRenderTarget(sum);
    renderer.autoClear = false;
    add.render(renderer);
    renderer.autoClear = true;
  }
  renderer.setRenderTarget(null);
  show.render(renderer);
  renderer.shadowMap.enabled = false;
  still.dispose();
  sum.dispose();
}
