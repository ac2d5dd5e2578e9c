/*
 * Gathers the figures, each defined in a module of its own, into one list that other code can walk
 * through. It holds no logic: a figure becomes part of the cast by being imported and entered in
 * the array.
 */
import type { Figure } from "../Figure.ts";
import { CATCHER_2001 } from "./catcher2001.ts";
import { CATCHER_2002 } from "./catcher2002.ts";
import { CATCHER_2003 } from "./catcher2003.ts";
import { CATCHER_2004 } from "./catcher2004.ts";
import { CATCHER_2005 } from "./catcher2005.ts";
import { CATCHER_2008 } from "./catcher2008.ts";
import { CREATURE_3001 } from "./creature3001.ts";
import { CREATURE_3002 } from "./creature3002.ts";
import { CREATURE_3003 } from "./creature3003.ts";
import { CREATURE_3004 } from "./creature3004.ts";
import { CREATURE_3005 } from "./creature3005.ts";
import { CREATURE_3008 } from "./creature3008.ts";
import { HIDER_1001 } from "./hider1001.ts";
import { HIDER_1002 } from "./hider1002.ts";
import { HIDER_1003 } from "./hider1003.ts";
import { HIDER_1004 } from "./hider1004.ts";
import { HIDER_1005 } from "./hider1005.ts";
import { HIDER_1006 } from "./hider1006.ts";
import { HIDER_1007 } from "./hider1007.ts";
import { HIDER_1008 } from "./hider1008.ts";
import { HIDER_1009 } from "./hider1009.ts";
import { HIDER_1010 } from "./hider1010.ts";
import { HIDER_1011 } from "./hider1011.ts";
import { HIDER_1012 } from "./hider1012.ts";
import { HIDER_1013 } from "./hider1013.ts";
import { HIDER_1014 } from "./hider1014.ts";
import { HIDER_1015 } from "./hider1015.ts";
import { ROBOT_5001 } from "./robot5001.ts";

/**
 * The order goes by group, not by number: the robot 5001 stands between the hiders and the
 * catchers. Numbers also have gaps, such as 2005 to 2008, so a position can't be worked out from a
 * number; CATCHER_2008 is at index 21. `readonly` is checked by the compiler alone and doesn't
 * freeze the array.
 */
export const CAST: readonly Figure[] = [
  HIDER_1001,
  HIDER_1002,
  HIDER_1003,
  HIDER_1004,
  HIDER_1005,
  HIDER_1006,
  HIDER_1007,
  HIDER_1008,
  HIDER_1009,
  HIDER_1010,
  HIDER_1011,
  HIDER_1012,
  HIDER_1013,
  HIDER_1014,
  HIDER_1015,
  ROBOT_5001,
  CATCHER_2001,
  CATCHER_2002,
  CATCHER_2003,
  CATCHER_2004,
  CATCHER_2005,
  CATCHER_2008,
  CREATURE_3001,
  CREATURE_3002,
  CREATURE_3003,
  CREATURE_3004,
  CREATURE_3005,
  CREATURE_3008,
];
