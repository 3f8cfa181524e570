/** A plain box; scenes refer to it by this name. */

import { Box } from '#engine';

export class MatchBox extends Box {}
