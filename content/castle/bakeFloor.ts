import {
  Recast,
  RecastBuildContext,
  TriangleAreasArray,
  TrianglesArray,
  VerticesArray,
  allocCompactHeightfield,
  allocContourSet,
  allocHeightfield,
  allocPolyMesh,
  buildCompactHeightfield,
  buildContours,
  buildDistanceField,
  buildPolyMesh,
  buildRegions,
  calcGridSize,
  createHeightfield,
  erodeWalkableArea,
  filterLedgeSpans,
  filterLowHangingWalkableObstacles,
  filterWalkableLowHeightSpans,
  init,
  markBoxArea,
  markWalkableTriangles,
  rasterizeTriangles,
} from "recast-navigation";
import { Box3, Vector3 } from "three";
import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { FloorMesh } from "./FloorMesh.ts";
import { stairArea, type Solids } from "./Solids.ts";

/** Size of a voxel in metres. Larger ones would cut off the stairs. */
const CELL_SIZE = 0.1;
/** Height of a voxel in metres. */
const CELL_HEIGHT = 0.05;
/** Radius, height and highest step of a character, in metres. */
const WALKER = { radius: 0.4, height: 1.9, climb: 0.3 };
/** Steepest walkable slope, in degrees. */
const MAX_SLOPE = 45;
/** Distance by which a simplified edge may differ from the exact one, in voxels. */
const EDGE_ERROR = 2;
/** Least area of a region, in voxels. */
const MIN_REGION_AREA = 400;

/** Builds the navigation mesh, and keeps the part that is connected to the hall. */
export async function bakeFloor(shape: MeshBuilder, solids: Solids): Promise<FloorMesh> {
  await init();
  const context = new RecastBuildContext();
  const bounds = new Box3().setFromArray(shape.positions);
  const [low, high] = [
    bounds.min.toArray(),
    bounds.max
      .clone()
      .add(new Vector3(0, 2, 0))
      .toArray(),
  ];
  const { width, height } = calcGridSize(low, high, CELL_SIZE);
  const check = (done: boolean, step: string): void => {
    if (!done) throw new Error(`Baking the floor failed at: ${step}`);
  };

  const vertices = new VerticesArray();
  vertices.copy(shape.positions);
  const triangles = new TrianglesArray();
  triangles.copy(shape.indices);
  const areas = new TriangleAreasArray();
  areas.resize(shape.triangleCount);
  const cells = allocHeightfield();
  const [clearance, climb] = [Math.ceil(WALKER.height / CELL_HEIGHT), Math.floor(WALKER.climb / CELL_HEIGHT)];
  check(createHeightfield(context, cells, width, height, low, high, CELL_SIZE, CELL_HEIGHT), "heightfield");
  markWalkableTriangles(context, MAX_SLOPE, vertices, shape.vertexCount, triangles, shape.triangleCount, areas);
  check(rasterizeTriangles(context, vertices, shape.vertexCount, triangles, areas, shape.triangleCount, cells, climb), "triangles");
  filterLowHangingWalkableObstacles(context, climb, cells);
  filterLedgeSpans(context, clearance, climb, cells);
  filterWalkableLowHeightSpans(context, clearance, cells);

  const open = allocCompactHeightfield();
  check(buildCompactHeightfield(context, clearance, climb, cells, open), "open cells");
  check(erodeWalkableArea(context, Math.round(WALKER.radius / CELL_SIZE), open), "distance to walls");
  // Separate areas keep faces from covering both a slope and level ground, whose heights would be wrong.
  solids.plan.stairs.forEach((stairs, i) => {
    const [x0, z0, x1, z1] = stairArea(stairs);
    markBoxArea(context, [x0 - 0.2, -1, z0], [x1 + 0.2, solids.plan.storeys[1] + 0.5, z1], i + 1, open);
  });
  check(buildDistanceField(context, open), "distances");
  check(buildRegions(context, open, 0, MIN_REGION_AREA, MIN_REGION_AREA), "regions");
  const contours = allocContourSet();
  check(buildContours(context, open, EDGE_ERROR, 0, contours, Recast.RC_CONTOUR_TESS_WALL_EDGES), "contours");
  const mesh = allocPolyMesh();
  check(buildPolyMesh(context, contours, 3, mesh), "triangulation");

  const points = Array.from({ length: mesh.nverts() }, (_, i): Point => {
    const [x, y, z] = [
      low[0] + mesh.verts(i * 3) * CELL_SIZE,
      low[1] + mesh.verts(i * 3 + 1) * CELL_HEIGHT,
      low[2] + mesh.verts(i * 3 + 2) * CELL_SIZE,
    ];
    return [x, solids.groundAt(x, z, y), z];
  });
  const faces = Array.from({ length: mesh.npolys() }, (_, i): [number, number, number] =>
    upwards(points, [mesh.polys(i * 6), mesh.polys(i * 6 + 1), mesh.polys(i * 6 + 2)]),
  );
  const all = new FloorMesh(points, faces);
  return all.only(all.pieces()[0] ?? []);
}

function upwards(points: readonly Point[], [a, b, c]: [number, number, number]): [number, number, number] {
  const [p, q, r] = [a, b, c].map((i) => new Vector3(...(points[i] ?? [0, 0, 0])));
  if (!p || !q || !r) return [a, b, c];
  return q.sub(p).cross(r.sub(p)).y > 0 ? [a, b, c] : [a, c, b];
}
