/** Fusion of two fates, one of them fully grown, into one with both effects. */

import { handler, type Node } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { fusedLevel } from '#logic/entity/fates';
import type { Messages } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { byWorth, cellOf, entryOf, type FateEntry, fateItem, iconOf } from '../fate/entry';
import { TipMingGe } from '../fate/TipMingGe';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrCmn } from '../MgrCmn';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { type Fusion, fusions, GROWN, hasStuff } from './fusions';
import { LayFusions } from './LayFusions';

const RULES = 102010;
/** Result codes of "3.172". */
const DONE = 0;
/**
 * This code and the two below are also passed to `TipMsg.StrErr` by the panel itself, so a refusal
 * found before sending goes through the same message table as the reply.
 */
const CHOOSE_FIRST = 4;
const NOT_GROWN = 5;
const LACKS_ITEMS = 7;

/**
 * The position matters: index 0 holds the fate for `fateID_1`, index 1 the one for `fateID_2`.
 * `drawPart`, `tapped` and `fuse` all rely on it.
 */
type Parts = [one: FateEntry | undefined, other: FateEntry | undefined];

/**
 * Every change of `fusion` or `parts` ends in `draw`, which rebuilds the whole panel from these
 * two fields. Parts are only laid once a fusion is set, so two filled slots imply a fusion;
 * `level` depends on that.
 */
export class MgrMingGeMerage extends MgrCmn<Views['yunshironghe']> {
  override readonly opensWith = FunctionID.FID_Yunshironghe;
  override leavesOthers = true;

  private fusion: Fusion | undefined;
  private parts: Parts = [undefined, undefined];
  /**
   * The fates behind the rows of `listBag`, in the same order. `tapped` looks up its index here,
   * so both must be rebuilt together.
   */
  private entries: FateEntry[] = [];

  constructor() {
    super(view('yunshironghe'));
  }

  protected override takes(): Takes {
    return { '3.172': this.fused, UIEFateChange: this.redraw, itemCmdUpdateBagItem: this.redraw };
  }
  /**
   * Empties the slots but keeps the fusion, so the same one can be filled again. Any other code,
   * or a reply without a fate, leaves the parts in place.
   */
  private fused({ thecode, newfate }: Messages['3.172']) {
    TipMsg.StrErr('3.172', thecode);
    if (thecode !== DONE || !newfate) return;
    this.parts = [undefined, undefined];
    this.redraw();
    LayGotEasy.getMe().OpenLay([fateItem(newfate.baseId, newfate.level)]);
  }

  override InitLay() {
    this.uiView!.listBag.selectHandler = handler(this, this.tapped);
  }
  override BeforeTurnOn() {
    this.want(undefined);
  }

  /**
   * Parts belong to the slots of one fusion, so they are dropped whenever it is set, even to the
   * same one.
   */
  private want(fusion: Fusion | undefined) {
    this.fusion = fusion;
    this.parts = [undefined, undefined];
    this.draw();
  }

  // ---- display ----------------------------------------------------------------------------------

  private redraw() {
    // Notices can arrive while the panel is closed. Skipping them is enough, because
    // `BeforeTurnOn` resets and draws everything.
    if (!this.isOpen) return;
    // Remove parts that no longer exist.
    const { Bag } = GlobalRef.s_MingGe;
    const isThere = (part: FateEntry | undefined) => !!part && Bag.has(part.data.onlyId!);
    this.parts = this.parts.map((part) => (isThere(part) ? part : undefined)) as Parts;
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const { fusion, parts } = this;
    this.drawPart(lay.imgSkill1, lay.labName1, parts[0], fusion?.fateID_1);
    this.drawPart(lay.imgSkill2, lay.labName2, parts[1], fusion?.fateID_2);
    lay.imgLine.visible = parts.every(Boolean);

    const result = fusion && entryOf({ baseId: fusion.fuseID, level: this.level });
    lay.imgRune.dataSource = { icon: result ? iconOf(result) : 'ui/signs/more.png' };
    lay.labName3.text = result ? `${result.item.name} ${StrUtils.ToLev(this.level)}` : '命格融合';
    lay.labName3.color = QualityDefine.GetColorBigIn(result?.item.quality ?? QualityDefine.BG_Hong);
    lay.labHint.text = result ? '放入两个10级的命格' : '点中间，选一个想要的命格';

    // Without a fusion, the first one in the table supplies the icon, with amount and cost both
    // shown as 0.
    const [stuff] = (fusion ?? fusions()[0]!).fuseStuff;
    lay.boxCost.Icon!.itemID = stuff.type;
    lay.boxCost.setCost(
      fusion ? GlobalData.data.GetBag.GetItemCnt(stuff.type) : 0,
      fusion ? stuff.value : 0,
    );
    // Missing material doesn't disable the button; `fuse` reports it instead.
    lay.btnFuse.disabled = !fusion || !parts.every(Boolean);
    this.drawBag();
  }

  /**
   * Level resulting from the experience of both parts. Without parts, the level of a fully grown
   * fate.
   */
  private get level(): number {
    const exp = this.parts.reduce((sum, part) => sum + (part?.data.expVal ?? 0), 0);
    const isFull = this.parts.every(Boolean);
    // The fallback also applies when `fusedLevel` returns 0. With a single part laid, `exp` is
    // ignored and the result is 10.
    return (isFull && fusedLevel(this.fusion!.fuseID, exp)) || GROWN;
  }

  /** Empty slots show the required fate transparently. */
  private drawPart(
    box: Node & { dataSource: unknown },
    label: { text: string },
    part: FateEntry | undefined,
    wanted = 0,
  ) {
    // A `wanted` of 0 means that no fusion is selected, which leaves the plus picture and an empty
    // label.
    const shown = part ?? (wanted ? entryOf({ baseId: wanted, level: GROWN }) : undefined);
    box.dataSource = {
      icon: {
        skin: shown ? iconOf(shown) : 'ui/signs/more.png',
        alpha: part || !shown ? 1 : 0.4,
        gray: !part && !!shown,
      },
    };
    label.text = shown ? `${shown.item.name} ${StrUtils.ToLev(shown.data.level)}` : '';
  }

  /** Shows fates that fit the selected fusion, or any fusion. */
  private drawBag() {
    const { listBag, labNone } = this.uiView!;
    const wanted = new Set(
      (this.fusion ? [this.fusion] : fusions()).flatMap(({ fateID_1, fateID_2 }) => [
        fateID_1,
        fateID_2,
      ]),
    );
    this.entries = [...GlobalRef.s_MingGe.Bag.values()]
      .filter(({ baseId }) => wanted.has(baseId))
      .map(entryOf)
      .sort((a, b) => b.data.level - a.data.level || byWorth(a, b));
    labNone.visible = !this.entries.length;
    const chosen = this.parts.map((part) => part?.data.onlyId);
    listBag.array = this.entries.map((entry) => ({
      ...cellOf(entry),
      chosen: { visible: chosen.includes(entry.data.onlyId) },
    }));
  }

  // ---- clicks -----------------------------------------------------------------------------------

  /** Puts a fate into its slot, or removes it. */
  private tapped(index: number) {
    if (index < 0) return;
    // The list's own selection isn't kept; the choice lives in `parts` and is shown by `chosen`.
    this.uiView!.listBag.selectedIndex = -1;
    const entry = this.entries[index]!;
    const { onlyId, baseId, level } = entry.data;
    // Compares ids instead of objects, because `entries` is rebuilt on each draw.
    const chosen = this.parts.findIndex((part) => part?.data.onlyId === onlyId);
    if (chosen >= 0) return this.lay(chosen, undefined);
    // Level 9 is refused here, level 10 passes. Removing a part comes earlier and needs no level.
    if (level < GROWN) return TipMsg.StrErr('3.172', NOT_GROWN);
    // Without a fusion, the first table row using this fate is selected, and the bag then narrows
    // to its two fates. A match exists because `drawBag` lists only fates used by some fusion.
    this.fusion ??= fusions().find((one) => [one.fateID_1, one.fateID_2].includes(baseId));
    // A fate of the same type as one already laid replaces it.
    this.lay(baseId === this.fusion!.fateID_1 ? 0 : 1, entry);
  }
  private lay(place: number, entry: FateEntry | undefined) {
    this.parts[place] = entry;
    this.draw();
  }

  private choose() {
    LayFusions.getMe().open((fusion) => this.want(fusion));
  }

  protected override taps(): Taps<'yunshironghe'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      imgSkill1: () => this.lay(0, undefined),
      imgSkill2: () => this.lay(1, undefined),
      btnChoose: this.choose,
      imgRune: () => (this.fusion ? this.tell(this.fusion) : this.choose()),
      btnFuse: this.fuse,
    };
  }
  /**
   * Uses the current `level`, so the tip changes with the parts laid.
   */
  private tell({ fuseID: baseId }: Fusion) {
    TipMingGe.getMe().open({ data: entryOf({ baseId, level: this.level }) });
  }
  private fuse() {
    const { fusion } = this;
    const [first, second] = this.parts;
    if (!fusion || !first || !second) return TipMsg.StrErr('3.172', CHOOSE_FIRST);
    if (!hasStuff(fusion)) return TipMsg.StrErr('3.172', LACKS_ITEMS);
    // Nothing changes locally yet; the slots are emptied when "3.172" reaches `fused`.
    this.send2svr('3.171', {
      index: fusion.id,
      fate1onlyid: first.data.onlyId!,
      fate2onlyid: second.data.onlyId!,
    });
  }
}
