import { Vector3 } from "./Vector3.ts";

/** Names of the methods that return the vector itself, since they change it. */
type MutatingMethod = {
  [Name in keyof Vector3]: Vector3[Name] extends (...args: never[]) => Vector3 ? Exclude<Name, "clone"> : never;
}[keyof Vector3];

type FixedVector = {
  readonly [Name in keyof Vector3]: Name extends MutatingMethod
    ? (this: never, ...args: never[]) => never
    : Vector3[Name];
};

/** A constant vector. `clone` it for calculations; changing it throws an error. */
export const fixedVector = (x = 0, y = 0, z = 0): FixedVector => Object.freeze(new Vector3(x, y, z)) as FixedVector;
