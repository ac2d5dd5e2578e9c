import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { noticeBoard } from "../parts/noticeBoard.ts";

/** Notice. The script adds its numbered lines. */
export const AnnouncementUI = defineLayout("ui.item.AnnouncementUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/Announcement", width: 1334, height: 750 },
  child: noticeBoard("commercializeIV/announcement_head.png"),
});
export type AnnouncementUI = InstanceType<typeof AnnouncementUI>;
