/*
 * Lays out the match-up screen from a few shared fragments: one large tilted card on the left and
 * four small ones in humanView on the right. The small cards repeat the same inner names, so a
 * lookup must start from the box Player1 to Player4, while the spinners also have their own vars,
 * loading1 to loading4. Children paint in list order, so a head icon covers the spinner beneath it
 * and the frame comes last. The tip label sits outside contentRoot, so moving or scaling that box
 * leaves the tip in place.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/**
 * Puts the pivot in the middle, so scaling and rotation work around the centre of a node and not
 * its top left corner.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;
/**
 * Common to the large card's spinner and the four small ones. It starts hidden, so code must show
 * it, and the name repeats, so only the var tells one spinner from another.
 */
const spinner = { name: "loading", skin: "commercializeIV/vs_loading.png", visible: false } as const;
/**
 * Small-card spinner, 145 square but drawn at half size, 72.5. Keys written after the spread win:
 * the fourth card puts its own skin after it, and placing that skin before the spread would bring
 * back the one from spinner.
 */
const sign = {
  ...spinner, ...centred,
  width: 145, height: 145, centerX: 0, centerY: 0, scaleX: 0.5, scaleY: 0.5,
} as const;
/**
 * Drawn at 1.2 times its size, about 205 by 202. With the central pivot, x is the card's middle:
 * Player1 at x 69.5 lines up with Player3, whose centerX of -171 in the 481 wide box gives 240.5 -
 * 171 = 69.5.
 */
const card = { width: 171, height: 168, ...centred, scaleX: 1.2, scaleY: 1.2 } as const;
/**
 * Backing picture of a small card. The skin is left out because the upper two cards use a
 * different one from the lower two.
 */
const floor = { x: 6, y: 4, width: 164, height: 168 } as const;
/**
 * Has no skin, so it shows nothing until code sets one. This same object stands in all four cards,
 * so a change to it here or at run time would reach each of them; change the built node instead.
 */
const HEAD_ICON = { type: "Image", props: { name: "headIcon", x: 12.28125, y: 11.5, width: 145, height: 145 } } as const;
/**
 * The text is a sample and the label starts hidden, so code should fill in the real name before
 * showing it. The const assertion keeps type as the literal "Label" and not a plain string.
 */
const PLAYER_NAME = {
  type: "Label",
  props: { name: "playerName", text: "我是汉服萝莉", x: 58, y: 503.5, fontSize: 16, bold: true, color: "#423e2d", visible: false },
} as const;
/**
 * Hidden sample text like the player name, but placed by centerX, so a longer or shorter role name
 * stays centred on the card.
 */
const ROLE_NAME = {
  type: "Label",
  props: {
    name: "roleName", text: "我是你爹",
    y: 32, centerX: -1,
    fontSize: 20, bold: true, color: "#fff0ab", visible: false,
  },
} as const;
/**
 * Shares its origin with floor but is 6 narrower and 7 shorter. It must stay last in each card's
 * list, or the head icon would paint over its border.
 */
const CARD_FRAME = {
  type: "Image",
  props: { skin: "commercializeIV/vs_floor_1.png", x: 6, y: 4, width: 158, height: 161 },
} as const;

/** Participants of the next match while it loads: the catcher on the left, the hiders on the right. */
export const MatchViewUI = defineLayout("ui.view.MatchViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/MatchView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", width: 1334, height: 750, centerX: 0, centerY: 0, ...centred },
      child: [
        {
          type: "Image",
          props: { var: "bg", skin: "commercializeIV/vs_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        {
          type: "Box",
          props: { x: 132, y: 138, rotation: -3 },
          child: [
            {
              type: "Image",
              props: { skin: "commercializeIV/vs_floor_4.png", x: 47, y: 45, width: 360, height: 481 },
            },
            {
              type: "Image",
              props: {
                var: "bossloading", ...spinner, ...centred,
                y: 281, width: 275, height: 285, centerX: 0, scaleX: 0.5, scaleY: 0.5,
              },
            },
            {
              type: "Panel",
              props: { x: 69, y: 59, width: 324, height: 444 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "monsterPlayerIcon", ...centred,
                    y: 273, width: 321, height: 436, centerX: 0, centerY: 0,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "bossRoleName", text: "我是你爹",
                    y: -52, centerX: -1,
                    fontSize: 20, bold: true, color: "#ff3535", visible: false,
                  },
                },
                {
                  type: "Label",
                  props: {
                    var: "monsterPlayerName", text: "追捕者",
                    x: 95, y: 414,
                    fontSize: 16, bold: true, color: "#fff0ab", visible: false,
                  },
                },
              ],
            },
            {
              type: "Image",
              props: { skin: "commercializeIV/vs_floor_5.png", x: 30, y: 56, width: 397, height: 458 },
            },
          ],
        },
        {
          type: "Box",
          props: { var: "humanView", x: 754, y: 172, width: 481, height: 444 },
          child: [
            {
              type: "Box",
              props: { name: "Player1", x: 69.5, y: 119, ...card },
              child: [
                { type: "Image", props: { skin: "commercializeIV/vs_floor_2.png", ...floor } },
                { type: "Image", props: { var: "loading1", ...sign } },
                HEAD_ICON,
                PLAYER_NAME,
                ROLE_NAME,
                CARD_FRAME,
              ],
            },
            {
              type: "Box",
              props: { name: "Player2", y: 104, centerX: 55, ...card, rotation: 5 },
              child: [
                { type: "Image", props: { skin: "commercializeIV/vs_floor_2.png", ...floor } },
                { type: "Image", props: { var: "loading2", ...sign } },
                HEAD_ICON,
                PLAYER_NAME,
                ROLE_NAME,
                CARD_FRAME,
              ],
            },
            {
              type: "Box",
              props: { name: "Player3", y: 349, centerX: -171, ...card, rotation: 4 },
              child: [
                { type: "Image", props: { skin: "commercializeIV/vs_floor_4.png", ...floor } },
                { type: "Image", props: { var: "loading3", ...sign } },
                HEAD_ICON,
                PLAYER_NAME,
                ROLE_NAME,
                CARD_FRAME,
              ],
            },
            {
              type: "Box",
              props: { name: "Player4", y: 334, centerX: 64, ...card, rotation: -5 },
              child: [
                { type: "Image", props: { skin: "commercializeIV/vs_floor_4.png", ...floor } },
                { type: "Image", props: { var: "loading4", ...sign, skin: "commercializeIV/vs_floor_3.png" } },
                HEAD_ICON,
                PLAYER_NAME,
                ROLE_NAME,
                CARD_FRAME,
              ],
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "progressNum", text: "0%",
            x: 1192, y: 653, width: 66, height: 24,
            fontSize: 25, color: "#f8f8f5", align: "right", visible: false,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "tipText", text: "提示：柜子只能保护安静的人。", ...centred,
        width: 653, height: 20, bottom: 99, centerX: 0,
        fontSize: 22, color: "#f8f8f5", stroke: 3, strokeColor: "#120d1c", align: "center", valign: "middle", visible: false,
      },
    },
  ],
});
export type MatchViewUI = InstanceType<typeof MatchViewUI>;
