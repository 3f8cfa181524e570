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
