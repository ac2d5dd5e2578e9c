/*
 * Multiplies the colour of each vertex by the lamplight that reaches it, and stores beside it the
 * direction of that light. One LampLight holds the lamps of all zones, so light can cross from
 * room to room.
 */
import { Vector3 } from "three";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { insideRoom } from "./insideRoom.ts";
import { LampLight } from "./LampLight.ts";
import type { Zone } from "./Zone.ts";

/** Steps in which the directions of light are stored, which makes the file smaller. */
const DIRECTION_STEPS = 10;

/** Bakes the light of all lamps into the vertex colours of the zones. `solid`: meshes that cast shadows. */
export function bakeLight(zones: readonly Zone[], solid: MeshBuilder): void {
  const lamplight = new LampLight(
    zones.flatMap((zone) => zone.lamps),
    solid,
  );
  for (const { mesh, marks, emissiveRanges, relocatedRanges, projectingRanges, opaqueVertices, area, gloom } of zones) {
    const light = (body: MeshBuilder, isDark: (index: number) => boolean): void => {
      let index = 0;
      const ways: number[] = [];
      body.paint((colour, position, normal) => {
        // Ranges hold vertex numbers of the mesh, with the end excluded, so marks skip them.
        const [, , there] = (body === mesh && relocatedRanges.find(([from, end]) => index >= from && index < end)) || [];
        const place = there ? new Vector3(there[0], position.y, there[1]) : insideRoom(position, normal, area);
        // Despite its name, isDark is true for vertices that need lamplight; emissive ones keep
        // their colour and get a zero direction.
        const light = isDark(index) ? lamplight.at(place, normal, there ? 0 : gloom) : undefined;
        const [, , wall] = (body === mesh && projectingRanges.find(([from, end]) => index >= from && index < end)) || [];
        // A projecting face takes 30% of the light for its own normal and 70% of that for the
        // wall's.
        if (light) colour.multiply(wall ? light.colour.clone().lerp(lamplight.at(place, wall, gloom).colour, 0.7) : light.colour);
        // Four numbers per vertex: the direction in tenths, so 0.84 becomes 0.8, then 1 if it
        // stays opaque.
        ways.push(...(light?.way.toArray() ?? [0, 0, 0]).map((part) => Math.round(part * DIRECTION_STEPS) / DIRECTION_STEPS), body === mesh && opaqueVertices.has(index) ? 1 : 0);
        index++;
      });
      body.lightDirections = ways;
    };
    light(marks, () => true);
    light(mesh, (index) => !emissiveRanges.some(([from, end]) => index >= from && index < end));
  }
}
