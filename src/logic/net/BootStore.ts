/** Results of the loading process for the rest of the game. */

import type { Root } from 'protobufjs';

export const BootStore = {
  /** Schemas of all message bodies. */
  pbRoot: undefined as Root | undefined,
};
