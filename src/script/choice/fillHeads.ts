import { createView } from "../../engine/stage/createView.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Panel } from "../../engine/stage/Panel.ts";
import type { View } from "../../engine/stage/View.ts";
import { CentredColumn, type ColumnCell } from "./CentredColumn.ts";
import { headOf } from "./headOf.ts";

interface Character {
  name: string;
  choiceIcon?: string;
  /** The first one is its own. */
  skinID: readonly number[];
}

type Cell = ColumnCell & View & { skinname: Label; refresh(): void };

interface Settings {
  skin: number;
  onChoose: (index: number) => void;
  /** Waits while a finger moves the column. */
  button: Node2D;
}

/** Pixels from head to head. */
const STEP = 124;

/** Puts all characters into a column, and begins with the one whose own skin this is; else with the first. */
export function fillHeads(panel: Panel, Type: new () => Cell, characters: readonly Character[], { skin, onChoose, button }: Settings): CentredColumn {
  const column = new CentredColumn(panel, { step: STEP, reach: STEP, onChoose, onHold: (held) => (button.disabled = held) });
  const cells = characters.map((cfg) => {
    const cell = createView(Type);
    cell.dataSource = { cfg, icon: headOf(cfg) };
    // The tag holds no more; the whole name stands beside the figure.
    [cell.skinname.text] = cfg.name.split(".");
    cell.refresh();
    return cell;
  });
  column.fill(cells, Math.max(0, characters.findIndex(({ skinID }) => skinID[0] === skin)));
  return column;
}
