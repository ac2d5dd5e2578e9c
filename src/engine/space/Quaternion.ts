export { Quaternion } from "three";
