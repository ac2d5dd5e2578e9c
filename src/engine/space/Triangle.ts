export { Triangle } from "three";
