import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Progress of the fragments for the star sign's character. `icon`: member of the fragment's picture. */
export const signProgress = <Icon extends string>(icon: Icon) => [
  {
    type: "Image",
    props: { skin: "commercializeIV/oil_floor.png", width: 992, height: 572, centerX: 0, centerY: 0 },
    child: [
      {
        type: "Image",
        props: { var: "constellationImg", skin: "commercializeIV/oil_gemini.png", centerX: 183, centerY: -16 },
      },
      {
        type: "Image",
        props: {
          skin: "commercializeIV/oil_jindu_1.png", sizeGrid: "4,6,4,6",
          x: 536, y: 433, width: 300, height: 12, anchorY: 0.5,
        },
      },
      {
        type: "Image",
        props: {
          var: "progressFill", skin: "commercializeIV/oil_jindu_w.png", sizeGrid: "4,6,4,6",
          x: 536, y: 433, width: 0, height: 12, anchorY: 0.5,
        },
      },
      {
        type: "Image",
        props: {
          var: icon, skin: "commercializeIV/oil_piece.png",
          centerX: 25, centerY: 145, scaleX: 0.2, scaleY: 0.2,
        },
      },
      {
        type: "Label",
        props: { var: "chipCountText", text: "36/45", x: 657.87, y: 405, fontSize: 20, color: "#312c21" },
      },
    ],
  },
  { type: "Image", props: { var: "roleIcon", skin: "skinIconiii/xz_1001.png", centerX: -252, centerY: -50 } },
  { type: "Image", props: { name: "frame", skin: "commercializeIV/oil_frame.png", centerX: -252, centerY: -47 } },
  { type: "Image", props: { var: "headBackBtn", skin: "commercializeIV/notice_close.png", right: 201, top: 89 } },
] as const satisfies readonly LayoutNode[];
