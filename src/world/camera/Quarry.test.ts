import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Quarry } from "./Quarry.ts";

test.each([
  ["goes on after prey that gets behind it from one look to the next, as round the foot of some stairs", -Infinity, 1],
  ["leaves prey behind when the thumb pushes elsewhere", Infinity, 0],
])("a hunter %s", (_, pushedAt, followed) => {
  const quarry = new Quarry();
  const hunter = { feet: new Vector3(), speed: new Vector3(0, 0, 0.08), heading: new Vector3(0, 0, 0.08), isSteered: true, looks: undefined, pushedAt, strikes: false };
  for (const degrees of [80, 97, 115]) {
    const round = (degrees * Math.PI) / 180;
    const prey = new Vector3(Math.sin(round), 0, Math.cos(round)).multiplyScalar(1.8);
    quarry.look({ foes: () => [], rising: () => [], lairs: () => [], waysToPrey: () => [{ next: prey, prey }] }, hunter);
  }
  expect(quarry.followed.length).toBe(followed);
});

const resting = { feet: new Vector3(), speed: new Vector3(), heading: new Vector3(), isSteered: false, looks: undefined, pushedAt: -Infinity, strikes: false };
const sees = (up: readonly Vector3[], fallen: readonly Vector3[]) => ({ foes: (lying = false) => (lying ? [...up, ...fallen] : up), lairs: () => [], rising: () => [], waysToPrey: () => up.map((prey) => ({ next: prey, prey })) });

test("a hunter who waits beside who lies there goes on looking at that one when somebody comes to the rescue, until the thumb pushes there", () => {
  const quarry = new Quarry();
  const [fallen, rescuer] = [new Vector3(0, 0, 1.5), new Vector3(-1, 0, -1)];
  quarry.look(sees([], [fallen]), resting);
  quarry.look(sees([rescuer], [fallen]), resting);
  expect(quarry.shown[0]).toEqual(fallen);
  quarry.look(sees([rescuer], [fallen]), { ...resting, heading: rescuer, isSteered: true });
  expect(quarry.shown[0]).toEqual(rescuer);
});

test("a hunter who casts a spell beside who lies there goes on tending that one", () => {
  const quarry = new Quarry();
  for (const strikes of [false, true, false]) {
    quarry.look(sees([], [new Vector3(0, 0, 1.5)]), { ...resting, strikes });
    expect(quarry.tends).toBe(true);
  }
});

test("a hunter leaves behind whom it has just struck when a finger turns the view away", () => {
  const quarry = new Quarry();
  const prey = new Vector3(0, 0, 2);
  quarry.look(sees([prey], []), { ...resting, strikes: true });
  expect(quarry.shown).toEqual([prey]);
  quarry.look(sees([prey], []), { ...resting, strikes: true, looks: new Vector3(0, 0, -1) });
  expect(quarry.shown).toEqual([]);
});

test("a hunter who stands before a place to hide in which somebody sits looks there, though others run by further off", () => {
  const quarry = new Quarry();
  const [lair, runner] = [new Vector3(0, 0, 2), new Vector3(5.5, 0, 1)];
  quarry.look({ ...sees([runner], [new Vector3(-6, 0, 0)]), lairs: () => [lair] }, resting);
  expect([quarry.shown[0], quarry.hides]).toEqual([lair, true]);
  quarry.look({ ...sees([runner], []), lairs: () => [lair] }, { ...resting, heading: runner, isSteered: true });
  expect(quarry.shown[0]).toEqual(runner);
});

test.each([
  ["runs at it", new Vector3(0, 0, 1), false, [], true],
  ["strikes it from its side", new Vector3(1, 0, 0), true, [], true],
  ["runs past it", new Vector3(1, 0, 0), false, [], false],
  ["runs after somebody else", new Vector3(0, 0, 1), false, [new Vector3(0.5, 0, 5)], false],
])("a hunter beside whom somebody hides sees who will come out: who %s", (_, heading, strikes, up, hides) => {
  const quarry = new Quarry();
  quarry.look({ ...sees(up, []), lairs: () => [new Vector3(0, 0, 2)] }, { ...resting, heading, isSteered: true, strikes });
  expect(quarry.hides).toBe(hides);
});

test("a hunter who waits while one becomes its puppet looks at that one, also from afar; who runs on doesn't", () => {
  const quarry = new Quarry();
  const victim = new Vector3(0, 0, 6);
  quarry.look(sees([], [victim]), resting);
  expect([quarry.shown[0], quarry.tends]).toEqual([victim, true]);
  quarry.look(sees([], [victim]), { ...resting, heading: new Vector3(0, 0, 1), isSteered: true });
  expect(quarry.shown).toEqual([]);
});

test("a hunter watches to the end how a puppet gets up beside which it has waited, but doesn't turn back to one that it has left", () => {
  const quarry = new Quarry();
  const place = new Vector3(0, 0, 5);
  const rises = { ...sees([], []), rising: () => [place] };
  quarry.look(sees([], [place]), resting);
  quarry.look(rises, resting);
  expect(quarry.shown).toEqual([place]);
  quarry.look(rises, { ...resting, heading: new Vector3(0, 0, -1), isSteered: true });
  quarry.look(rises, resting);
  expect(quarry.shown).toEqual([]);
});
