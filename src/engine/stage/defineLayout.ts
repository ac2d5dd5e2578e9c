import { classRegistry } from "../base/classRegistry.ts";
import { buildLayout } from "./buildLayout.ts";
import type { LayoutMembers, LayoutRecord } from "./LayoutRecord.ts";
import type { View } from "./View.ts";

export interface LayoutClass<Base extends View, Layout extends LayoutRecord> {
  new (): Base & LayoutMembers<Layout>;
  readonly uiView: Layout;
}

/**
 * Defines the class of a layout, with members typed by the record, and registers it under `name`. If the root has a
 * `runtime`, the layout is also registered under that name until its script is.
 */
export function defineLayout<Base extends View, const Layout extends LayoutRecord>(
  name: string,
  Base: new () => Base,
  record: Layout,
): LayoutClass<Base, Layout> {
  const Parent = Base as unknown as new () => View;
  const Type = class extends Parent {
    static readonly uiView = record;

    protected override createChildren(): void {
      super.createChildren();
      buildLayout(this, record);
    }
  };
  Object.defineProperty(Type, "name", { value: name.slice(name.lastIndexOf(".") + 1) });
  classRegistry.register(name, Type);
  const script = record.props?.runtime;
  if (script && !classRegistry.get(script)) classRegistry.register(script, Type);
  return Type as unknown as LayoutClass<Base, Layout>;
}
