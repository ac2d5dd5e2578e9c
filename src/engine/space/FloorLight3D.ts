import { BufferGeometry, Mesh, ShaderMaterial } from "three";
import { matchTimer } from "../time/matchTimer.ts";
import { setDrawStates } from "./drawing/drawStates.ts";
import { shaderUniforms } from "./drawing/shaderUniforms.ts";
import { Node3D } from "./Node3D.ts";
import type { Scene3D } from "./Scene3D.ts";

/** Animated light on the floor. Its shaders get the time of the match as `seconds`. */
export abstract class FloorLight3D extends Node3D {
  declare readonly object: Mesh<BufferGeometry, ShaderMaterial>;

  protected constructor(
    name: string,
    shaders: Pick<ShaderMaterial, "vertexShader" | "fragmentShader">,
    values: Readonly<Record<string, unknown>> = {},
  ) {
    const uniforms = shaderUniforms({ ...values, seconds: 0 });
    const material = new ShaderMaterial({ ...shaders, uniforms, toneMapped: false, transparent: true });
    setDrawStates(material, {
      blend: true,
      blendSource: "one",
      blendDestination: "one",
      depthWrite: false,
      cull: "none",
    });
    super(name, new Mesh(new BufferGeometry(), material));
    this.object.onBeforeRender = () => void (uniforms.seconds.value = matchTimer.now / 1000);
  }

  /** Keeps the material: disposing of it would make the library compile the shader again for the next one. */
  override destroy(): void {
    this.object.geometry.dispose();
    super.destroy();
  }

  protected setGeometry(geometry: BufferGeometry): void {
    this.object.geometry.dispose();
    this.object.geometry = geometry;
  }

  protected override sceneChanged(before: Scene3D | undefined): void {
    before?.lines.delete(this);
    this.scene?.lines.add(this);
  }
}
