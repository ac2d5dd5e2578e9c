export { Vector4 } from "three";
