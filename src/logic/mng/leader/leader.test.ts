/*
 * Plays the leader's features from both ends: taps and reads drive the windows of the client,
 * while the player returned by `play` gives direct access to the state on the server. Changes
 * cross the connection between the two, so a test waits with `until` before it checks the other
 * side. Prestige, appearance, camp and level-up are covered this way; the formulas of prestige are
 * checked directly, without a player.
 */
import { expect, test, vi } from 'vitest';
import { TipBasicHeroInfo } from '#render/card/TipBasicHeroInfo';
import { LayGotEasy } from '#render/item/LayGotEasy';
import { takenLevel } from '../../../../server/features/prestige';
import { bag } from '../../../../server/player/bag';
import { pieceOf, putOn } from '../../../../server/player/equipment';
import { heroes, leaderOf } from '../../../../server/player/heroes';
import { gift, play } from '../../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, until, wait } from '../../../../tests/player';
import { GlobalRef } from '../../cmn/GlobalRef';
import { GlobalData } from '../../data/GlobalData';
import { CardUtils } from '../../entity/CardUtils';
import { prestigeAttrs, prestigeLevel } from '../../entity/prestige';

/**
 * Looked up anew on each call, so that a test sees the current card and not one from before a
 * change.
 */
const leader = () => CardUtils.getCard(GlobalData.data.LeaderID)!;

test('rewards of prestige are taken one after another, make all heroes stronger and bring new looks', async () => {
  const ann = await play({ level: 30 });
  await gift(ann, { goods: '701067_30' });
  await until(() => GlobalRef.s_shengwang.Lev === 10);
  expect(await read('shengwangshengji')).toContain('10');
  await tap('shengwangshengji');

  await tap('btnRelic');
  await tap('TabLeader/声望');
  const before = leader().Cp;
  const { s_shengwangzhu: road } = GlobalRef;
  // Level 1 hasn't been taken yet. The message is expected without waiting, so the client itself
  // must refuse.
  road.claim({ lev: 3 } as any);
  expect(said()).toContain('请按顺序领取奖励');
  // The first request is lost.
  vi.spyOn(road, 'send2svr').mockImplementationOnce(() => {});
  await tap('声望1级');
  wait(7000);
  // The spy swallowed one request, so this tap must send a new one instead of waiting for an
  // answer to the first.
  await tap('声望1级');
  await until(() => takenLevel(ann) === 1);
  await until(() => leader().Cp > before);

  // Stops at 9, so the reward of level 10 stays untaken. The window with the goods is closed after
  // each claim, before the next tap.
  for (let level = 2; level <= 9; level++) {
    wait(1200);
    await tap(`声望${level}级`);
    await until(() => GlobalRef.s_shengwang.GotLev === level);
    LayGotEasy.getMe().TurnOff();
  }
  // Goes around the check of the client, so that the server has to refuse a level above the 10
  // reached.
  GlobalRef.send2svr('2.187', { level: 11 });
  await until(() => said().includes('声望等级不足'));

  GlobalRef.s_shengwang.TurnOn();
  await tap('listTask/card');
  await until(() => TipBasicHeroInfo.getMe().isOpen);
  TipBasicHeroInfo.getMe().TurnOff();

  GlobalRef.s_changerole.TurnOn();
  await tap('listrole/imghead:3');
  await tap('btnChange');
  await until(() => leader().Name === '灯使');
  expect(await read('chuangjue/labcnt')).toBe('今日还可更换2次');
  // The leader stays the same hero under the same cardonlyid; what changes is the cardid.
  expect(heroes(ann).all[0]).toMatchObject({ cardonlyid: leaderOf(ann), cardid: 190405 });
});

test('the treasure of an appearance changes with it, and keeps its level', async () => {
  const ann = await play({ level: 60, goods: '300644_1' });
  const { i64ItemID: id } = bag(ann).items.find(({ dwBaseID }) => dwBaseID === 300644)!;
  // Prepares the piece on the server: the leader wears it, and its gemstoneID is a value to
  // recognise later.
  ann.world.run(() => {
    putOn(ann, id, leaderOf(ann));
    pieceOf(ann, id).gemstoneID = 7;
  });
  GlobalRef.s_changerole.TurnOn();
  await tap('listrole/imghead:1');
  await tap('btnChange');
  const worn = () => CardUtils.getEquip(leader().OId, 4);
  // The piece turns from 300644 into 300643 with the appearance, while the 7 set above must
  // survive, seen here as param1.
  await until(() => worn()?.dwBaseId === 300643);
  expect(worn()!.param1).toBe(7);
});

test('the leader fights for a camp from the moment the screen closes, and not for another at once', async () => {
  await play({ level: 30 });
  GlobalRef.s_changerole.TurnOn();
  await tap('btnCampChange');
  await tap('checkBut3');
  // Ticking a camp changes nothing yet; closing the window does.
  expect(leader().FakeCamp).toBe(0);
  // Not repeated on a flaky network, as even a refused change blocks the next one for a minute.
  tapAt(await placeOf('zhenyinqiehuan/btnClose'));
  await until(() => leader().FakeCamp === 3);

  GlobalRef.s_changerole.TurnOn();
  await tap('btnCampChange');
  // This box shows once a change has been made, and another camp is then refused.
  await until(() => find('zhenyinqiehuan/boxTime')?.visible);
  await tap('checkBut1');
  expect(said()).toContain('刚换过阵营');
});

test('levels are reached with exactly their points, and add what they say', () => {
  // Levels start at 1 without points. 1 and 2 points both give level 2, the third gives level 3,
  // and 9999 points give 40.
  expect([0, 1, 2, 3, 30, 9999].map(prestigeLevel)).toEqual([1, 2, 2, 3, 10, 40]);
  expect(prestigeAttrs(3)).toEqual([
    { type: 1, value: 114 },
    { type: 2, value: 23 },
    { type: 3, value: 8 },
  ]);
});

test('a level-up reports what all new levels have unlocked', async () => {
  const ann = await play();
  // Levels 2 to 9 bring 8 * 20 = 160 and the tenth 100, which makes the 260 expected in a single
  // popup.
  await gift(ann, { level: 10 });
  const popup = await read('shengji');
  expect(popup).toContain('10');
  // 20 ingots per level, and 100 for the tenth.
  expect(popup).toContain('x260');
});
