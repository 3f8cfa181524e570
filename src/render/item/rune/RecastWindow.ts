/** Base of the recasting windows: current state on the left, new result on the right. */

import { handler, Tween, type View } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { ownsAll } from '#logic/data/owned';
import { pairIn } from '#logic/entity/amulets';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import type { AmuletItem } from '#logic/entity/SkyBook';
import { resPath } from '#logic/loader/resTypes';
import type { Messages, pbQueryReburnAmulet } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import type { Taps, Views } from '#views';
import { CostMessageBox } from '../../msgBox/CostMessageBox';
import { untilAnswered } from '../../RequestLock';
import { nameIn } from '../../tips/itemName';
import { PanelIntro } from '../../tips/PanelIntro';
import { AmuletWindow } from './AmuletWindow';
import { showCost } from './costs';

/**
 * Drives the cycle of rolling and saving for an amulet. A subclass supplies both sides, the costs
 * and the two requests; `draw` shows them, and `ask` sends either request as '3.87'. A roll runs
 * from `rollAgain` through an optional confirmation to `roll`, and its answer '3.88' reaches
 * `rolled`. The new values themselves come from the amulet's data when `draw` runs.
 */
const RULES = 101989;
const INK = '#5c3b38';
/** Duration of the result's animation in ms. */
const RISE = 200;

/** Content of one side. */
interface Side {
  attrs: readonly AmuletItem['attrs'][number][];
  skills: readonly EntitySkill[];
}

/** Common parts of both windows. */
type RecastView = View &
  Omit<Views['fuwen2'], keyof View | 'boxSuper' | 'labTip' | 'proVal' | 'labPro'>;

/**
 * A subclass must implement the abstract members, and can override `hasAttrs` or `hasSkills` to
 * hide the lists that it doesn't use.
 */
export abstract class RecastWindow<V extends RecastView> extends AmuletWindow<V> {
  /** The current state, and the result that can be accepted. */
  protected abstract get sides(): readonly [now: Side, waiting: Side];
  protected abstract get costs(): readonly [item: string[], resource: string[]];
  protected get hasAttrs(): boolean {
    return true;
  }
  protected get hasSkills(): boolean {
    return true;
  }
  /** Returns the request for a new result, or tells the player what to choose first. */
  protected abstract rollQuery(): Partial<pbQueryReburnAmulet> | undefined;
  protected abstract keep(): void;

  protected override takes() {
    return { ...super.takes(), '3.88': this.rolled };
  }
  private rolled({ thecode }: Messages['3.88']) {
    if (!this.isOpen) return;
    // Enabled on failure too: `MgrBook` announces no update for a failed recast, so no redraw from
    // there would release the button.
    this.uiView!.btnRoll.disabled = false;
    if (thecode) return;
    const { boxAfter } = this.uiView!;
    // A second result can arrive within the 200 ms of the previous fade. That fade is finished
    // first, so that two of them don't work on the same alpha.
    Tween.completeAll(boxAfter);
    Tween.from(boxAfter, { alpha: 0 }, RISE);
  }

  /**
   * Asks first if this replaces a result that wasn't saved. Whoever can't pay isn't asked, but told
   * by the server what is missing.
   */
  private rollAgain() {
    const query = this.rollQuery();
    // Without a request the subclass has already told the player what to choose, so nothing is
    // sent.
    if (!query) return;
    const [, waiting] = this.sides;
    const isUnsaved = waiting.attrs.length + waiting.skills.length > 0;
    // A cost cell without a readable pair counts as 0 of item 0, so that `ownsAll` gets a pair for
    // both costs.
    const price = this.costs.map((cell) => pairIn(cell) ?? ([0, 0] as const));
    const fun = handler(this, this.roll, [query]);
    if (isUnsaved && ownsAll(price)) {
      CostMessageBox.getMe().open({
        desc: '上次重铸的结果还没有保存。<br/>再次重铸会覆盖它，要继续吗？',
        fun,
        deed: 'recast',
      });
    } else fun.run();
  }
  protected roll(query: Partial<pbQueryReburnAmulet>) {
    // The button is locked before the request goes out, so that a second tap can't send another
    // roll in the meantime.
    untilAnswered(this.uiView!.btnRoll, this, this.draw);
    this.ask(query);
  }

  protected draw() {
    const lay = this.uiView!;
    const { data, lev } = this.book;
    const [now, waiting] = this.sides;
    lay.boxItem.dataSource = data;
    nameIn(lay.labName, data.baseInfo!, lev);
    lay.htmlDesc.text = this.row.itemDesc2;
    lay.listAttr1.array = now.attrs.map(attrIn);
    lay.listSkill1.array = now.skills.map(skillIn);
    // Padded to the length of the current side: with 3 attributes now and none waiting, the right
    // side shows 3 question marks.
    lay.listAttr2.array = this.withGaps(waiting.attrs.map(attrIn), now.attrs.length);
    lay.listSkill2.array = this.withGaps(waiting.skills.map(skillIn), now.skills.length);
    lay.listAttr1.visible = lay.listAttr2.visible = this.hasAttrs;
    lay.listSkill1.visible = lay.listSkill2.visible = this.hasSkills;
    const [item, resource] = this.costs;
    showCost(lay.Cost1, item);
    showCost(lay.Cost2, resource);
    lay.btnRoll.disabled = false;
    // Either attributes or skills are enough to save, matching the test for an unsaved result in
    // `rollAgain`.
    lay.btnSave.disabled = !waiting.attrs.length && !waiting.skills.length;
  }

  /** Fills unknown entries with question marks. */
  private withGaps<Cell>(cells: readonly Cell[], count: number): (Cell | typeof UNKNOWN)[] {
    // Never negative, even if the result has more entries than the current state, because `Array`
    // throws for a negative length.
    const gaps = Math.max(0, count - cells.length);
    return [...cells, ...Array<typeof UNKNOWN>(gaps).fill(UNKNOWN)];
  }

  protected ask(query: Partial<pbQueryReburnAmulet>) {
    const { cardonlyid } = this.named;
    // Without a `cardonlyid` the amulet counts as lying in the bag. `query` is spread last, so its
    // fields win over the common ones.
    this.send2svr('3.87', { ...this.named, inbag: !cardonlyid, ...query });
  }

  protected override taps(): Taps<'fuwen2'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnRoll: this.rollAgain,
      btnSave: this.keep,
    };
  }
}

/**
 * Has the keys of both attribute and skill cells, so `withGaps` can use it in either list; only
 * here is `none` visible.
 */
const UNKNOWN = { name: '', value: '', icon: '', desc: '', none: { visible: true } };

export function attrIn({ type, value }: AmuletItem['attrs'][number]) {
  const name = AttrKind.GetAttrName(type);
  return { name, value: AttrKind.GetAttrShowStr(type, value), none: { visible: false } };
}
/**
 * Needs a skill whose `baseInfo` is already filled; the skill lists call `readTbl()` before
 * passing one in.
 */
export function skillIn({ baseInfo }: EntitySkill) {
  const { name, quality, resID, effDesc, level } = baseInfo!;
  return {
    icon: resPath('icon', resID),
    name: { text: `${name} ${StrUtils.ToLev(level)}`, color: QualityDefine.GetColorBigIn(quality) },
    desc: StrUtils.FmtHtm(effDesc, INK, 22),
    none: { visible: false },
  };
}
