/** Makes what tests read from `build/`, as all commands do. */

import { execFileSync } from 'node:child_process';

export default () => {
  execFileSync('node_modules/.bin/tsx', ['tools/build/index.ts'], { stdio: 'inherit' });
};
