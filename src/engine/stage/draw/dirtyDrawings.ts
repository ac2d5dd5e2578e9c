/**
 * Whether all drawings need an update although no node has changed: pictures were loaded or released, or the resolution
 * changed.
 */
export const dirtyDrawings = { all: false };
