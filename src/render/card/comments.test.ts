/*
 * Drives the comment box of a hero through typing, sending and liking, and makes the platform's
 * comment requests fail on purpose with the world's `refuse` switch. The box is one shared
 * instance, so its state carries over unless a step resets it. Messages to the player are read
 * with `said`.
 */
import { expect, test, vi } from 'vitest';
import { CardUtils } from '#logic/entity/CardUtils';
import { player } from '#utils/player';
import { role } from '../../../server/core/accounts';
import { play } from '../../../tests/play';
import { said, tap, until } from '../../../tests/player';
import { LayHeroComment } from './LayHeroComment';

const box = LayHeroComment.getMe();
const lines = () => box.uiView!.listComment.array.map(({ text }) => text);

async function open() {
  box.open(CardUtils.getCard(player.record!.LeaderID)!);
  // The like count ends in this character, so its presence shows that the data has arrived.
  await until(() => box.isOpen && box.uiView!.labLike.text.includes('人'));
}
async function say(text: string) {
  box.uiView!.inputWords.text = text;
  await tap('btnSend');
}

test('a comment is shown as typed, but in one line, and restored to the input if sending fails', async () => {
  const ann = await play({ level: 60 });
  await open();
  // One character more than the 20 allowed.
  await say('一'.repeat(21));
  expect(said()).toContain('评论不能超过20个字');
  // A zero-width space isn't too long, but sending it fails.
  await say('\u200b');
  await until(() => said().includes('评论没有发出去'));
  // Tags and entities must come back literally, while the line break turns into a space.
  await say('<b>好</b>\n&amp;');
  await until(() => lines()[0] === '<b>好</b> &amp;');
  expect(box.uiView!.inputWords.text).toBe('');

  expect(box.uiView!.listComment.array[0]).toMatchObject({ name: role(ann).name });

  await tap('btnLike');
  await until(() => box.uiView!.labLike.text === '1人喜欢');
  // A second tap takes the like back.
  await tap('btnLike');
  await until(() => box.uiView!.labLike.text === '0人喜欢');

  ann.world.switches.refuse = ['/platform/comments'];
  await say('再来一句');
  await until(() => box.uiView!.inputWords.text === '再来一句');
  ann.world.switches.refuse = [];
  expect(lines()).toHaveLength(1);
});

test('a page that fails to load is retried', async () => {
  const ann = await play({ level: 60 });
  await open();
  await say('真好');
  await until(() => lines().includes('真好'));
  box.TurnOff();

  // The cast is needed because `failed` isn't public. The spy still runs the real method.
  const failed = vi.spyOn(box as unknown as { failed(): void }, 'failed');
  ann.world.switches.refuse = ['/platform/comments'];
  box.open(CardUtils.getCard(player.record!.LeaderID)!);
  await until(() => failed.mock.calls.length > 0);
  expect(lines()).toEqual([]);
  // Nobody taps or reopens anything after this, so the comment can only appear through the box's
  // own retry.
  ann.world.switches.refuse = [];
  await until(() => lines().includes('真好'));
});

test('beginners can read comments, but not write them', async () => {
  await play({ level: 5 });
  await open();
  await say('你好');
  expect(said()).toContain('30级后可以评论');
  // The refused text stays in the input.
  expect(box.uiView!.inputWords.text).toBe('你好');
});
