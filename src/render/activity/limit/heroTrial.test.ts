/*
 * Drives the hero trial through its windows by taps and on-screen text, and compares the outcome
 * with the server's own data. A round leads from the trial window to the line-up editor, then to
 * the battlefield and the result window, and back; `win` walks that circle once and expects the
 * trial to have been opened before. The player is created anew before each test and shared through
 * `ann`. `ann.world.run` changes server data directly, and `until` bridges the time before the
 * client follows.
 */
import { beforeEach, expect, test } from 'vitest';
import { AttrKind } from '#enmu/AttrKind';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { Player } from '../../../../server/feature';
import { heroTrial } from '../../../../server/features/heroTrial/ladder';
import { teamFor } from '../../../../server/features/heroTrial/team';
import { countOf } from '../../../../server/goods';
import { guilds, join } from '../../../../server/guilds';
import { heroes, heroOf } from '../../../../server/player/heroes';
import { lords } from '../../../../server/player/lords';
import { answered, comeBack, gift, play, upToDate } from '../../../../tests/play';
import { find, read, said, tap, until } from '../../../../tests/player';
import { LayJieSuan2 } from '../../battle/LayJieSuan2';
import { MgrSetFormationLay } from './MgrSetFormationLay';
import { NewCardFightDetail } from './NewCardFightDetail';

const INGOTS = 2;
const { AD_SOMENEWCARD: HUB } = ActivityDefine;
const { CardSL: TRIALS } = ActPanelType;

let ann: Player;
const editor = () => MgrSetFormationLay.getMe();
const trials = () => GlobalRef.s_heroTrial;

async function open() {
  GlobalRef.s_NewCardsHD.OpenType(HUB, TRIALS);
  await until(() => trials().isOpen);
  // Selected explicitly so that each test starts on the same tab; the guild test leaves it for
  // 公会试炼.
  trials().uiView!.tabType.selectedIndex = 0;
  await answered();
}
/** Wins the next stage with the strongest line-up and returns from the fight. */
async function win() {
  await until(() => trials().isOpen && find('fight'));
  await upToDate();
  await tap('fight');
  await until(() => editor().isOpen);
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => GlobalRef.s_heroTrialField.combating);
  GlobalRef.s_heroTrialField.CheckPlayEnd();
  await until(() => LayJieSuan2.getMe().isOpen);
  // Read while the result window is still open, because the next step closes it. The guild test
  // checks these rewards.
  const brought = LayJieSuan2.getMe().uiView!.listRwd.array;
  LayJieSuan2.getMe().TurnOff();
  await until(() => trials().isOpen);
  return brought;
}

beforeEach(async () => {
  ann = await play({ level: 150, day: 2, heroes: '100105,100205,100405,100605' });
});

test('the new hero has a fixed place, six heroes fight, and completed stages fill chests', async () => {
  ann.world.run(() => Object.assign(lords(ann).all[0]!, { task: 15 }));
  await open();
  await tap('fight');
  await until(() => editor().isOpen);
  const { draft } = editor();
  expect(draft.heroes[7]).toMatchObject({ cardonlyid: -1 });
  // Tries to remove the fixed hero, whose id is -1. The editor must refuse with a message, and
  // slot 7 is checked again after the automatic line-up.
  editor().takeOut(editor().getCard(-1)!);
  await until(() => said().includes('今天的主角'));
  await tap('HelpList/icon');
  // Ids below -1 belong to further lent heroes, so this holds once the tap has added one to the
  // draft.
  await until(() => draft.ids.some((id) => id < -1));
  await tap('btnAuto');
  await until(() => draft.ids.length === 6);
  expect(draft.heroes[7]).toMatchObject({ cardonlyid: -1 });
  expect(draft.lord).toBe(0);
  editor().TurnOff();

  const before = countOf(ann, INGOTS);
  await win();
  expect(countOf(ann, INGOTS)).toBe(before + 3);
  // Skips the stages in between: with 5 set on the server, the next win makes 6, the count also
  // expected after the reconnect.
  ann.world.run(() => Object.assign(heroTrial(ann), { won: 5, ever: 5 }));
  await until(async () => (await read('points')) === '5');
  await win();
  // The sixth stage fills the first chest.
  await until(() => trials().rewards.some(({ canGet }) => canGet));
  await until(() => find('imgTip0')?.visible);
  const had = countOf(ann, INGOTS);
  await tap('listTask/picture:1');
  await until(() => countOf(ann, INGOTS) > had);
  await until(() => !find('imgTip0')?.visible);

  await comeBack();
  await open();
  expect(await read('points')).toBe('6');
});

test('of a lent hero and owned copies the strongest fights, and the editor shows that power', async () => {
  const lent = 100305;
  await gift(ann, { heroes: `${lent},${lent}` });
  // Both copies are still equal here. They differ only once the second is raised to level 300
  // below.
  const [weak, grown] = heroes(ann).all.filter(({ cardid }) => cardid === lent);
  await open();
  await tap('fight');
  await until(() => editor().isOpen);
  const told = (id: number) => editor().GetZFScore(editor().getCard(id)!);
  const stage = GetLB('shilianins_cp').getDetail(1)!;
  const fights = () => {
    // Builds the team as the server would for a fight. `itemcount` carries the place: 7 is the
    // fixed hero's slot, and the lent hero is looked up at place 1.
    const team = teamFor(ann, stage, [
      { itemid: 101305, itemcount: 7 },
      { itemid: lent, itemcount: 1 },
    ]);
    const { template, attrs } = team.fighters.find(({ place }) => place === 1)!;
    expect(template).toBe(lent);
    return AttrKind.GetFightScoreByAttrArray(attrs);
  };
  const guest = told(-1);
  // Nothing has been levelled yet, so the lent hero and the owned copy must show the same power as
  // the fixed guest.
  expect([told(-2), told(weak!.cardonlyid)]).toEqual([guest, guest]);
  expect(Math.abs(fights() - guest)).toBeLessThan(2);

  ann.world.run(() => {
    heroOf(ann, grown!.cardonlyid)!.lev = 300;
  });
  await until(() => told(-2) > guest);
  // The weak copy itself wasn't levelled, yet it must show the grown one's power: whichever copy
  // is placed, the strongest fights.
  expect(told(weak!.cardonlyid)).toBe(told(-2));
  expect(Math.abs(fights() - told(-2))).toBeLessThan(2);
});

test('guild members can change the difficulty until their first fight', async () => {
  await open();
  await tap('公会试炼');
  await tap('fight');
  await until(() => said().includes('先加入一个公会吧'));
  ann.world.run(() => join(ann, guilds(ann.world).all.find(({ name }) => name === '蓬莱岛')!));
  await until(() => find('btnNext'));
  await tap('btnNext');
  expect(await read('Nowcount')).toBe('难度350');
  // Includes the rewards of the easier difficulty.
  expect(await win()).toMatchObject([{ dwCount: 10 }]);
  await until(() => trials().FightIdx === 1);
  // Undefined only if both buttons are missing, so one check covers both directions.
  expect(find('btnNext') ?? find('btnPre')).toBeUndefined();
  expect(await read('LevLabel')).toBe('难度350 第1关');
  // Five more wins complete the six stages, the first having been won above.
  for (let stage = 2; stage <= 6; stage++) await win();
  await tap('btnDetail');
  await until(() => NewCardFightDetail.getMe().uiView?.listLog.array?.length);
  NewCardFightDetail.getMe().TurnOff();

  await tap('BtnReverse');
  await tap('确定');
  // `FightIdx` returns to 0 after the reset, and with no fight begun the difficulty can be changed
  // again.
  await until(() => !trials().FightIdx && find('btnNext')?.visible);
  // The next run brings nothing at a difficulty that was rewarded before.
  expect(trials().uiView!.listStage.array).toMatchObject(Array(6).fill({ had: { visible: true } }));
});

test('a fight that is running when the event ends still counts, then the trial closes', async () => {
  await open();
  await tap('fight');
  await until(() => editor().isOpen);
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => GlobalRef.s_heroTrialField.combating);
  await gift(ann, { day: 9 });
  // Counted after the day has changed, so the difference of 3 comes from the fight alone.
  const before = countOf(ann, INGOTS);
  GlobalRef.s_heroTrialField.CheckPlayEnd();
  await until(() => LayJieSuan2.getMe().isOpen);
  LayJieSuan2.getMe().TurnOff();
  expect(countOf(ann, INGOTS)).toBe(before + 3);
  await until(() => said().includes('今天没有开放'));
  expect(trials().isOpen).toBe(false);
});
