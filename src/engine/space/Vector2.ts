export { Vector2 } from "three";
