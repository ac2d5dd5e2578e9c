import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A notice whose numbered lines the script adds. */
export const AnnouncementUI = defineLayout("ui.item.AnnouncementUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/Announcement", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { width: 1800, height: 750, centerX: 0, centerY: 0, bgColor: "#0d0c0c", alpha: 0.6 },
    },
    {
      type: "Image",
      props: {
        var: "father", skin: "commercializeIV/popup_floor.png", sizeGrid: "38,41,34,38",
        width: 833, height: 446, centerX: 0, centerY: 0,
      },
      child: [
        {
          type: "Image",
          props: { var: "content", width: 793, height: 428, top: 9, centerX: 1 },
          child: [
            {
              type: "Image",
              props: { var: "title", skin: "commercializeIV/announcement_head.png", top: -36, centerX: 0 },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "no", name: "no", skin: "commercializeIV/notice_close.png", right: -30, top: -30 },
        },
        { type: "Box", props: { var: "yes", y: 516, width: 257, height: 75, centerX: -147, visible: false } },
      ],
    },
  ],
});
export type AnnouncementUI = InstanceType<typeof AnnouncementUI>;
