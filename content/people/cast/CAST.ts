import type { Figure } from '../Figure.ts';
import { CATCHER_2001 } from './catcher2001.ts';
import { HIDER_1001 } from './hider1001.ts';

export const CAST: readonly Figure[] = [HIDER_1001, CATCHER_2001];
