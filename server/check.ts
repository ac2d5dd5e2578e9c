import * as v from "valibot";
import { Refusal } from "./Refusal.ts";

/** Validates the input of a call. Throws a refusal with the result code. */
export function check<Output>(schema: v.GenericSchema<unknown, Output>, input: unknown, code: number): Output {
  const result = v.safeParse(schema, input);
  if (!result.success) throw new Refusal(code, v.flatten(result.issues).root?.[0] ?? "a member is missing or wrong");
  return result.output;
}
