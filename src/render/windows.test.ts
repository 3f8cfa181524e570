/*
 * Checks how window managers open, close, stack and wait for each other, using small panels whose
 * scenes are registered on the fly. A panel's TurnOn loads its view, and the panel counts as open
 * only after that, so the tests call wait between a request and its result, or leave it out to
 * catch the loading state. StageMgr, the layers and the queue are shared by all tests; panels are
 * therefore collected in one list and closed before each test. Options such as strict4Close and
 * fields such as leavesOthers decide which panels may be open together.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { makeManager } from '#classes';
import {
  Box,
  create,
  handler,
  Label,
  loader,
  mainTimer,
  onError,
  scenes,
  stage,
  type View,
  viewClass,
} from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { atlasOf } from '#logic/loader/resConfig';
import { TaskLoader } from '#logic/loader/TaskLoader';
import { layers, wait } from '../../tests/windows';
import type { LayOptions } from './LayCfg';
import { MgrCmn } from './MgrCmn';
import { StageMgr } from './StageMgr';

/**
 * Keeps scene names unique, so that each panel gets a view class of its own and none finds the
 * view of an earlier test.
 */
let made = 0;
/**
 * Panels to close before the next test. One that is created directly has to be added by hand, or
 * it stays open and disturbs later tests.
 */
const panels: Panel[] = [];

/** Logs its lifecycle calls. */
class Panel extends MgrCmn {
  log: string[] = [];
  allowed = true;

  /**
   * The options and the fields above are set only after super returns, so the base constructor
   * can't use them. InitLay reads them later, when the view exists.
   */
  constructor(
    readonly options: LayOptions = {},
    size = 400,
    single = true,
  ) {
    const scene = `panel${made++}`;
    // The scene has to be registered before a panel loads it. Its size is that of the view, 400 by
    // 400 unless a test needs another.
    scenes.set(scene, { type: 'View', props: { width: size, height: size }, compId: 1 });
    super(viewClass(scene), single);
  }

  get view(): View {
    return this.uiView!;
  }
  override CanOpen() {
    return this.allowed;
  }
  override InitLay() {
    this.log.push('InitLay');
    // Options are tied to the view and only the first ones count, so they are set here, where the
    // view has just been created.
    StageMgr.GetMe().SetLayCfg(this.view, this.options);
  }
  override BeforeTurnOn() {
    this.log.push('BeforeTurnOn');
  }
  override Opened() {
    this.log.push('Opened');
  }
  override Closed() {
    this.log.push('Closed');
  }
}

/**
 * Stands for a celebration: lists of goods wait until it has closed.
 */
class Feast extends Panel {
  override leavesOthers = true;
  override readonly goesFirst = true;
}
/**
 * Stands for a list of goods, which opens after the celebrations.
 */
class Goods extends Panel {
  override leavesOthers = true;
  override readonly comesLast = true;
}

function panel(options: LayOptions = {}, size = 400): Panel {
  const one = create(Panel, options, size);
  panels.push(one);
  return one;
}

/** Panels that fill the screen for a moment. */
function moment(type: typeof Panel): Panel {
  // Being strict, these panels don't close each other, so a test that sees one closed knows that
  // it is waiting.
  const one = create(type, { isMoment: true, strict4Close: true }, 750);
  panels.push(one);
  return one;
}

/** Adds a background to the view. */
function fill(manager: Panel, alpha = 1): Panel {
  // Keeps the original method, since the assignment below hides it on this object. The background
  // can only be added once the view exists. As InitLay runs once per view, fill has to be called
  // before the first opening.
  const open = manager.InitLay.bind(manager);
  manager.InitLay = () => {
    open();
    Object.assign(manager.view, { imgAdptBg: Object.assign(new Box(), { alpha }) });
  };
  return manager;
}

/** Opens a panel and waits until its view has loaded and slid in. */
function open(manager: Panel): Panel {
  manager.TurnOn();
  wait(300);
  return manager;
}

const floats = () => layers.getFloat().children.map((child) => child.name);

beforeEach(() => {
  // Empties the list while closing, so that no panel is carried into a later test.
  for (const one of panels.splice(0)) {
    // Otherwise closing this panel would open the one it returns to, possibly after that one's
    // turn in this loop.
    one.backToMgr = undefined;
    one.TurnOff();
  }
  wait(300);
});

describe('a manager', () => {
  test('calls its lifecycle methods in order, and creates its view once', () => {
    const first = panel();
    // A refused opening returns false and leaves no trace in the log: the first entry is the
    // InitLay of the next attempt.
    first.allowed = false;
    expect(first.TurnOn()).toBe(false);
    first.allowed = true;
    expect(first.TurnOn()).toBe(true);
    // Repeated requests, here while the view loads and below when it is open, must not add a
    // second BeforeTurnOn or Opened.
    first.TurnOn();
    expect(first.isOpen).toBe(false);
    wait(300);
    first.TurnOn();
    first.TurnOff();
    wait(300);
    // The view exists now, so the panel opens at once: the log is compared without a wait and
    // shows no second InitLay.
    first.TurnOn();
    expect(first.log).toEqual([
      ...['InitLay', 'BeforeTurnOn', 'Opened', 'Closed'],
      ...['BeforeTurnOn', 'Opened'],
    ]);
  });

  test('prepares its first opening in a view that already fits the screen', () => {
    const heights: number[] = [];
    class Page extends Panel {
      override InitLay() {
        super.InitLay();
        Object.assign(this.view, { top: 0, bottom: 0 });
      }
      protected override *workAhead() {
        // Records the height at the moment the preparation runs. The value that push returns is of
        // no interest.
        yield heights.push(this.view.height);
      }
    }
    panels.push(open(create(Page)));
    expect(heights).toEqual([layers.getFloat().height]);
    // Makes sure that the layer isn't 400 high itself, in which case the check above would also
    // pass for a view that hasn't been stretched.
    expect(heights).not.toEqual([400]);
  });

  test('stays closed if it is closed while its view loads', () => {
    const first = panel();
    first.TurnOn();
    first.TurnOff();
    wait(100);
    expect(first.isOpen).toBe(false);
  });

  test('if closed while loading, frees its pictures after a minute', async () => {
    const first = panel();
    scenes.get(first.uiClass.scene)!.loadList = ['ui/pills/star.png'];
    first.TurnOn();
    first.TurnOff();
    const isThere = () => !!loader.get(atlasOf('ui/pills/star.png')!);
    // The picture arrives even though the panel was closed at once. Each attempt moves the clock
    // by 20 ms until it is there; only then can its release be tested.
    await vi.waitUntil(() => {
      wait(20);
      return isThere();
    });
    wait(61_000);
    TaskLoader.RunCleanNoneRef();
    expect(isThere()).toBe(false);
  });

  test('closes before its view is destroyed, and then creates a new one', () => {
    const first = open(panel());
    const before = first.view;
    first.destroy();
    // The panel has to be closed by destroy itself, so that Closed is logged, and its class must
    // no longer lead to the destroyed view.
    expect([before.destroyed, first.log.at(-1), MgrCmn.getUILoader(first.uiClass)]).toEqual([
      true,
      'Closed',
      undefined,
    ]);
    open(first);
    expect(first.log.filter((line) => line === 'InitLay')).toHaveLength(2);
    expect(first.view).not.toBe(before);
  });

  test('frees its display objects after a minute, and restores them when it opens', () => {
    const first = open(panel());
    const label = first.view.addChild(new Label('战力'));
    const paint = () =>
      (label as unknown as { displayObject: { alpha: number } | null }).displayObject;
    const before = paint();
    first.TurnOff();
    // One second short of the minute the objects are still there; the 2 seconds below bring the
    // total to 61. The opacity changed in between has to survive the release.
    wait(59_000);
    expect(paint()).toBe(before);
    label.alpha = 0.5;
    wait(2000);
    expect(paint()).toBeNull();
    open(first);
    expect(paint()).toMatchObject({ alpha: 0.5 });
  });

  test('opens the previous panel whenever it closes', () => {
    const [one, back] = [open(panel()), panel()];
    one.backToMgr = back;
    one.TurnOff();
    wait(300);
    expect(back.isOpen).toBe(true);
  });

  test('runs the callback of its opening after those of panels that close for it', () => {
    const [frame, other, asked] = [panel(), open(panel()), vi.fn()];
    // Closing this panel asks for the frame again, in the middle of the frame's own opening. The
    // inner callback has to run first, so that the request of the player has the last word.
    other.Closed = () => void frame.openThen(handler(null, asked, ['other']));
    // Loads the frame's view beforehand, so that openThen below takes effect without a wait.
    open(frame).TurnOff();
    open(other);
    asked.mockClear();
    frame.openThen(handler(null, asked, ['player']));
    expect(asked.mock.calls).toEqual([['other'], ['player']]);
  });

  test('stays open, or closed, as long as any requester wants it', () => {
    const first = panel();
    for (const requester of ['a', 'b']) first.ShowByOrder(requester, true);
    wait(100);
    // One requester withdraws while the other still wants the panel, so it stays open until b
    // withdraws, too. Requests to hide are counted in the same way below.
    first.ShowByOrder('a', false);
    expect(first.isOpen).toBe(true);
    first.ShowByOrder('b', false);
    expect(first.isOpen).toBe(false);
    open(first);
    for (const requester of ['a', 'b']) first.HideByOrder(requester, true);
    first.HideByOrder('a', false, true);
    wait(100);
    expect(first.isOpen).toBe(false);
    first.HideByOrder('b', false, true);
    wait(100);
    expect(first.isOpen).toBe(true);
  });
});

describe('a page in a frame', () => {
  function frameWithPages() {
    // The frame is opened first because the pages are placed in its view, which doesn't exist
    // before.
    const frame = open(panel());
    const pages = [panel({ uiStage: frame.view }), panel({ uiStage: frame.view })];
    for (const page of pages) page.SetFather(frame);
    return { frame, pages };
  }

  test('leaves the frame open if the tab bar closes it, else closes it with the other pages', () => {
    const { frame, pages } = frameWithPages();
    for (const page of pages) {
      // The argument tells that the tab bar is switching pages. The same calls without it concern
      // the frame as a whole, as the end of this test shows.
      page.TurnOn('bar');
      wait(100);
    }
    pages[0]!.TurnOff('bar');
    expect([frame.isOpen, pages[1]!.isOpen]).toEqual([true, true]);
    pages[0]!.TurnOn('bar');
    pages[0]!.TurnOff();
    expect([frame.isOpen, pages[1]!.isOpen]).toEqual([false, false]);
  });

  test('closes the frame if its day ends while it loads, unless that shows another page', () => {
    const { frame, pages } = frameWithPages();
    const [other, page] = pages as [Panel, Panel & { dayEnds(): void }];
    other.TurnOn('bar');
    wait(100);
    page.TurnOn('bar');
    // The page is still loading, but the other one is open, so the frame has something to show and
    // stays.
    page.dayEnds();
    other.TurnOff('bar');
    page.dayEnds();
    expect(frame.isOpen).toBe(true);
    // Now no other page is open, so the frame would be left empty and closes.
    page.TurnOn('bar');
    page.dayEnds();
    expect(frame.isOpen).toBe(false);
  });

  test('is reached through what leads to its frame, where fights return, too', () => {
    const [page] = frameWithPages().pages as [Panel];
    // Without leavesOthers, opening the hub would close the frame. The way names the hub although
    // the link was made to the page and not to its frame.
    const hub = Object.assign(panel(), { leavesOthers: true });
    StageMgr.GetMe().leadsTo(hub, page);
    open(hub);
    expect(StageMgr.GetMe().wayTo(page)).toEqual([hub]);
  });

  test('keeps its frame open below the pages that it leads to', () => {
    const { frame, pages } = frameWithPages();
    const next = panel();
    // The link starts at a page that isn't even open. It still protects the frame, which a plain
    // panel such as next would otherwise close.
    StageMgr.GetMe().leadsTo(pages[0]!, next);
    open(next);
    expect(frame.isOpen).toBe(true);
  });

  test('keeps the previous picture until it is ready, but not for long', () => {
    const [page, lost] = frameWithPages().pages as [Panel, Panel];
    const draw = vi.spyOn(stage as any, 'draw');
    page.TurnOn('bar');
    // Moves on in steps of 20 ms. Nothing may be drawn until the page is open, and then exactly
    // once, so that no empty frame flashes up.
    while (!page.isOpen) {
      expect(draw).not.toHaveBeenCalled();
      stage.step(20);
    }
    expect(draw).toHaveBeenCalledOnce();
    // This page never gets ready. Drawing has to resume all the same within the 400 ms, or the
    // screen would stay frozen.
    lost.TurnOn('bar');
    lost.TurnOff('bar');
    wait(400);
    expect(draw.mock.calls.length).toBeGreaterThan(1);
  });
});

describe('panels on the float layer', () => {
  test('close each other, except friends, free, strict and special ones', () => {
    const [plain, friend, special] = [open(panel()), panel(), panel()];
    const strict = panel({ strict4Close: true });
    StageMgr.GetMe().addSpeCmder(special);
    const free = panel();
    // Works in one direction only: free leaves the plain panel open, but is itself closed when
    // friend opens.
    free.leavesOthers = true;
    open(free);
    expect(plain.isOpen).toBe(true);
    open(friend);
    expect([plain.isOpen, free.isOpen]).toEqual([false, false]);

    open(strict);
    open(special);
    const last = panel();
    // Strict and special panels stay open themselves but still close others, so friend has to be
    // opened again before last.
    expect(friend.isOpen).toBe(false);
    open(friend);
    StageMgr.GetMe().UnMutex(last, friend);
    open(last);
    expect([friend, strict, special].map((one) => one.isOpen)).toEqual([true, true, true]);
  });

  test('stay closed if the player has moved on while they were loading', () => {
    // These have been opened once, so their views are loaded. Later calls open them at once and
    // overtake panels that are still loading.
    const [shop, hero, list] = [open(panel()), open(panel()), panel()];
    const forge = open(Object.assign(fill(panel()), { leavesOthers: true }));
    StageMgr.GetMe().CloseFloats();
    const ways = [() => shop.TurnOn(), () => forge.TurnOn(), () => StageMgr.GetMe().CloseFloats()];
    for (const goElsewhere of ways) {
      const late = panel();
      late.TurnOn();
      goElsewhere();
      wait(300);
      // The message contains the source of the function, which tells the three ways apart if one
      // fails.
      expect(late.isOpen, `${goElsewhere}`).toBe(false);
    }

    // Both leave others open, and only the background differs: the popup may still appear above
    // the shop, whereas the page would cover it and is dropped.
    const [popup, page] = [panel(), fill(panel())];
    for (const one of [popup, page]) {
      one.leavesOthers = true;
      one.TurnOn();
    }
    shop.TurnOn();
    wait(300);
    expect([popup.isOpen, page.isOpen]).toEqual([true, false]);

    const hers = Object.assign(panel(), { leavesOthers: true });
    hers.TurnOn();
    StageMgr.GetMe().DoMsg({ name: 'GoResetLogin' } as never);
    wait(300);
    expect(hers.isOpen, 'the next player has come').toBe(false);

    open(hero).backToMgr = list;
    // Opening the shop closes the hero, which in turn asks for its list. The list must not push
    // the shop aside; it opens only if the hero is closed on its own, as below.
    shop.TurnOn();
    wait(300);
    expect([list, shop].map((one) => one.isOpen)).toEqual([false, true]);
    open(hero).TurnOff();
    wait(300);
    expect(list.isOpen).toBe(true);
  });

  test('are only hidden if they must be closed by a tap', () => {
    const sticky = open(panel({ mustClickClose: true }));
    const other = open(panel());
    // The manager still counts as open while its view is hidden, so isOpen alone doesn't tell what
    // the player sees.
    expect([sticky.isOpen, sticky.view.visible]).toEqual([true, false]);
    expect(floats().indexOf('shield')).toBe(floats().indexOf(other.view.name) - 1);
    other.TurnOff();
    wait(300);
    expect(sticky.view.visible).toBe(true);
    const above = open(panel({ mustClickClose: true }));
    open(panel()).TurnOff();
    wait(300);
    expect([sticky, above].map((one) => one.view.visible)).toEqual([true, true]);
    above.TurnOff();
    open(panel());
    // Opening a hidden panel again has to show it, although it was open all the time.
    open(sticky);
    expect(sticky.view.visible).toBe(true);
    StageMgr.GetMe().CloseFloats();
    expect(sticky.isOpen, 'the player has gone elsewhere').toBe(false);

    const [hub, page] = [open(panel()), panel()];
    // Lets the hub stay open when sticky opens above it; otherwise there would be nothing to
    // return to from the page.
    sticky.leavesOthers = true;
    open(sticky);
    StageMgr.GetMe().leadsTo(hub, page);
    open(page).TurnOff();
    wait(300);
    expect([hub.isOpen, sticky.view.visible]).toEqual([true, true]);
  });

  test('close from the newest on, also if they have opened within the same millisecond', () => {
    // Freezes the clock, so both panels get the same opening time and only their order can tell
    // which is newer.
    const time = vi.spyOn(Date, 'now').mockReturnValue(Date.now());
    const page = open(panel());
    const popup = open(Object.assign(panel(), { leavesOthers: true }));
    time.mockRestore();
    StageMgr.GetMe().CloseLayInStack();
    expect([page.isOpen, popup.isOpen]).toEqual([true, false]);
  });

  test('ignore later layout options', () => {
    const one = open(panel({ shieldAlpha: 0.5 }));
    StageMgr.GetMe().SetLayCfg(one.view, { shieldAlpha: 0.1 });
    expect(StageMgr.GetMe().GetLayCfg(one.view)!.shieldAlpha).toBe(0.5);
  });
});

describe('the shield', () => {
  test('is directly below the topmost panel with a shield, with its opacity', () => {
    const strict = { strict4Close: true };
    const below = open(panel({ ...strict, shieldAlpha: 0.5 }));
    const above = open(panel(strict));
    // Lies on top but has no shield of its own, so the shield stays one place below the panel
    // under it.
    open(panel({ ...strict, noShield: true }));
    const names = floats();
    expect(names.indexOf('shield')).toBe(names.indexOf(above.view.name) - 1);
    const shield = layers.getFloat().getChildByName('shield')!;
    // The upper panel sets no opacity, so this is the default. Once it closes, the shield moves
    // down and takes the 0.5 of the lower one.
    expect(shield.alpha).toBe(0.7);
    above.TurnOff();
    wait(300);
    expect(floats().indexOf('shield')).toBe(floats().indexOf(below.view.name) - 1);
    expect(shield.alpha).toBe(0.5);
    below.TurnOff();
    wait(300);
    expect(floats()).not.toContain('shield');
  });

  test('follows a panel that comes to the front', () => {
    const strict = { strict4Close: true };
    const [one, other] = [open(panel(strict)), open(panel(strict))];
    // The panel is already open; the call only brings it to the front. The shield has to move
    // along, or it would cover the panel or leave the other one uncovered.
    one.TurnOn();
    expect(floats().slice(-3)).toEqual([other.view.name, 'shield', one.view.name]);
  });

  test('shows how to close a panel, except where that is switched off', () => {
    const strict = { strict4Close: true };
    const tip = StageMgr.GetMe().getLayShield();
    open(panel(strict));
    wait(300);
    expect(tip.visible).toBe(true);
    const silent = open(panel({ ...strict, hideSheildTip: true }));
    wait(300);
    expect(tip.visible).toBe(false);
    // The city's bars return below it.
    open(panel({ fixUI: true }));
    expect(tip.visible).toBe(false);
    silent.TurnOff();
    wait(300);
    expect(tip.visible).toBe(true);
  });
});

test('panels slide into place and take taps meanwhile', () => {
  const first = panel({ inPos: { x: 100, y: 50 } });
  first.TurnOn();
  // Short enough to catch the panel on its way from the left, when it must already accept taps.
  wait(40);
  expect(first.view.mouseEnabled).toBe(true);
  expect(first.view.x).toBeLessThan(100);
  wait(300);
  expect([first.view.x, first.view.y, first.view.mouseEnabled]).toEqual([100, 50, true]);
  // Reopens while the closing may still be running. Its end must neither remove the view nor leave
  // it transparent.
  first.TurnOff();
  first.TurnOn();
  wait(300);
  expect([first.view.alpha, first.view.displayed]).toEqual([1, true]);
});

describe('the city', () => {
  let city: Panel;

  // Runs after the outer hook, so panels of the previous test are closed before the city opens.
  beforeEach(() => {
    city = panel({ fixUI: true, isIgnore: true, type: 2 });
    Object.assign(GlobalRef, { s_HDEntry: city });
    open(city);
  });
  afterEach(() => {
    // The city is shared through GlobalRef, so a fresh manager takes its place for the tests that
    // follow.
    Object.assign(GlobalRef, { s_HDEntry: makeManager('MgrActEntry') });
  });

  test('comes back when the last panel that covers it closes, in whatever order', () => {
    const strict = { strict4Close: true };
    const [list, hero] = [fill(panel(strict)), fill(panel(strict))];
    for (const [first, second] of [
      [list, hero],
      [hero, list],
    ] as const) {
      // The order of opening is the same in both rounds; only the order of closing changes. The
      // city may return after the second closing, never after the first.
      open(list);
      open(hero);
      expect(city.isOpen).toBe(false);
      first.TurnOff();
      wait(300);
      expect(city.isOpen).toBe(false);
      second.TurnOff();
      wait(300);
      expect(city.isOpen).toBe(true);
    }
  });

  test('is visible behind windows that replaced such a panel, and behind dialogs', () => {
    open(fill(panel({}, 750)));
    expect(city.isOpen).toBe(false);
    open(panel({}, 600));
    expect(city.isOpen).toBe(true);
    // Differs from the first panel only in the opacity of its background. At 0.7 the city shows
    // through and has to stay.
    open(fill(panel({}, 750), 0.7));
    expect(city.isOpen).toBe(true);
  });
});

test('the dimmed background is a snapshot, which is renewed when something changes', () => {
  const taken = vi.spyOn(stage, 'still', 'set');
  const first = open(panel());
  wait(600);
  DrawHandler.getMe().CmdHandlers('UIE_URes');
  wait(600);
  first.TurnOff();
  wait(600);
  const shown = taken.mock.calls.map(([last]) => last?.name);
  // One snapshot for the opening, one after the change of resources, and undefined when the
  // closing removes it.
  expect(shown).toEqual(['shield', 'shield', undefined]);
});

test('open views are redrawn when the player makes progress', () => {
  const [one, closed] = [open(panel()), panel()];
  const drawn = [one, closed].map((each) => vi.spyOn(each, 'drawLocks'));
  DrawHandler.getMe().CmdHandlers('UIE_MainPLev');
  DrawHandler.getMe().CmdHandlers('UIE_VipLevChange');
  wait(40);
  // Two events in quick succession lead to a single redraw, and a closed panel gets none.
  expect(drawn.map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});

test('windows that open by themselves wait until they are due and the player is idle, one at a time', () => {
  const screens = StageMgr.GetMe();
  // A strip that takes no taps counts as well.
  const [strip, question, reminder] = [panel({ fixUI: true }), panel(), panel()];
  let isInCity = false;
  const shown = () => [strip, question, reminder].map(({ isOpen }) => isOpen);
  const bag = open(panel());
  // First in the queue, but its condition isn't met yet. It must not hold up the two behind it.
  screens.queue.whenCalm(reminder, () => isInCity);
  screens.queue.whenCalm(strip);
  screens.queue.whenCalm(question);
  wait(3000);
  expect(shown()).toEqual([false, false, false]);
  bag.TurnOff();
  wait(3000);
  // The strip was queued before the question, which has to wait until the strip is closed.
  expect(shown()).toEqual([true, false, false]);
  strip.TurnOff();
  wait(3000);
  expect(shown()).toEqual([false, true, false]);
  question.TurnOff();
  wait(3000);
  expect(shown()).toEqual([false, false, false]);
  isInCity = true;
  wait(1500);
  expect(shown()).toEqual([false, false, true]);

  // The player has opened it before its turn came.
  screens.queue.whenCalm(question);
  // Opening it by hand uses up its turn, so it must not appear a second time after the reminder
  // closes.
  open(question).TurnOff();
  reminder.TurnOff();
  wait(3000);
  expect(shown()).toEqual([false, false, false]);
});

test('taps are blocked for five seconds after the last call', () => {
  const blocked = () => layers.getTips().children.length > 0;
  StageMgr.GetMe().setClickDisable();
  mainTimer.advance(900);
  for (let i = 0; i < 3; i++) mainTimer.advance(900);
  // Comes 3600 ms after the first call and starts the five seconds again. After 4500 ms more, 8100
  // in all, taps are still blocked; another 600 make 5100 since this call, and the block ends.
  StageMgr.GetMe().setClickDisable();
  for (let i = 0; i < 5; i++) mainTimer.advance(900);
  expect(blocked()).toBe(true);
  mainTimer.advance(600);
  expect(blocked()).toBe(false);
});

describe('lists of goods', () => {
  test('wait for all that is celebrated, also if it is still loading or never comes', () => {
    const [risen, woken, goods] = [moment(Feast), moment(Feast), moment(Goods)];
    risen.TurnOn();
    goods.TurnOn();
    wait(300);
    expect([risen.isOpen, goods.isOpen, goods.isComing]).toEqual([true, false, true]);
    woken.TurnOn();
    risen.TurnOff();
    // Closed before it has loaded, so it never opens. The goods must not keep waiting for it.
    woken.TurnOff();
    wait(300);
    expect(goods.isOpen).toBe(true);
  });

  test('wait ten seconds at most for a celebration that fails while it opens', () => {
    const [broken, goods, reminder] = [moment(Feast), moment(Goods), panel()];
    onError(() => {});
    broken.InitLay = () => {
      throw new Error('no picture');
    };
    broken.TurnOn();
    wait(300);
    goods.TurnOn();
    StageMgr.GetMe().queue.whenCalm(reminder);
    // 8.3 seconds after the failed opening the limit of ten isn't reached; the 3 seconds below
    // bring it to 11.3. The reminder waits longer still, until the goods have been closed.
    wait(8000);
    expect([goods.isOpen, reminder.isOpen]).toEqual([false, false]);
    wait(3000);
    expect(goods.isOpen).toBe(true);
    goods.TurnOff();
    wait(2000);
    expect(reminder.isOpen).toBe(true);
  });

  test('open immediately above a window that the player has opened from a celebration', () => {
    const [hero, story, goods] = [moment(Feast), panel(), moment(Goods)];
    open(hero);
    story.leavesOthers = true;
    open(story);
    // A celebration is still open, but a window lies above it, so the goods don't wait as they do
    // in the tests before.
    open(goods);
    expect([hero.isOpen, goods.isOpen]).toEqual([true, true]);
  });

  test('wait for a page that is still loading, and would close them', () => {
    const [page, goods] = [panel(), moment(Goods)];
    page.TurnOn();
    goods.TurnOn();
    wait(300);
    expect([page.isOpen, goods.isOpen]).toEqual([true, true]);
  });

  test('that still wait are dropped at the logout, but not if a page closes everything else', () => {
    const [risen, goods] = [moment(Feast), moment(Goods)];
    open(risen);
    open(goods);
    // Drops neither the waiting goods nor their turn: they open as soon as the celebration closes.
    // The logout below clears both.
    StageMgr.GetMe().CloseFloats();
    risen.TurnOff();
    wait(300);
    expect(goods.isOpen).toBe(true);
    goods.TurnOff();

    open(risen);
    open(goods);
    StageMgr.GetMe().DoMsg({ name: 'GoResetLogin' } as never);
    wait(300);
    expect([risen.isOpen, goods.isOpen, goods.isComing]).toEqual([false, false, false]);
  });
});
