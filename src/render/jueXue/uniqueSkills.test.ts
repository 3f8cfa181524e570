/*
 * Plays the unique skills through the real windows against a server player and compares what both
 * sides hold. The first test takes two skills from the library to a hero's slot, swaps one for the
 * other and takes it off again. The second checks which lesson is selected after success and after
 * a failed attempt. Steps build on each other, so each waits for its result before the next tap.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { CardUtils } from '#logic/entity/CardUtils';
import { heroes } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { answered, play } from '../../../tests/play';
import { placeOf, said, tap, tapAt, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { JueXueSelect } from './JueXueSelect';
import { JueXueTips } from './JueXueTips';
import { JueXueUse } from './JueXueUse';
import { TuShuGuan } from './TuShuGuan';

const [SWORD, BELL] = [20001, 20002];

test('a skill is learned and strengthened in the library, equipped by a hero and replaced', async () => {
  const ann = await play({ level: 100, heroes: '100510', goods: '480011_100' });
  const library = TuShuGuan.getMe();
  const hero = heroes(ann).all.find(({ cardid }) => cardid === 100510)!;
  // Looked up anew each time, so that checks see the current card.
  const own = () => CardUtils.getCard(hero.cardonlyid)!;
  const isAsStrong = () =>
    Math.round(own().Cp) === powerOf(ann, heroes(ann).all.find((one) => one.cardid === 100510)!);

  const spent = spending(ann);
  library.TurnOn();
  await until(() => library.isOpen);
  for (const [name, id] of [
    ['惊鸿一剑', SWORD],
    ['金钟护体', BELL],
  ] as const) {
    await tap(name);
    await tap('btnUp');
    await until(() => library.getQhLev({ id }) === 1);
    await tap('btnQianHua');
    await until(() => JueXueTips.getMe().m_Data?.qhLev === 2);
    expect(library.getQhLev({ id })).toBe(2);
    JueXueTips.getMe().TurnOff();
  }
  // The total of four payments: learning and one strengthening for each of the two skills.
  expect(spent()).toBe('480011_36');
  library.TurnOff();

  classOf('MgrHeroLay').getMe().OpenCardTabByOid(hero.cardonlyid, 4);
  await until(() => classOf('LayHeroSkill').getMe().isOpen);
  await tap('boxSkill2');
  await tap('惊鸿一剑');
  await tap('btnUse');
  // Slots count from 0, so the second box is position 1.
  await until(() => own().getSkillById(SWORD)?.pos === 1);
  await until(() => !JueXueSelect.getMe().isOpen && !JueXueUse.getMe().isOpen);
  expect(isAsStrong(), 'the displayed power equals the power in fights').toBe(true);

  await tap('boxSkill2');
  await tap('btnChange');
  await tap('金钟护体');
  await tap('btnUse');
  await until(() => !!own().getSkillById(BELL));
  // The new skill takes over position 1 and the old one is gone, not moved to another slot.
  expect(own().JueXue.map(({ skillid, pos }) => [skillid, pos])).toEqual([[BELL, 1]]);
  expect(JueXueSelect.getMe().changeSkill).toBe(0);

  const { x, y } = await placeOf('boxSkill2');
  // Two taps at the same point, up and to the left of the place found for the box, each followed
  // by the server's answer and a pause.
  for (let taps = 0; taps < 2; taps++) {
    tapAt({ x: x - 40, y: y - 50 });
    await answered();
    wait(300);
  }
  expect(own().getSkillById(BELL), 'a second tap on the icon takes nothing off').toBeTruthy();
  await tap('boxSkill2');
  await tap('btnUnUse');
  await until(() => !own().JueXue.length);
  expect(isAsStrong()).toBe(true);
});

test('after learning a skill, the next one is selected', async () => {
  // Nine pieces pay for the first lesson but not for the second, whose refusal must leave the
  // selection alone.
  await play({ level: 100, heroes: '100510', goods: '480011_9' });
  const lessons = classOf('MgrWuXue').getMe();
  lessons.TurnOn();
  await until(() => lessons.isOpen);
  const { listSkill, labName } = lessons.uiView!;
  const [first, second] = listSkill.array.map(({ skill }) => skill.baseInfo!.name);
  expect(labName.text).toBe(first);
  await tap('wuxue/btnLearn');
  await until(() => labName.text === second);
  await tap('wuxue/btnLearn');
  await until(() => said().includes('不足'));
  expect(labName.text).toBe(second);
});
