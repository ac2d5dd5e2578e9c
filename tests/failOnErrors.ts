import { afterEach, beforeEach, expect, vi } from "vitest";
import { errorListeners } from "../src/engine/base/errorListeners.ts";

const errors: unknown[] = [];

// The game survives errors in listeners and behaviour trees, but a test fails. Mock `console.error` to expect an error.
errorListeners.add((error) => vi.isMockFunction(console.error) || errors.push(error));

beforeEach(() => void errors.splice(0));
afterEach(() => expect(errors).toEqual([]));
