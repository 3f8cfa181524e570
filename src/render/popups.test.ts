/*
 * Covers what popups have in common and then the single message boxes: layout, redrawing, closing,
 * answers, checkboxes and countdowns. Answers are handlers that write their name into one shared
 * mock, so a test reads from it who answered, in what order and with which extra arguments.
 * Windows load with a delay, which is why wait stands between opening a box and touching its view.
 * Several boxes are single objects used by more than one test, so ticks and texts left from an
 * earlier question matter.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import {
  click,
  create,
  handler,
  type Node,
  type Scene,
  scenes,
  stage,
  type View,
  viewClass,
} from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { layers, tap, wait } from '../../tests/windows';
import { CostMessageBox } from './msgBox/CostMessageBox';
import { LayTipBox } from './msgBox/LayTipBox';
import { LayTipCost } from './msgBox/LayTipCost';
import { MessageBoxNext } from './msgBox/MessageBoxNext';
import { MessageBoxTime } from './msgBox/MessageBoxTime';
import { TipBox } from './msgBox/TipBox';
import { TipsCmn } from './tips/TipsCmn';

const answers = vi.fn();
const answer = (name: string) => handler(null, answers, [name]);
/**
 * Returns the calls so far and empties the list, so the next check sees only newer answers.
 */
const given = () => answers.mock.calls.splice(0);

beforeEach(() => {
  answers.mockReset();
});

describe('a popup', () => {
  // Builds a box that is placed only by its y and height, the two values the stacking works with.
  const part = (name: string, y: number, height: number, child: Scene[] = []): Scene => ({
    type: 'Box',
    props: { name, y, width: 300, height },
    child,
  });
  scenes.set('popup', {
    type: 'View',
    props: { width: 300, height: 400 },
    child: [
      part('backGround', 0, 400),
      part('backGround1', 0, 350),
      part('backGround3', 0, 350),
      part('buttons', 300, 80),
      part('title', 10, 60, [part('padding', 0, 20)]),
      part('text', 100, 100),
    ],
  });

  class Popup extends TipsCmn<View, string> {
    /**
     * One entry for each Draw, with the data it was given.
     */
    drawn: (string | null)[] = [];
    constructor() {
      super(viewClass('popup'), false);
    }
    /**
     * Looks up the direct children by name; the padding inside the title isn't among them.
     */
    get parts() {
      return Object.fromEntries(this.uiView!.children.map((one) => [one.name, one]));
    }
    override Draw() {
      this.drawn.push(this.m_Data);
    }
  }

  test('answers taps on its fields, and leaves others of the same name alone', () => {
    interface Buttons extends View {
      btnBuy: Node;
      btnTip: Node;
    }
    const button = (name: string, props = {}): Scene => ({
      type: 'Box',
      props: { name, width: 80, height: 80, mouseEnabled: true, ...props },
    });
    // This button shares the name btnBuy but has no var, so it isn't a field of the view.
    const row = { type: 'Box', props: { name: 'row', y: 200 }, child: [button('btnBuy')] };
    const fields = [
      button('btnBuy', { var: 'btnBuy' }),
      button('btnTip', { var: 'btnTip', y: 90 }),
    ];
    scenes.set('buttons', { type: 'View', props: {}, child: [...fields, row] });

    class Shop extends TipsCmn<Buttons, string> {
      constructor() {
        super(viewClass<Buttons>('buttons'), false);
      }
      protected override taps() {
        // The shop closes once the wrapped action has run. The tap on btnTip comes from the extra
        // listeners and leaves it open.
        return this.closingAfter({ btnBuy: () => answers(this.m_Data) });
      }
      protected override listeners() {
        return [{ taps: () => ({ btnTip: () => answers('tip') }) }];
      }
    }
    const shop = create(Shop);
    shop.open('sold');
    wait(300);
    const { btnBuy, btnTip, children } = shop.uiView!;
    // The row is the last child, so this taps the button of the same name that must not sell
    // anything.
    click(children.at(-1)!.getChildByName('btnBuy')!);
    click(btnTip);
    expect([given(), shop.isOpen]).toEqual([[['tip']], true]);
    click(btnBuy);
    expect([given(), shop.isOpen]).toEqual([[['sold']], false]);
  });

  test('stacks its visible parts and fits the background around them', () => {
    const popup = create(Popup);
    popup.open('a');
    wait();
    const { buttons, title, text, ...backs } = popup.parts as Record<string, Node>;
    const places = () => [title.y, text.y, buttons.y, popup.uiView!.height];
    // The title takes 80, its own 60 and the 20 of its padding, so the text starts at 80. With 100
    // for the text the buttons start at 180, and their 80 plus 30 below them make 290.
    expect(places()).toEqual([0, 80, 180, 290]);
    expect([backs.backGround1.height, backs.backGround3.height]).toEqual([210, 350]);
    // Centred on a stage of 750 by 1334: (750 - 300) / 2 = 225 and (1334 - 290) / 2 = 522.
    expect([popup.uiView!.x, popup.uiView!.y]).toEqual([225, 522]);
    // Fitting again must not shrink or stretch anything further, although the sizes have already
    // been changed once.
    popup.Resize();
    expect([backs.backGround1.height, backs.backGround3.height]).toEqual([210, 350]);
    stage.size(750, 1624);
    // The taller stage moves the popup to (1624 - 290) / 2 = 667.
    expect(popup.uiView!.y).toBe(667);
    // The stage is shared, so its size is put back for what follows.
    stage.size(750, 1334);

    // A hidden part takes no room: everything below moves up by the title's 80, and the height
    // falls from 290 to 210.
    title.visible = false;
    popup.Resize();
    expect(places()).toEqual([0, 0, 100, 210]);
    title.visible = true;
    popup.Resize();
    expect(places()).toEqual([0, 80, 180, 290]);
    popup.TurnOff();
  });

  test('is redrawn when it is opened with other data', () => {
    const popup = create(Popup);
    popup.open('a');
    wait();
    popup.open('b');
    // The first opening draws 'a' twice; opening the popup again while it is shown draws 'b' once.
    expect(popup.drawn).toEqual(['a', 'a', 'b']);
    popup.TurnOff();
  });

  test('hides the chat button while it is open', () => {
    const hideChat = vi.fn();
    // Kept in order to be put back at the end, because GlobalRef is shared.
    const before = GlobalRef.s_FunEntry;
    Object.assign(GlobalRef, { s_FunEntry: { hideChat } });
    const popup = create(Popup);
    popup.open('a');
    wait();
    // The popup passes itself along, so the receiver can tell who hides the button.
    expect(hideChat).toHaveBeenCalledWith(popup, true);
    popup.TurnOff();
    expect(hideChat).toHaveBeenCalledWith(popup, false);
    Object.assign(GlobalRef, { s_FunEntry: before });
  });
});

describe('TipBox', () => {
  const boxes = () => layers.getAlert().children.length;

  test('opens a dialog for each call, which answers once and is gone', () => {
    const lower = TipBox.STip('one', answer('yes'), answer('no'));
    const upper = TipBox.STip('two', answer('sure'), answer('cancel'));
    wait();
    expect(boxes()).toBe(2);
    const { btnConfirm } = upper.uiView!;
    tap(btnConfirm);
    // The second tap on the same button must not answer again.
    tap(btnConfirm);
    tap(lower.uiView!.btnCancel);
    wait();
    // Answers appear in the order of the taps, not in that of the calls, and each box uses its own
    // handlers.
    expect([given(), boxes()]).toEqual([[['sure'], ['no']], 0]);
  });

  test('appears once if quick taps ask again while it is loading', () => {
    TipBox.STip('sure?', answer('first'));
    // Asked again before the first box has loaded, with the same text and the same caller (null).
    // The newer handler replaces the older one, so only 'last' is reported.
    const box = TipBox.STip('sure?', answer('last'));
    wait();
    expect(boxes()).toBe(1);
    tap(box.uiView!.btnConfirm);
    wait();
    expect([given(), boxes()]).toEqual([[['last']], 0]);
  });

  test('appears for each cell that asks the same about another thing', () => {
    // The new {} gives each handler a caller of its own, which keeps the two equal questions
    // apart.
    const all = ['one', 'other'].map((id) => TipBox.STip('sure?', handler({}, answers, [id])));
    wait();
    for (const box of all) tap(box.uiView!.btnConfirm);
    wait();
    expect([given(), boxes()]).toEqual([[['one'], ['other']], 0]);
  });

  test('closes by a tap beside it only if it can be declined', () => {
    // There is no handler for declining, so a tap beside the box has no answer to give and is
    // ignored. The second box has one, and the same tap counts as its 'no'.
    const must = TipBox.STip('log in again', answer('reload'), null, null, null, true);
    wait();
    tap(must.uiView!.bg);
    expect([given(), must.isOpen]).toEqual([[], true]);
    tap(must.uiView!.btnConfirm);
    const may = TipBox.STip('signed', answer('yes'), answer('no'), null, null, true);
    wait();
    tap(may.uiView!.bg);
    expect([given(), may.isOpen]).toEqual([[['reload'], ['no']], false]);
  });

  test('enables its confirm button after a countdown', () => {
    const box = TipBox.STip('buy?', answer('yes'), null, null, '买', false, null, '', false, 3);
    wait();
    const { btnConfirm } = box.uiView!;
    tap(btnConfirm);
    // The remaining seconds stand behind the label, and a tap during the countdown is lost, not
    // saved up.
    expect([btnConfirm.label, given()]).toEqual(['买(3)', []]);
    wait(3000);
    tap(btnConfirm);
    expect([btnConfirm.label, given()]).toEqual(['买', [['yes']]]);
  });
});

describe('questions with a checkbox', () => {
  test('report whether it was ticked, and reset it for the next question', () => {
    const box = LayTipBox.getMe();
    const ask = { desc: 'swap?', fun: answer('yes'), needCheckBox: 1 } as const;
    box.open(ask);
    wait();
    const { btnConfirm, btnCancel, boxTips, labTips } = box.uiView!;
    // The question names no labels, so the standard texts are shown.
    expect([btnConfirm.label, labTips.text]).toEqual([LT(100366), LT(200956)]);
    tap(boxTips);
    tap(btnConfirm);
    // A repeated tap adds no second answer.
    tap(btnConfirm);
    wait();
    box.open(ask);
    wait();
    // Confirmed without a new tick, which shows that the one from the previous question is gone.
    tap(btnConfirm);
    wait();
    box.open(ask);
    wait();
    tap(btnCancel);
    // Three questions give two answers, since the cancelled one has no handler for it.
    expect(given()).toEqual([
      ['yes', true],
      ['yes', false],
    ]);
  });

  test('stay open when the answer leads to the next one', () => {
    const box = LayTipBox.getMe();
    const next = { desc: 'really?', fun: answer('yes') };
    // The answer opens the same box again while it is still handling the tap, so closing
    // afterwards must spare the new question.
    box.open({ desc: 'sell?', fun: handler(box, box.open, [next]) });
    wait();
    tap(box.uiView!.btnConfirm);
    wait();
    expect([box.isOpen, box.uiView!.htmlDesc.innerHTML]).toEqual([true, 'really?']);
    tap(box.uiView!.btnConfirm);
    expect([given(), box.isOpen]).toEqual([[['yes', false]], false]);
  });

  test('about a price are switched off by a tick: for the same deed, up to that price', () => {
    const box = CostMessageBox.getMe();
    // Asks once, confirms if the box appears and returns whether it did; the tick is set before
    // confirming.
    const isAsked = (deed: string | undefined, price: number, ticks = false) => {
      box.open({ desc: 'pay?', fun: answer('pay'), ...(deed && { deed, price }) });
      wait();
      // Read before the taps, because confirming closes the box.
      const { isOpen } = box;
      if (ticks) tap(box.uiView!.boxTips);
      if (isOpen) tap(box.uiView!.btnConfirm);
      wait();
      return isOpen;
    };
    // Confirming without a tick changes nothing, so the second question still appears; its tick
    // takes effect from the third on.
    expect([isAsked('summon', 20), isAsked('summon', 20, true)]).toEqual([true, true]);
    // The tick was given at 20, so 20 and the lower price 2 pass without a question.
    expect([isAsked('summon', 20), isAsked('summon', 2)]).toEqual([false, false]);
    // A tick from the last question doesn't count for the next.
    expect([isAsked('flip', 1), isAsked('flip', 1), isAsked(undefined, 0)]).toEqual([
      true,
      true,
      true,
    ]);
    // 200 exceeds the ticked 20, and as neither question is ticked, both appear.
    expect([isAsked('summon', 200), isAsked('summon', 200)]).toEqual([true, true]);
    // Nine calls, nine payments: where no question appears, the action runs straight away.
    expect(given()).toHaveLength(9);
  });

  test('about an unsaved result are switched off by a tick', () => {
    const changexl = vi.fn();
    Object.assign(GlobalRef, { s_Lingshiop: { changexl } });
    const cost = LayTipCost.getMe();
    // The order matters, as the mock adds up its calls: none after the first round, one after the
    // ticked second.
    for (const ticks of [false, true]) {
      const confirm = 'refine';
      cost.open({ desc: 'refine?', confirm, fun: answer('refine'), type: 2, tipDesc: 'not again' });
      wait();
      if (ticks) tap(cost.uiView!.boxTips);
      tap(cost.uiView!.btnConfirm);
      expect(changexl).toHaveBeenCalledTimes(Number(ticks));
      wait();
    }
  });

  test('are asked until the player ticks and agrees', () => {
    const box = MessageBoxTime.getMe();
    const isAsked = (price: number, ticks: boolean, button: 'btnCancel' | 'btnConfirm') => {
      MessageBoxTime.showMsg('hurry?', price, answer('no'), answer('yes'));
      wait();
      // No box means that the player has agreed before; the 'yes' handler has then run without
      // him.
      if (!box.isOpen) return false;
      if (ticks) tap(box.uiView!.boxTips);
      tap(box.uiView![button]);
      wait();
      return true;
    };
    // The second question is ticked but declined, and such a tick doesn't count: Limit stays true.
    expect([isAsked(5, false, 'btnConfirm'), isAsked(5, true, 'btnCancel')]).toEqual([true, true]);
    expect(box.Limit).toBe(true);
    // Ticked and confirmed, so the next question at the same price is skipped.
    expect([isAsked(5, true, 'btnConfirm'), isAsked(5, false, 'btnCancel')]).toEqual([true, false]);
    expect(box.Limit).toBe(false);
    // Consent at 5 doesn't cover 6.
    expect(isAsked(6, false, 'btnCancel')).toBe(true);
    // The fourth entry is the skipped question, answered with 'yes' although no button was tapped.
    expect(given()).toEqual([['yes'], ['no'], ['yes'], ['yes'], ['no']]);
  });

  test('grow with their message', () => {
    const box = LayTipBox.getMe();
    // Five characters against 1500, enough to force the long message over many lines.
    const heights = ['short', 'long '.repeat(300)].map((desc) => {
      box.open({ desc });
      wait();
      const { htmlDesc, boxTips, height } = box.uiView!;
      expect(htmlDesc.y).toBeGreaterThan(80);
      // The text must end above the checkbox, however long it is.
      expect(htmlDesc.y + htmlDesc.height).toBeLessThanOrEqual(boxTips.y);
      return height;
    });
    expect(heights[1]).toBeGreaterThan(heights[0]! + 200);
  });
});

test('a tap beside a message with three answers closes it without an answer', () => {
  MessageBoxNext.showMsg('go on?', answer('no'), answer('yes'), answer('next'));
  wait();
  const box = MessageBoxNext.getMe();
  // A tap inside the box must not count as one beside it.
  tap(box.uiView!.boxComp);
  expect(box.isOpen).toBe(true);
  tap(box.uiView!.imgAdptBg);
  // Unlike in TipBox, closing this way doesn't call the 'no' handler, although there is one.
  expect([box.isOpen, given()]).toEqual([false, []]);
  MessageBoxNext.showMsg('go on?', answer('no'), answer('yes'), answer('next'));
  wait();
  tap(box.uiView!.btnNext);
  expect(given()).toEqual([['next']]);
});
