/** Runs scripts with Node in processes of their own. */

import { spawn } from 'node:child_process';
import { once } from 'node:events';

/**
 * The command that runs a script with Node, for `spawn` and similar functions. Windows can't start
 * the files in `node_modules/.bin`.
 */
export function nodeCommand(
  script: string,
  ...words: string[]
): [command: string, words: string[]] {
  const compiler = script.endsWith('.ts') ? ['--import', 'tsx'] : [];
  return [process.execPath, [...compiler, script, ...words]];
}

/**
 * Runs a script that reports its errors itself. If it fails, this process ends, too, and if this
 * process ends, so does the script.
 */
export async function runNode(script: string, words: string[] = [], env = process.env) {
  const child = spawn(...nodeCommand(script, ...words), { env, stdio: 'inherit' });
  process.on('exit', () => child.kill());
  // Otherwise there would be no "exit". Later it would only hinder, as work may leave no time for it.
  const end = () => process.exit(1);
  process.once('SIGTERM', end);
  const [code, signal] = await once(child, 'exit');
  process.off('SIGTERM', end);
  if (signal) console.error(`${[script, ...words].join(' ')}: ended by ${signal}`);
  if (code !== 0) process.exit(1);
}

/** Ends this process when the one that has started it was killed, and couldn't end it. */
export function endWithStarter() {
  const starter = process.ppid;
  setInterval(() => process.ppid === starter || process.exit(1), 1000).unref();
}
