/** A plain box under a name of its own. */

import { Box } from '#engine';

export class MatchBox extends Box {}
