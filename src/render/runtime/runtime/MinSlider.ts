/** The slider by which the player chooses how many. */

import { HSlider } from '#engine';

export class MinSlider extends HSlider {}
