/*
 * Claims codex rewards in each way the player can, from the list and from the story, and checks
 * that a hero's page and a monster's page stay separate. Each test starts its own game at level 60
 * and waits for the server's log or the page before it acts.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { play } from '../../../../tests/play';
import { said, tap, until } from '../../../../tests/player';
import { LayMonCard } from '../LayMonCard';
import { LayHeroTuJian } from './LayHeroTuJian';
import { TipHeroStory } from './TipHeroStory';

/** The hero that players start with, as listed in the codex and with more stars. */
const [RIDER, GROWN_RIDER] = [102502, 102505];
/**
 * A hero that this player hasn't had, so there is no reward to claim.
 */
const STRANGER = 100105;
const BONE_GENERAL = 1001801;

test('each hero gives a reward once, whatever its stars', async () => {
  await play({ level: 60 });
  const codex = GlobalRef.s_CardTujianMgr;
  await until(() => codex.isTip(RIDER));
  // Both star versions share one entry, so the reward waits for either.
  expect([codex.isTip(GROWN_RIDER), codex.isTip(STRANGER)]).toEqual([true, false]);

  codex.TurnOn();
  await tap('传奇');
  await tap('铁骑');
  await until(() => codex.hasGet(GROWN_RIDER));
  expect(codex.isTip(RIDER)).toBe(false);
  // Calls `claim` directly, because a tap would open the details now. This way the server has to
  // refuse the second claim itself.
  codex.claim(RIDER);
  await until(() => said().includes('这份奖励已经领取了'));
  codex.claim(STRANGER);
  await until(() => said().includes('先召唤这位英雄，再来领取吧'));
});

test('a monster has its own page, without actions for heroes', async () => {
  await play({ level: 60 });
  GlobalRef.s_CardTujianMgr.OpenTJ(RIDER);
  await until(() => LayHeroTuJian.getMe().isOpen);
  LayMonCard.getMe().open(CardUtils.genCard(BONE_GENERAL));
  await until(() => LayMonCard.getMe().uiView?.labName.text === '骨帅');
  // Both pages have a button of this name, and hiding it on one must not affect the other.
  expect(LayMonCard.getMe().uiView!.btnComment.visible).toBe(false);
  expect(LayHeroTuJian.getMe().uiView!.btnComment.visible).toBe(true);
});

test('the reward can also be claimed from the story', async () => {
  await play({ level: 60 });
  const codex = GlobalRef.s_CardTujianMgr;
  await until(() => codex.isTip(RIDER));
  codex.OpenTJ(RIDER);
  await until(() => LayHeroTuJian.getMe().isOpen);
  await tap('btnLegend');
  await until(() => TipHeroStory.getMe().isOpen);
  await tap('getBox');
  await until(() => codex.hasGet(RIDER));
});
