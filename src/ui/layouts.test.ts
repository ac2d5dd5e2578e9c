/*
 * Checks each layout class against the registry, the picture list and the rules for ids and
 * members, then creates it.
 */
import { expect, test, vi } from "vitest";
import sizes from "../../public/res/pictures.json";
import { classRegistry } from "../engine/base/classRegistry.ts";
import { createView } from "../engine/stage/createView.ts";
import type { LayoutNode, LayoutRecord } from "../engine/stage/LayoutRecord.ts";
import type { View } from "../engine/stage/View.ts";
import { widgets } from "../engine/stage/widgets.ts";

/**
 * What `defineLayout` returns, as far as the tests need it.
 */
type LayoutClass = (new () => View) & { readonly uiView: LayoutRecord };

/**
 * Eager loading runs the modules, so their classes are in the registry before a test starts.
 */
const files = import.meta.glob<Record<string, LayoutClass>>("./{ani,item,view}/*UI.ts", { eager: true });
/**
 * The same modules as raw text, for checking imports; `ani` isn't included.
 */
const sources = import.meta.glob<string>("./{item,view}/*UI.ts", { eager: true, query: "?raw", import: "default" });
const layouts = Object.entries(files).map(([path, exports]) => {
  // "./item/TaskListUI.ts" gives the name `TaskListUI` and the folder `item`.
  const name = path.slice(path.lastIndexOf("/") + 1, -".ts".length);
  return { name, folder: path.split("/")[1], Layout: exports[name] };
});

const nodesOf = (node: LayoutNode): LayoutNode[] => [node, ...(node.child ?? []).flatMap(nodesOf)];
const isTemplate = (node: LayoutNode) => node.props?.renderType === "render";
/** Nodes that become members. Those inside list cells don't. */
const memberNodes = (node: LayoutNode): LayoutNode[] => [
  node,
  ...(node.child ?? []).filter((child) => !isTemplate(child)).flatMap(memberNodes),
];

test.each(layouts)("$folder $name can be created, and its pictures and members exist", ({ name, folder, Layout }) => {
  const errors = vi.spyOn(console, "error").mockImplementation(() => {});
  expect(classRegistry.get(`ui.${folder}.${name}`)).toBe(Layout);

  const record = Layout.uiView;
  const nodes = nodesOf(record);
  // The root is skipped, so its own `runtime` isn't looked up.
  const unknown = nodes.slice(1).filter(({ type, props }) => {
    return props?.runtime ? !classRegistry.get(props.runtime) : !(type in widgets);
  });
  expect(unknown).toEqual([]);

  // Absent pictures become empty arrays, which `flat` removes.
  const pictures = nodes.flatMap(({ props }) => [props?.skin ?? [], props?.texture ?? [], props?.url ?? []].flat());
  expect(pictures.filter((picture) => !(picture in sizes))).toEqual([]);

  const ids = nodes.flatMap((node) => node.compId ?? []);
  const targets = (record.animations ?? []).flatMap((animation) => animation.nodes.map((track) => track.target));
  // Ids need to be unique only within one layout, as animations find their targets by them.
  expect(new Set(ids).size).toBe(ids.length);
  expect(targets.filter((target) => !ids.includes(target))).toEqual([]);

  const members = memberNodes(record).flatMap((node) => node.props?.var ?? []);
  members.push(...(record.animations ?? []).map((animation) => animation.name));
  expect(members.filter((member, index) => members.indexOf(member) !== index)).toEqual([]);
  const bare = new Layout();
  // `in` also finds inherited properties, so a member can't hide one of the view's own.
  expect(members.filter((member) => member in bare)).toEqual([]);
  const view = createView(Layout) as unknown as Record<string, unknown>;
  expect(members.filter((member) => typeof view[member] !== "object")).toEqual([]);
  errors.mockRestore();
});

test.each(Object.entries(sources))("%s imports the layouts that it nests", (_path, source) => {
  // Takes only runtimes that start with "ui.", which are nested layouts. Without the import, a
  // layout would depend on another module having registered the class first.
  const nested = Array.from(source.matchAll(/runtime: "(ui\.[^"]+)"/g), ([, name]) => classRegistry.get(name)!.name);
  expect(nested.filter((name) => !source.includes(`/${name}.ts";`))).toEqual([]);
});
