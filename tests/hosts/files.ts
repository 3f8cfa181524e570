/** The files that hosts can load: those of the build, and no others. */

import { existsSync } from 'node:fs';

export const isBuilt = (address: string) =>
  existsSync(`build/world${new URL(address, 'http://host/').pathname}`);
