/** What the loading chain leaves for the rest of the program. */

import type { Root } from 'protobufjs';

export const BootStore = {
  /** The bodies of all messages. */
  pbRoot: undefined as Root | undefined,
};
