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
  /** Ids of the skins; the first one is selected. */
  skinID: readonly number[];
}

type Cell = ColumnCell & View & { skinname: Label; refresh(): void };

interface Settings {
  skin: number;
  onChoose: (index: number) => void;
  /** Disabled while the column scrolls. */
  button: Node2D;
}

/** Pixels. */
const HEAD_DISTANCE = 124;

/** Fills the column with characters. It starts with the one whose first skin is `skin`, or else with the first. */
export function fillHeads(
  panel: Panel,
  Type: new () => Cell,
  characters: readonly Character[],
  { skin, onChoose, button }: Settings,
): CentredColumn {
  const column = new CentredColumn(panel, {
    step: HEAD_DISTANCE,
    reach: HEAD_DISTANCE,
    onChoose,
    onHold: (held) => (button.disabled = held),
  });
  const cells = characters.map((cfg) => {
    const cell = createView(Type);
    cell.dataSource = { cfg, icon: headOf(cfg) };
    // The tag has room for a short name only.
    [cell.skinname.text] = cfg.name.split(".");
    cell.refresh();
    return cell;
  });
  column.fill(
    cells,
    Math.max(
      0,
      characters.findIndex(({ skinID }) => skinID[0] === skin),
    ),
  );
  return column;
}
