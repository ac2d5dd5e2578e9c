import { describe, expect, test, vi } from "vitest";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import { Material3D } from "../../engine/space/Material3D.ts";
import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector2 } from "../../engine/space/Vector2.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { stage } from "../../engine/stage/stage.ts";
import { faceAlong } from "./faceAlong.ts";
import { GeometryUtils as g } from "./GeometryUtils.ts";
import { VectorMath } from "./VectorMath.ts";

const v = (x: number, y: number, z: number) => new Vector3(x, y, z);
const [a, b, c] = [v(0, 0, 0), v(10, 0, 0), v(0, 0, 10)];

describe("angles and distances", () => {
  test.each([
    [v(1, 0, 0), v(-1, 0, 0), 180],
    [v(1, 0, 0), v(0, 0, 5), 90],
    [v(0.1, 0.2, 0.3), v(0.1, 0.2, 0.3), 0],
    [v(0, 0, 0), v(1, 0, 0), 90],
  ])("between %o and %o", (u, w, degrees) => expect(g.angleBetween(u, w)).toBeCloseTo(degrees, 5));

  test("a point behind the origin lies below 0 on the axis, however long that is", () => {
    expect([v(1, 0, 0), v(10, 0, 0)].map((axis) => g.projectOnAxis(v(2, 7, 0), v(5, 0, 0), axis))).toEqual([-3, -3]);
  });

  test("points are carried into a turned node's space and back, whatever its scale", () => {
    const { transform } = new Node3D();
    transform.position = v(10, 0, 0);
    transform.localScale = v(3, 3, 3);
    expect(g.InverseTransformPoint(transform, v(12, 3, -4)).toArray()).toEqual([2, 3, -4]);
    transform.rotationEuler = v(20, 130, 0);
    const back = g.TransformPoint(transform, g.InverseTransformPoint(transform, v(12, 3, -4)));
    expect(back.distanceTo(v(12, 3, -4))).toBeLessThan(1e-9);
  });

  test("heights don't count on the ground", () => {
    const [one, other] = [v(0, 5, 0), v(3, -7, 4)];
    expect(g.distancePointXZ(one, other)).toBe(25);
    expect([5, 5.01].map((r) => g.isNearGround(one, other, r))).toEqual([false, true]);
  });

  test("planes", () => {
    expect(g.pointPlaneDistance(a, b, c, v(3, -4, 3))).toBe(4);
    expect([0, 1e-9].map((y) => g.isCoplanar(a, b, c, v(3, y, 3)))).toEqual([1, 0]);
    expect([v(2, 4, 6), v(2, 4, 7)].map((other) => g.isParallel(v(1, 2, 3), other))).toEqual([true, false]);
    expect([v(5, 0, 0), c].map((point) => g.isNotCollinear(a, b, point))).toEqual([false, true]);
  });
});

describe("triangles", () => {
  test.each([
    [0, 0, true],
    [5, 0, true],
    [0, 5, true],
    [4, 4, true],
    [5, 5, true],
    [-1, 5, false],
    [11, 0, false],
  ])("%f, %f: inside is %s by every test", (x, y, inside) => {
    const point = v(x, 0, y);
    expect([
      g.isInTriangel(0, 0, 10, 0, 0, 10, x, y),
      g.isInTriangleRounded(0, 0, 10, 0, 0, 10, x, y),
      g.isInTriangleBarycentric(x, y, 0, 0, 10, 0, 0, 10),
      g.isInTriangleSameSide(a, b, c, point),
      g.isInTrianglePrism(a, b, c, point),
    ]).toEqual(Array(5).fill(inside));
  });

  test("a prism that held one point doesn't hold all others", () => {
    expect([v(1, 3, 1), v(1, 5, 1), v(50, 0, 50)].map((point) => g.isInTrianglePrism(a, b, c, point))).toEqual([
      true,
      false,
      false,
    ]);
  });

  test("the middle of a square doesn't depend on its winding", () => {
    const square = [
      [0, 0],
      [2, 0],
      [2, 2],
      [0, 2],
    ] as const;
    for (const points of [square, square.toReversed()]) expect(g.getPolygonCentroid(points)).toEqual(new Vector2(1, 1));
  });

  test.each([
    ["beside it", v(5, 0, 1), true],
    ["beyond its end", v(11, 0, 0.5), false],
    ["high above", v(5, 10, 1), false],
  ])("near a segment: %s", (_, point, near) => expect(g.isNearSegment(a, b, point, 2)).toBe(near));

  test.each([
    [v(5, 0, -1), [5, 0, 0]],
    [v(6, 0, 6), [5, 0, 5]],
    [v(-3, 0, -4), [0, 0, 0]],
    [v(1, 0, 4), [0, 0, 4]],
  ])("the border's nearest point to %o", (point, nearest) => {
    expect(
      g
        .getNearestEdgePoint(a, b, c, point)
        .toArray()
        .map((value) => value + 0),
    ).toEqual(nearest);
  });

  test("the foot of a point on a line that runs along z", () => {
    expect(g.point_l_Line(v(3, 9, 4), v(1, 2, 0), v(1, 5, 8)).toArray()).toEqual([1, 2, 4]);
  });
});

describe("scenes", () => {
  const mesh = () =>
    MeshNode3D.fromData(
      "mesh",
      { positions: [0, 0, 0, 1, 0, 0, 0, 0, 1], uvs: [0, 0, 1, 0, 0, 1], indices: [0, 1, 2] },
      new Material3D(),
    );

  test("bits reach the first collider on each branch", () => {
    const root = new Node3D("root");
    const [near, far] = [
      root.addChild(new Node3D("near")),
      root.addChild(new Node3D("branch")).addChild(new Node3D("far")),
    ];
    const below = near.addChild(new Node3D("below"));
    for (const node of [near, far, below]) g.addBoxCollider(node);
    g.setColliderMsg(root, 2, 4);
    const bits = [near, far, below]
      .map((node) => node.getComponent(Collider3D)!)
      .map(({ mask, group }) => [mask, group]);
    expect(bits).toEqual([
      [2, 4],
      [2, 4],
      [-1, -1],
    ]);
  });

  test("a mesh gets one collider of its own shape", () => {
    const root = new Node3D("root");
    const body = root.addChild(mesh());
    g.addMeshCollision(root);
    const collider = g.getComponet(root, Collider3D);
    g.addMeshCollision(root);
    body.removeComponent(Collider3D);
    expect(collider?.shape).toMatchObject({ kind: "mesh", indices: [0, 1, 2] });
    expect(g.getComponet(root, Collider3D)).toBeNull();
  });

  test("a place on the screen is counted in the stage's units", () => {
    stage.resize(1500, 750);
    stage.resize(3000, 1500);
    const camera = new Camera3D();
    const out = g.worldToScreen(v(0, 0, -5), camera);
    expect([out.x, out.y, out.w > 0]).toEqual([
      expect.closeTo(camera.viewportWidth / 2 / stage.clientScaleX),
      expect.closeTo(camera.viewportHeight / 2 / stage.clientScaleY),
      true,
    ]);
  });

  test.each([
    [10, 2],
    [25, 5],
    [24, 4],
    [0, 0],
  ])("a sector of %i degrees to either side has %i pieces of arc", (halfAngle, pieces) => {
    const line = new LineSprite3D();
    const direction = v(0, 0, 5);
    g.drawSector(line, direction, 3, halfAngle, "#ffffff");
    expect(line.lineCount).toBe(3 + pieces);
    expect(direction.z).toBe(1);
  });

  test("a wireframe lies where the mesh is", () => {
    const line = new LineSprite3D();
    const addLine = vi.spyOn(line, "addLine").mockImplementation(() => {});
    const body = mesh();
    body.transform.position = v(0, 7, 0);
    g.drawMeshWireframe(new Node3D("root").addChild(body).parent!, line, "#ffffff");
    expect(addLine).toHaveBeenCalledTimes(3);
    expect((addLine.mock.calls[0][0] as Vector3).y).toBe(7);
  });
});

test("a character turns its face, not its `forward`, and stays upright", () => {
  const { transform } = new Node3D();
  faceAlong(transform, v(3, 7, 0));
  expect(transform.forward.distanceTo(v(-1, 0, 0))).toBeLessThan(1e-9);
  faceAlong(transform, v(0, 0, 1), 0.5);
  expect(transform.rotationEuler.y).toBeCloseTo(45);
});

describe("what a character sees; its forward is (0, 0, 1), so it looks along -z", () => {
  const forward = () => v(0, 0, 1);

  test.each([
    ["before it", v(0, 0, -5), true],
    ["before it, upstairs", v(0, 5, -3), true],
    ["beside it", v(5, 0, 0), false],
    ["too far away", v(0, 0, -11), false],
    ["behind it", v(0, 0, 3), false],
  ])("%s", (_, target, seen) =>
    expect(VectorMath.sectorRangeDectect(forward(), v(0, 0, 0), target, 10, 80)).toBe(seen),
  );

  test("a whole circle leaves nobody out", () => {
    const facing = v(0.1, 0, 0.3);
    const behind = v(0.1, 0, 0.3).multiplyScalar(7);
    expect(VectorMath.sectorRangeDectect(facing, v(0, 0, 0), behind, 10, 180)).toBe(true);
  });

  test("the tip can lie ahead", () => {
    expect(
      [0, 1].map((back) => VectorMath.sectorRangeDectect(forward(), v(0, 0, 0), v(0, 0, -11), 10, 10, back)),
    ).toEqual([false, true]);
  });

  test("who stands right above is at a right angle", () => {
    expect(VectorMath.getFacingAngle(forward(), v(0, 0, 0), v(0, 4, 0))).toBe(90);
    expect(VectorMath.isInFront(forward(), v(0, 0, 0), v(0, 4, 0))).toBe(false);
  });
});
