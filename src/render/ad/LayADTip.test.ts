/*
 * Opens the popup for a player without the privilege, grants it while the popup is open, and
 * checks that the offer goes away and the button answers without a video.
 */
import { expect, test } from 'vitest';
import { handler } from '#engine';
import { hold } from '../../../server/player/privileges';
import { play } from '../../../tests/play';
import { find, read, tap, until } from '../../../tests/player';
import { LayADTip } from './LayADTip';

const NO_VIDEOS = 8;

test('the privilege is offered to players without it, and replaces the video', async () => {
  const player = await play({ level: 60 });
  const answers: boolean[] = [];
  const done = handler(null, (isSeen: boolean) => void answers.push(isSeen));
  LayADTip.getMe().AdTip({ name: '挂机' }, '再领一份', done);
  await until(() => find('tishi7/boxPriv'));
  expect(await read('tishi7/boxPriv')).toContain('免看特权');
  // Measured while the offer is still shown, as the popup has to shrink without it.
  const { height } = find('tishi7')!;

  player.world.run(() => hold(player, NO_VIDEOS));
  await until(() => !find('tishi7/boxPriv'));
  expect(find('tishi7')!.height).toBeLessThan(height);
  await tap('tishi7/btnAD');
  // Exactly one answer: `showVideo` runs the handler directly for a privileged player.
  expect(answers).toEqual([true]);
});
