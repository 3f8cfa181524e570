/** Slider for choosing an amount; scenes refer to it by this name. */

import { HSlider } from '#engine';

export class MinSlider extends HSlider {}
