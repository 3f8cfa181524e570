/** Animated content: a character, an effect, typed text, a counter, and collapsible icons. */

import { type HTMLDivElement, handler, scriptOf } from '#engine';
import { GetLB } from '#logic/tables/CmnTable';
import { AniRole } from '#render/eff/animate/AniRole';
import { IconGrid } from '#render/icon/IconGrid';
import { TickHtml } from '#render/runtime/runtime/TickHtml';
import { StrUtils } from '#utils/StrUtils';
import { view } from '#views';

const MODEL = 101650;
const MOTIONS = ['idle', 'attack', 'cast2', 'beaten'];
const STORY =
  '很久以前，{c:b93434 云海之上}有一座仙城。/n城里的英雄们，正等着一位{c:d0620b s:28 新的主人}。';
const ICONS = [701001, 701002, 207012, 207013, 430008, 400010, 206193, 490001, 480004, 207011];

export class Moving extends view('demo/moving') {
  private readonly role = new AniRole();
  private count = 0;
  private isFolded = false;

  override created() {
    super.created();
    this.boxRole.addChild(this.role).scale(0.66);
    this.role.SetCfg(GetLB('moxing_cp').getDetail(MODEL)!);
    this.role.SetUnit(0, MODEL);
    // The listener is added to the object that GetAniYifu returns at this point, after the
    // configuration and the unit are set.
    this.role.GetAniYifu!.on('MComp', this, this.rest);
    // The handler is in place before the first index is set, so that a selection reported by that
    // assignment already reaches move.
    this.tabMotion.selectHandler = handler(this, this.move);
    this.tabMotion.selectedIndex = 0;

    this.btnWrite.on('click', this, this.write);
    // The text types itself only on the first display; after that it takes a click on btnWrite.
    this.once('display', this, this.write);

    // Click and down share one handler with the step bound to it, so both change the counter in
    // the same way.
    this.btnLess.clickHandler = this.btnLess.downHandler = handler(this, this.add, [-1]);
    this.btnMore.clickHandler = this.btnMore.downHandler = handler(this, this.add, [1]);

    this.gridIcons.Cols = [{ num: 6 }, { num: 6 }];
    for (const id of ICONS) this.gridIcons.addChild(IconGrid.getItemGrid(id, 1, 96, 96));
    this.btnFold.on('click', this, this.fold);

    this.listGains.array = [3, 8].map((lev) => ({
      tpl: { desc: `{c:fff5e3 强化至}{c:ffe59e ${lev}级}`, lev, attr2: '1_1200|2_80' },
      count: 5,
    }));
  }

  private move(index: number) {
    // The tab index picks the motion, so MOTIONS must keep the order of the tabs. The second
    // argument is true only for idle; index 2 asks for cast2 with false.
    this.role.Change(MOTIONS[index]!, index === 0, true);
  }
  private rest() {
    this.tabMotion.selectedIndex = 0;
  }

  private write() {
    scriptOf(this.htmlTyped as HTMLDivElement, TickHtml)!.tickHtml(StrUtils.FmtHtm(STORY));
  }

  private add(step: number) {
    this.count += step;
    this.labCount.text = `${this.count}`;
  }

  private fold() {
    this.isFolded = !this.isFolded;
    // The label names what the next click does, so it offers to unfold once the icons are folded.
    this.btnFold.label = this.isFolded ? '展开' : '收起';
    // Nothing in this class enables the button again; fold2 receives it along with the new state.
    this.btnFold.disabled = true;
    this.gridIcons.fold2(this.isFolded, this.btnFold);
  }
}
