import { afterEach, beforeEach, expect, vi } from "vitest";
import { errorListeners } from "../src/engine/base/errorListeners.ts";

const errors: unknown[] = [];

// Players get on without a broken listener or character; a test mustn't. Who expects an error mocks `console.error`.
errorListeners.add((error) => vi.isMockFunction(console.error) || errors.push(error));

beforeEach(() => void errors.splice(0));
afterEach(() => expect(errors).toEqual([]));
