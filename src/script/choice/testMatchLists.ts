import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import { Label } from "../../engine/stage/Label.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";

const LOOK = { width: 100, fontSize: 20, color: "#ffffff" };

/** A title, and below it an id for each line. */
function list(
  ids: readonly number[],
  height: number,
  step: number,
  title: () => string,
  choose: (id: number) => void,
): Node2D {
  const box = assign(new Node2D(), { width: 200, height, centerX: 0, bottom: 20 });
  const head = assign(new Label(), LOOK, { text: title(), height: 20 });
  box.addChild(head);
  for (const [index, id] of ids.entries()) {
    const line = assign(new Label(), LOOK, { text: String(id), height: 20, y: 20 + step * index });
    line.on("click", line, () => {
      choose(id);
      head.text = title();
    });
    box.addChild(line);
  }
  return box;
}

/** For test matches: who the computer plays. The choices last until the game is closed. */
export const testMatchLists = {
  catchers(): Node2D {
    const { skinBossID } = ConfigMgr.instance.getSkinPools();
    const title = () => (AppConfig.SelectBossId === -1 ? "选择bossID:" : `已选择bossID:${AppConfig.SelectBossId}`);
    return list(skinBossID, 200, 30, title, (id) => (AppConfig.SelectBossId = id));
  },

  /** A second tap takes a hider out again. */
  hiders(): Node2D {
    const { skinRoleID } = ConfigMgr.instance.getSkinPools();
    const title = () => ["添加角色ID:", ...AppConfig.SelectRole].join("\n");
    return list(skinRoleID, 400, 20, title, (id) => {
      const { SelectRole } = AppConfig;
      AppConfig.SelectRole = SelectRole.includes(id) ? SelectRole.filter((other) => other !== id) : [...SelectRole, id];
    });
  },
};
