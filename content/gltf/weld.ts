export interface WeldedMesh {
  /** Three numbers for each corner. */
  positions: number[];
  normals: number[];
  colours: number[];
  /** One for each corner. */
  alphas: number[];
  /** Four for each corner, or none. */
  lightWays: number[];
  /** Two for each corner. */
  uvs: number[];
  indices: number[];
}

/** Joins corners that are alike in everything. */
export function weld({ positions, normals, colours, alphas, lightWays, uvs, indices }: Readonly<WeldedMesh>): WeldedMesh {
  const welded: WeldedMesh = { positions: [], normals: [], colours: [], alphas: [], lightWays: [], uvs: [], indices: [] };
  const places = new Map<string, number>();
  const parts = [
    [positions, welded.positions, 3],
    [normals, welded.normals, 3],
    [colours, welded.colours, 3],
    [alphas, welded.alphas, 1],
    [lightWays, welded.lightWays, 4],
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
