/*
 * Opens frames with tab bars and checks which pages are open after selecting tabs, opening pages
 * directly, refusals and slow loading. `makeFrame` puts a bar and one shared box into the frame's
 * view and registers the pages under the bar's name. Pages load asynchronously, so checks before
 * `wait()` see the state before the switch. Scenes and registered pages outlive a test, therefore
 * the counter `made` keeps names distinct.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box, create, scenes, type View, viewClass } from '#engine';
import { wait } from '../../../../tests/windows';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';
import { RTNav } from './RTNav';

let made = 0;

/**
 * Logs its openings and closings. `fill` builds the content in `InitLay`, and `choose` runs at
 * each opening.
 */
class Manager extends MgrCmn {
  log: string[] = [];
  allowed = true;

  constructor(
    private readonly fill: (view: View) => void = () => {},
    private readonly choose?: (view: any) => void,
  ) {
    const name = `page${made++}`;
    scenes.set(name, { type: 'View', props: { width: 100, height: 100 } });
    super(viewClass(name));
  }
  /**
   * Asked anew at each attempt, so a test can lock and unlock a manager by changing `allowed`.
   */
  override CanOpen() {
    return this.allowed;
  }
  override InitLay() {
    this.fill(this.uiView!);
  }
  override Opened() {
    this.log.push('open');
    this.choose?.(this.uiView);
  }
  override Closed() {
    this.log.push('close');
  }
}

/**
 * Each item gets a "selectBox" child, one of the marks that `setSelect` shows or hides.
 */
function navWith(name: string, tags: unknown[]): RTNav {
  const nav = create(RTNav);
  nav.name = name;
  for (const tag of tags) {
    const item = new Box();
    item.tag = tag;
    const mark = item.addChild(new Box());
    mark.name = 'selectBox';
    nav.addItem(item);
  }
  return nav;
}

/** Creates a frame that opens its first page, with all pages in the same box. */
function makeFrame(name: string, tags: unknown[], tagsOfPages: (string | number)[]) {
  const frame = create(
    Manager,
    (view) => {
      const nav = navWith(name, tags);
      // String tags need this mode; otherwise `indexOf` would convert "vip" to NaN and find no
      // tab.
      nav.checkWithTag = typeof tagsOfPages[0] === 'string';
      const box = new Box();
      box.visible = false;
      // The bar finds itself and the box as fields of the frame's view, so the field names must
      // equal those given to `AddNav`.
      Object.assign(view, { [name]: view.addChild(nav), boxContent: view.addChild(box) });
    },
    (view) => {
      view[name].selectedIndex = 0;
      // If index 0 was selected already, the setter returns early and opens nothing; this call
      // then opens the page.
      view[name].refreshBox();
    },
  );
  const pages = tagsOfPages.map((tag) => {
    const page = create(Manager, (view) => {
      // Read only when the page is initialised, because the frame has no view before it opens.
      const { boxContent } = frame.uiView as unknown as { boxContent: Box };
      StageMgr.GetMe().SetLayCfg(view, { uiStage: boxContent, hideSheildTip: true });
    });
    RTNav.AddNav(name, tag, page, 'boxContent', frame);
    page.SetFather(frame);
    return page;
  });
  const nav = () => (frame.uiView as any)[name] as RTNav;
  const open = () => pages.map((page) => page.isOpen);
  return { frame, pages, nav, open };
}

let bar: string;
beforeEach(() => {
  bar = `tab${made}`;
});

test('a bar shows one page at a time, and opens the selected page only once', () => {
  const { frame, pages, nav, open } = makeFrame(bar, [0, 1], [0, 1]);
  frame.TurnOn();
  wait();
  expect(open()).toEqual([true, false]);
  // Neither this nor selecting the same tab again may reopen the page, hence a single "open" in
  // the log.
  nav().refreshBox();
  nav().selectedIndex = 0;
  expect(pages[0]!.log).toEqual(['open']);

  nav().selectedIndex = 1;
  wait();
  expect([open(), frame.isOpen]).toEqual([[false, true], true]);
  expect(nav().items.map((item) => item.getChildByName('selectBox')!.visible)).toEqual([
    false,
    true,
  ]);
  // Closing the shown page itself also closes the frame, unlike the switch between tabs above.
  pages[1]!.TurnOff();
  expect([open(), frame.isOpen]).toEqual([[false, false], false]);
});

test('the previous page stays until the last chosen one is loaded', () => {
  const { frame, pages, nav, open } = makeFrame(bar, [0, 1, 2], [0, 1, 2]);
  frame.TurnOn();
  wait();
  // There is no wait in between, so page 1 is cancelled while still loading and its log stays
  // empty. Page 0 closes only when page 2 appears.
  for (const tab of [1, 0, 1, 2]) nav().selectedIndex = tab;
  expect(open()).toEqual([true, false, false]);
  wait();
  expect(open()).toEqual([false, false, true]);
  expect(pages.map(({ log }) => log)).toEqual([['open', 'close'], [], ['open']]);
});

test('if a page refuses to open, the previous one and its tab stay', () => {
  const { frame, pages, nav, open } = makeFrame(bar, [0, 1], [0, 1]);
  pages[1]!.allowed = false;
  frame.TurnOn();
  wait();
  nav().selectedIndex = 1;
  wait();
  expect([open(), nav().selectedIndex]).toEqual([[true, false], 0]);
  // `CanOpen` is asked before other pages are turned off, so page 0 has no "close" here.
  expect(pages[0]!.log).toEqual(['open']);
});

test('a page opened directly appears in its frame, with its tab selected', () => {
  const { frame, pages, nav, open } = makeFrame(bar, [0, 1], [0, 1]);
  expect(pages[1]!.TurnOn()).toBe(true);
  wait();
  expect([frame.isOpen, open(), nav().selectedIndex]).toEqual([true, [false, true], 1]);
  expect(pages[0]!.TurnOn()).toBe(true);
  wait();
  expect([open(), nav().selectedIndex]).toEqual([[true, false], 0]);

  frame.TurnOff();
  // The page itself would open, but a refusing frame is enough to make `TurnOn` return false.
  frame.allowed = false;
  expect(pages[1]!.TurnOn()).toBe(false);
  frame.allowed = true;
  frame.TurnOn();
  wait();
  expect(open()).toEqual([true, false]);
});

test('a frame appears together with its page, or after some seconds without it', () => {
  const { frame, pages, open } = makeFrame(bar, [0, 1], [0, 1]);
  // Page 0 never finishes loading, which leaves only the time limit to show the frame.
  const load = vi.spyOn(pages[0]!, 'prepare').mockImplementation(() => {});
  // The limit must restart with each opening: a timer left from the first round would show the
  // frame early in the second.
  for (const _ of ['closed meanwhile', 'opened again']) {
    frame.TurnOff();
    frame.TurnOn();
    wait(4900);
    expect(frame.isOpen).toBe(false);
  }
  wait(200);
  expect(frame.isOpen).toBe(true);
  frame.TurnOff();
  load.mockRestore();

  pages[1]!.TurnOn();
  // Stops at the first moment the frame is open, to prove that its page is open by then too.
  while (!frame.isOpen) wait(0);
  expect(open()).toEqual([false, true]);
});

test('tags stay with their items when others are added or removed', () => {
  const { frame, nav, open } = makeFrame(bar, ['bR', 'bD', 'vip'], ['bR', 'vip']);
  frame.TurnOn();
  wait();
  // Removing "bD" moves "vip" from index 2 to 1, yet its tag still finds its page. Selecting the
  // removed tag then changes nothing.
  nav().delItem(nav().items[1]!);
  nav().selectByTag('vip');
  wait();
  expect([nav().selectedIndex, open()]).toEqual([1, [false, true]]);
  nav().selectByTag('bD');
  expect(nav().selectedIndex).toBe(1);
});

test('bars of other screens only mark their selection, even with the same name', () => {
  const { frame, open } = makeFrame(bar, [0, 1], [0, 1]);
  frame.TurnOn();
  wait();
  // The first bar shares the name but isn't the field in the frame's view, so `columns` leaves out
  // the pages. The second name has none registered.
  for (const name of [bar, 'nobody']) {
    const other = navWith(name, [0, 1]);
    other.selectedIndex = 1;
    other.refreshBox();
    expect([other.selectedIndex, open()]).toEqual([1, [true, false]]);
  }
});

test('a frame whose first page is locked opens the first available one', () => {
  const { frame, pages, nav, open } = makeFrame(bar, [0, 1, 2], [0, 1, 2]);
  // Index 0 is refused with no earlier tab to return to, so `selectFirst` tries 0 and 1 in vain
  // and settles on 2.
  pages[0]!.allowed = pages[1]!.allowed = false;
  for (let round = 0; round < 2; round++) {
    frame.TurnOn();
    wait();
    expect([open(), nav().selectedIndex]).toEqual([[false, false, true], 2]);
    frame.TurnOff();
    wait();
  }
});
