export { Matrix4 } from "three";
