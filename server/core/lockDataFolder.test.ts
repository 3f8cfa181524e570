/*
 * Writes lock files as earlier servers could have left them, and checks whether `lockDataFolder`
 * throws or takes the folder over. The numbers in them belong to processes that the test really
 * starts. Without a boot id, only the cases decided by a process's name are run.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { expect, onTestFinished, test, vi } from 'vitest';
import { lockDataFolder } from './lockDataFolder';

/** The number of a process that lives until the end of the test. */
function run(command: string, ...words: string[]) {
  const child = spawn(command, words);
  onTestFinished(() => void child.kill());
  return child.pid;
}

test('only a server that still runs keeps others out of its folder', async () => {
  const folder = mkdtempSync(`${tmpdir()}/lock-`);
  const file = `${folder}/server.pid`;
  lockDataFolder(folder);
  const [own, boot, start] = readFileSync(file, 'utf8').split(' ');
  expect(own).toBe(`${process.pid}`);
  const node = run(process.execPath, '-e', 'setInterval(() => {}, 1000)');
  // Waits for input.
  const stranger = run(process.platform === 'win32' ? 'cmd' : 'sh');
  // Writes the file anew for each case, as a successful lock leaves this process's own number
  // there.
  const lockAfter = (text: string) => () => {
    writeFileSync(file, text);
    lockDataFolder(folder);
  };
  expect(lockAfter(`${node}`), 'from before boots were stored').toThrow(`process ${node}`);
  if (!boot) {
    expect(lockAfter(`${stranger}`), 'a number that has another owner').not.toThrow();
    return;
  }
  // With no start stored, `isServer` fills in the current one, so the equal boot decides and the
  // name isn't looked up.
  expect(lockAfter(`${stranger} ${boot}`), 'a server by another name').toThrow();
  expect(lockAfter(`${node} before-the-reboot`), 'after a reboot').not.toThrow();
  // `start` is that of this process, which began before its child: number and boot match, but the
  // start doesn't.
  expect(lockAfter(`${node} ${boot} ${start}`), 'in a new container').not.toThrow();

  // Its parent has become another program, which doesn't ask how it ended.
  const parent = spawn('sh', ['-c', `${process.execPath} -e 0 & echo $!; exec sleep 60`]);
  onTestFinished(() => void parent.kill());
  const ended = Number(await once(parent.stdout, 'data'));
  const state = () => readFileSync(`/proc/${ended}/stat`, 'utf8');
  await vi.waitFor(() => expect(state()).toContain(') Z'), 10_000);
  expect(lockAfter(`${ended} ${boot}`), 'ended, but still in the list').not.toThrow();
});
