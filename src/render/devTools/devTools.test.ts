/*
 * Exercises the shortcuts, the debug menu, the sample panels and the attribute list in a running
 * game. One player is started for all tests, so open panels, volumes and collected errors carry
 * over from one test to the next, and tests have to tidy up what would disturb later ones. Debug
 * mode is switched on before each test; those about ordinary players switch it off themselves.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { classOf } from '#classes';
import { click, handler, sound, stage } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { Player } from '../../../server/feature';
import { countOf } from '../../../server/goods';
import { errors, play } from '../../../tests/play';
import { until, wait } from '../../../tests/player';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { DebugManager } from './DebugManager';
import { MgrXiaoFeiGun } from './MgrXiaoFeiGun';
import { samples } from './samples';

let ann: Player;
beforeAll(async () => {
  ann = await play();
});

const setDebug = (isDebug: boolean) => CmnFrame.GetIns.SetPro('system.debug', isDebug);
beforeEach(() => setDebug(true));

describe('keys', () => {
  /** Returns whether the browser's default action is prevented. */
  const press = (code: string, ctrlKey = false) => {
    const preventDefault = vi.fn();
    stage.emit('keyDown', { code, ctrlKey, preventDefault } as never);
    return preventDefault.mock.calls.length > 0;
  };

  test('Esc closes the topmost panel or declines a question, but keeps the city and questions that require an answer', async () => {
    // Closing keys have to work for ordinary players, too.
    setDebug(false);
    GlobalRef.s_Bag.TurnOn();
    await until(() => GlobalRef.s_Bag.isOpen);
    press('Escape');
    await until(() => !GlobalRef.s_Bag.isOpen);
    press('Escape');
    // With no panel left, another Esc must not close the city.
    expect(GlobalRef.s_HDEntry.isOpen).toBe(true);

    const [agreed, refused] = [vi.fn(), vi.fn()];
    const question = TipBox.STip('?', handler(null, agreed), handler(null, refused));
    await until(() => question.isOpen);
    // Dialogs stay above panels that open later.
    GlobalRef.s_Bag.TurnOn();
    await until(() => GlobalRef.s_Bag.isOpen);
    press('Escape');
    // The question goes first although the bag was opened after it, and closing it by key counts
    // as a refusal.
    expect([question.isOpen, GlobalRef.s_Bag.isOpen]).toEqual([false, true]);
    expect([agreed.mock.calls.length, refused.mock.calls.length]).toEqual([0, 1]);

    const notice = TipBox.tip({ content: '!', onlyBtn: true });
    await until(() => notice.isOpen);
    press('Escape');
    // A notice with a single button can't be declined. Esc must neither close it nor reach the bag
    // below, so both are closed by code afterwards.
    expect([notice.isOpen, GlobalRef.s_Bag.isOpen]).toEqual([true, true]);
    notice.TurnOff();
    GlobalRef.s_Bag.TurnOff();
  });

  test('the back button closes panels, returns from the hunt to the city, and leaves the game only from there', async () => {
    setDebug(false);
    const { s_FunEntry: city, s_Bag: bag, s_ChatMgr: chat } = GlobalRef;
    bag.TurnOn();
    await until(() => bag.isOpen);
    chat.TurnOn();
    await until(() => chat.isOpen);
    // Array items are evaluated from left to right, so the key is pressed before the states are
    // read. The chat was opened last and closes first.
    expect([press('BrowserBack'), chat.isOpen, bag.isOpen]).toEqual([true, false, true]);
    expect([press('BrowserBack'), bag.isOpen]).toEqual([true, false]);
    const defeat = classOf('LayFightFail').getMe();
    defeat.OpenLay(1, 1013);
    await until(() => defeat.isOpen);
    expect([press('BrowserBack'), defeat.isOpen]).toEqual([true, false]);
    const newHero = classOf('LayHeroSummon').getMe();
    newHero.open(CardUtils.getNewCard(100105));
    await until(() => newHero.isOpen);
    expect([press('BrowserBack'), newHero.isOpen]).toEqual([true, false]);
    city.Turn2Combat();
    await until(() => GlobalRef.s_Guaji.isOpen);
    // Outside the city the first press is intercepted and leads home. The second finds nothing to
    // close, so the browser's default remains.
    expect([press('BrowserBack'), city.HomeMode]).toEqual([true, true]);
    expect(press('BrowserBack')).toBe(false);
  });

  test('the back button keeps the game while the page that was tapped is loading', async () => {
    const mail = GlobalRef.s_MainMgr;
    mail.TurnOn();
    // The page isn't open right after `TurnOn`, but the key is already held back. It doesn't
    // cancel the loading either: the page still opens below.
    expect([mail.isOpen, press('BrowserBack')]).toEqual([false, true]);
    await until(() => mail.isOpen);
    expect([press('BrowserBack'), mail.isOpen]).toEqual([true, false]);
    expect(press('BrowserBack')).toBe(false);
  });

  test('others work only in debug mode, and some only with Ctrl', async () => {
    const menu = GlobalRef.s_DevTool;
    menu.TurnOff();
    setDebug(false);
    press('Backquote');
    setDebug(true);
    // Ctrl selects the other table, which has no entry for this key. Neither this press nor the
    // one without debug mode may open the menu.
    press('Backquote', true);
    wait(300);
    expect(menu.isOpen).toBe(false);
    press('Backquote');
    await until(() => menu.isOpen);
  });

  test('volumes stay between 0 and 1', () => {
    // Starts next to the limits: music goes from 0.01 to 0 and stays there, while sound is already
    // at 1 and can't rise.
    [sound.musicVolume, sound.soundVolume] = [0.01, 1];
    for (const code of ['ArrowLeft', 'ArrowLeft', 'ArrowUp']) press(code, true);
    expect([sound.musicVolume, sound.soundVolume]).toEqual([0, 1]);
    press('ArrowDown', true);
    expect(sound.soundVolume).toBe(0.99);
  });

  test('show the age of server and player', () => {
    press('Digit0', true);
    // The alert's text arrives in `errors`. `splice(0)` takes it out, as the sample tests below
    // expect that list to be empty.
    expect(errors.splice(0)).toEqual([
      expect.stringMatching(/^SysTime : [-\d]+ [:\d]+\r\nRoleCreateDays : 0\r\nOpenSvrDays : 1$/),
    ]);
  });
});

describe('the menu', () => {
  // Colons are escaped in the link targets of the markup, so they are decoded before comparing or
  // following them.
  const plain = (target: string) => target.replaceAll('&#58;', ':');
  const linksIn = (markup: string) =>
    [...markup.matchAll(/href='(.*?)'>(.*?)</g)].map(([, target, text]) => [text, plain(target)]);
  /** Opens the menu and follows links by their texts, starting at the first list. */
  const follow = async (...texts: string[]) => {
    const menu = GlobalRef.s_DevTool;
    menu.TurnOn();
    await until(() => menu.isOpen);
    const { htmlTools, labPlace, btnBack } = menu.uiView!;
    // The menu reopens at its last place. Going back until the name is empty ends at the root; one
    // more click there would close the menu.
    while (labPlace.text) click(btnBack);
    for (const text of texts) {
      // The markup is read anew for each text, because following a link replaces the list.
      const [, target] = linksIn(htmlTools.innerHTML).find(([name]) => name === text)!;
      htmlTools.emit('link', target);
    }
  };

  test("opens at the server's request, but only in debug mode", async () => {
    // Sends the menu request followed by a level message that serves as a marker. Each call needs
    // a new level, otherwise the wait would end at once.
    const called = (dwVipLevel: number) => {
      ann.world.run(() => {
        ann.send('9.8');
        ann.send('2.3', { dwVipLevel });
      });
      // Messages arrive in order, so the first one has arrived, too.
      return until(() => GlobalData.VipLev === dwVipLevel);
    };
    GlobalRef.s_DevTool.TurnOff();
    setDebug(false);
    await called(1);
    wait(300);
    expect(GlobalRef.s_DevTool.isOpen).toBe(false);
    setDebug(true);
    await called(2);
    await until(() => GlobalRef.s_DevTool.isOpen);
  });

  test('links to entries in their order, and to the actions for a command', () => {
    const entry = (name: string, index: number) => ({ name, parent: '2', index });
    // The children are given in reverse, so the result shows that their indexes decide the order.
    const list = { ...entry('list', 0), children: [entry('b', 1), entry('a', 0)] };
    const targets = (one: Parameters<typeof MgrXiaoFeiGun.Fmt>[0]) =>
      linksIn(MgrXiaoFeiGun.Fmt(one)).map(([, target]) => target);
    expect(targets(list)).toEqual(['2:0', '2:1']);
    expect(targets(entry('a', 4))).toEqual(['2:exe:4', '2:back', '2:close']);
  });

  test('requests gifts', async () => {
    await follow('物资', '30级', '确认');
    await until(() => GlobalData.MyLev() === 30);
    // Counted before the request, so the check measures the increase and not the total.
    const copper = countOf(ann, 1);
    await follow('物资', '所有资源', '确认');
    await until(() => countOf(ann, 1) >= copper + 1_000_000);
  });

  test('shows any scene as a panel', async () => {
    await follow('界面', 't', 'tishi5', '确认');
    await until(() => MgrCmn.GetOpenedLay('tishi5')?.displayed);
  });

  // Each sample becomes a test of its own, so a failure names the panel concerned.
  test.each(Object.keys(samples))('opens the sample %s', (name) => {
    samples[name]!();
    wait(300);
    expect(errors).toEqual([]);
  });
});

test('attributes are listed by their origin', async () => {
  const panel = DebugManager.getMe();
  panel.TurnOn();
  await until(() => panel.isOpen);
  const { labName, listBase, listEx, listAttr } = panel.uiView!;
  // The panel is expected to start with the player's leading hero, and none of its three lists may
  // be empty.
  expect(labName.text).toBe(CardUtils.getCard(GlobalData.data.LeaderID)!.Name);
  for (const list of [listBase, listEx, listAttr]) expect(list.array).not.toEqual([]);
});
