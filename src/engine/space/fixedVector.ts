import { Vector3 } from "./Vector3.ts";

/** All operations that give back the vector itself: they work in place. */
type Changing = {
  [Name in keyof Vector3]: Vector3[Name] extends (...args: never[]) => Vector3 ? Exclude<Name, "clone"> : never;
}[keyof Vector3];

type FixedVector = {
  readonly [Name in keyof Vector3]: Name extends Changing ? (this: never, ...args: never[]) => never : Vector3[Name];
};

/** A vector that nobody can change, for constants: `clone` it to reckon with it. Who changes it all the same, elsewhere, gets an error. */
export const fixedVector = (x = 0, y = 0, z = 0): FixedVector => Object.freeze(new Vector3(x, y, z)) as FixedVector;
