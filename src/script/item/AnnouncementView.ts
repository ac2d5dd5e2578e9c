import { Folder } from "../../core/Folder.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { assign } from "../../engine/base/assign.ts";
import { Label } from "../../engine/stage/Label.ts";
import { AnnouncementUI } from "../../ui/item/AnnouncementUI.ts";
import { bindCloseButton } from "../buttons/bindCloseButton.ts";

interface Entry {
  title: string;
  content: readonly string[];
}

const LINE_HEIGHT = 25;
const size = { width: 700, height: LINE_HEIGHT };

/** Announcement with numbered entries. Opened with the entries and an optional title picture. */
export class AnnouncementView extends AnnouncementUI {
  declare dataSource: [entries: readonly Entry[], head?: string];

  protected override onAwake(): void {
    super.onAwake();
    const [entries, head] = this.dataSource;
    for (const [index, entry] of entries.entries()) this.showEntry(entry, index);
    if (head) this.title.skin = Folder.commercializeIV + head;
    bindCloseButton(this, this.no, ScreenTable.Announcement);
  }

  private showEntry({ title, content }: Entry, index: number): void {
    const y = 50 + LINE_HEIGHT * index * (1 + content.length);
    const heading = assign(new Label(), {
      text: `${index + 1}.${title}`,
      y,
      ...size,
      fontSize: 22,
      color: "#312c21",
      centerX: -30,
    });
    this.father.addChild(heading);
    for (const [line, text] of content.entries()) {
      const place = { y: y + 30 + LINE_HEIGHT * line, ...size, fontSize: 20, color: "#68604c", centerX: 40 };
      this.content.addChild(assign(new Label(), { text: `· ${text}`, ...place }));
    }
  }
}
