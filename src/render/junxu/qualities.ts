/** Names and colours of cart qualities. */

import { LT } from '#utils/StrUtils';

const FIRST_NAME = 200918;

export const ON_PAPER = ['#5c3b38', '#2d8858', '#376693', '#7845ab', '#a87130', '#b93434'];

export const cartName = (quality: number): string => LT(FIRST_NAME + quality - 1);
