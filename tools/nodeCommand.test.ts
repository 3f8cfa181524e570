/*
 * Checks with real processes that killing a script also ends the one it runs through `runNode`.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';
import { nodeCommand } from './nodeCommand';

test.each(['SIGTERM', 'SIGKILL'] as const)(
  'a script ends with the process that runs it, also by %s',
  async (signal) => {
    const folder = mkdtempSync(join(tmpdir(), 'scripts-'));
    const script = (name: string, text: string) => {
      const file = join(folder, name);
      const imports = `import { endWithStarter, runNode } from ${JSON.stringify(resolve('tools/nodeCommand'))};`;
      writeFileSync(file, `${imports}\n${text}`);
      return file;
    };
    // The endless interval keeps this script alive, as the timer of `endWithStarter` is
    // unreferenced. After SIGKILL, which skips the outer script's exit handler, only that timer
    // ends it, within about a second.
    const inner = script(
      'inner.ts',
      'endWithStarter(); console.log("runs"); setInterval(() => {}, 1000);',
    );
    const outer = spawn(...nodeCommand(script('outer.ts', `runNode(${JSON.stringify(inner)});`)));
    // The inner script inherits this pipe. Its output shows that it has already noted its parent,
    // so the signal can't come too early.
    expect(`${(await once(outer.stdout, 'data'))[0]}`).toBe('runs\n');
    outer.kill(signal);
    // Closed when both have ended.
    await once(outer, 'close');
  },
);
