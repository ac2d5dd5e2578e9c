export interface WeldedMesh {
  /** Three numbers for each vertex, as in `normals` and `colours`. */
  positions: number[];
  normals: number[];
  colours: number[];
  /** One number for each vertex. */
  alphas: number[];
  /** Four numbers for each vertex, or none. */
  lightDirections: number[];
  /** Two numbers for each vertex. */
  uvs: number[];
  indices: number[];
}

/** Merges vertices that are equal in all attributes. */
export function weld({ positions, normals, colours, alphas, lightDirections, uvs, indices }: Readonly<WeldedMesh>): WeldedMesh {
  const welded: WeldedMesh = { positions: [], normals: [], colours: [], alphas: [], lightDirections: [], uvs: [], indices: [] };
  const places = new Map<string, number>();
  const parts = [
    [positions, welded.positions, 3],
    [normals, welded.normals, 3],
    [colours, welded.colours, 3],
    [alphas, welded.alphas, 1],
    [lightDirections, welded.lightDirections, 4],
    [uvs, welded.uvs, 2],
  ] as const;
  const moved = Array.from({ length: positions.length / 3 }, (_, corner) => {
    const values = parts.map(([from, , size]) => from.slice(corner * size, corner * size + size));
    const key = values.flatMap((part) => part.map((value) => Math.round(value * 2000))).join();
    const known = places.get(key);
    if (known !== undefined) return known;
    const place = places.size;
    places.set(key, place);
    parts.forEach(([, to], i) => to.push(...(values[i] ?? [])));
    return place;
  });
  welded.indices = indices.map((corner) => moved[corner] ?? 0);
  return welded;
}
