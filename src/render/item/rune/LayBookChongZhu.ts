/**
 * Recasts a rare amulet: skills, attributes and refined attributes separately. With an item, the
 * player can choose the result.
 */

import { handler, type PointerInput } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { choicesOf, FREE_CHOICE, PLACES, pairIn, Recast } from '#logic/entity/amulets';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { makeItem } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbQueryReburnAmulet } from '#netData';
import { type Views, view } from '#views';
import { onPick } from '../../runtime/onPick';
import { TipMsg } from '../../tips/TipMsg';
import { ManagerRuneSkill } from './ManagerRuneSkill';
import { attrIn, RecastWindow, skillIn } from './RecastWindow';

/** Requests by tab. */
const ways = [
  { roll: Recast.skills, keep: Recast.keepSkills, choose: Recast.chosenSkills, first: 0 },
  { roll: Recast.attrs, keep: Recast.keepAttrs, choose: Recast.chosenAttrs, first: 0 },
  { roll: Recast.refined, keep: Recast.keepRefined, choose: Recast.chosenRefined, first: PLACES },
] as const;

/** Refusal codes whose messages are shown without asking the server. */
const NOT_CHOSEN = '3.88';
const LACKS_ATTRIBUTE = 8;
const LACKS_SKILL = 13;
const LACKS_ITEM = 12;

/**
 * The tab selects an entry of `ways`, and from it follow the fields shown, the cost and the
 * request types. `chosen` has meaning only for the current tab, so it is cleared on a change of
 * tab, on a switch of the free choice and after a roll.
 */
export class LayBookChongZhu extends RecastWindow<Views['fuwen1']> {
  /** The player's choice: attribute types by position, or skill rows. */
  private chosen: number[] = [];
  /** The position whose options are open. */
  private place = 0;
  /**
   * Set by `listKinds` for the click in progress and used up by `MClick`.
   */
  private isListing = false;

  constructor() {
    super(view('fuwen1'));
  }

  /**
   * A negative index, as when no tab is selected, counts as the first tab.
   */
  private get tab(): number {
    return Math.max(0, this.uiView!.tabChange.selectedIndex);
  }
  private get way() {
    return ways[this.tab]!;
  }
  private get isSkills(): boolean {
    return this.way.roll === Recast.skills;
  }
  protected override get hasSkills(): boolean {
    return this.isSkills;
  }
  protected override get hasAttrs(): boolean {
    return !this.isSkills;
  }
  private get choosesFreely(): boolean {
    return this.uiView!.checkItem1.selected;
  }

  /**
   * The first side holds the book's current values, the second those from its `tmp` fields. The
   * part that the tab doesn't recast is left empty.
   */
  protected get sides() {
    const { attrs, refine, skills, tmpattrs, tmprefine, tmpskills } = this.book.data;
    if (this.isSkills) {
      return [
        { attrs: [], skills },
        { attrs: [], skills: tmpskills },
      ] as const;
    }
    // `first` is 0 for skills and attributes and `PLACES` for refined attributes, so it tells the
    // two attribute tabs apart.
    const isRefined = this.way.first > 0;
    return [
      { attrs: isRefined ? refine : attrs, skills: [] },
      { attrs: isRefined ? tmprefine : tmpattrs, skills: [] },
    ] as const;
  }
  /**
   * Both attribute tabs share one cost; skills have their own.
   */
  protected get costs() {
    const { itemCost, srcCost, attrItemCost, attrSrcCost } = this.row;
    return this.isSkills ? ([itemCost, srcCost] as const) : ([attrItemCost, attrSrcCost] as const);
  }

  override InitLay() {
    const { tabChange, checkItem1, checkItem, boxChoice, boxFree } = this.uiView!;
    const { listAttr2, listSkill2, listSelAttr1 } = this.uiView!;
    tabChange.selectHandler = handler(this, this.tabChosen);
    checkItem1.on('change', this, this.freed);
    checkItem.on('change', this, this.wished);
    onPick(listAttr2, handler(this, this.listKinds));
    onPick(listSkill2, handler(this, this.chooseSkills));
    onPick(listSelAttr1, handler(this, this.choose));
    // The free choice is offered only if the item table has a row for its item.
    boxChoice.visible = GetLB('wuping_cp_utf8').find(FREE_CHOICE) !== undefined;
    if (boxChoice.visible) boxFree.dataSource = makeItem(FREE_CHOICE);
  }
  override BeforeTurnOn() {
    const { tabChange } = this.uiView!;
    // Selecting the tab that is already selected can't be relied on to call `tabChosen`, so the
    // reset is run directly in that case.
    if (tabChange.selectedIndex === 0) this.tabChosen();
    else tabChange.selectedIndex = 0;
  }
  private tabChosen() {
    const { checkItem, checkItem1, boxSel } = this.uiView!;
    // Both boxes are cleared before `draw`, which would otherwise show the free choice of the
    // previous tab.
    checkItem.selected = checkItem1.selected = false;
    boxSel.visible = false;
    this.chosen = [];
    this.draw();
  }

  /** The lucky item and a free choice exclude each other. */
  private freed() {
    const { checkItem, boxSel } = this.uiView!;
    // Types and skill rows picked earlier are dropped both on ticking and on unticking, so each
    // free choice starts empty.
    this.chosen = [];
    boxSel.visible = false;
    if (this.choosesFreely) checkItem.selected = false;
    this.draw();
  }
  private wished() {
    const { checkItem, checkItem1 } = this.uiView!;
    if (checkItem.selected) checkItem1.selected = false;
  }

  // ---- display ----------------------------------------------------------------------------------

  protected override draw() {
    // The base draws first, because the free choice below replaces what is on the right.
    super.draw();
    const { boxSuper, imgItem, labItem, checkItem, labItem1, listAttr1 } = this.uiView!;
    const held = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);
    // A row without a lucky item gives id 0 and amount 1, which hides the box through `luck > 0`.
    const [luck = 0, needed = 1] = pairIn(this.row.superitem) ?? [];
    boxSuper.visible = this.isSkills && luck > 0;
    imgItem.dataSource = luck ? makeItem(luck) : null;
    labItem.text = `${held(luck)}/${needed}`;
    // Unticks the lucky item when too few are held: with 1 of 2 the label reads 1/2 and the box is
    // cleared.
    if (held(luck) < needed) checkItem.selected = false;
    labItem1.text = `${held(FREE_CHOICE)}/1`;
    if (!this.isSkills && !this.sides[0].attrs.length)
      listAttr1.array = [{ name: '还没有', value: '' }];
    if (this.choosesFreely) this.drawChoice();
  }

  /** Shows the player's choice on the right. */
  private drawChoice() {
    const { listAttr2, listSkill2, btnSave } = this.uiView!;
    // The right side shows a wish here and not a rolled result, so there is nothing to keep.
    btnSave.disabled = true;
    if (this.isSkills) {
      // Each chosen skill is shown at the level of the amulet's present skill in that position.
      // Positions without a matching row invite a choice.
      const skills = this.book.data.skills.map(({ dwLevel }, at) => {
        const row = GetLB('fuwenskill_cp').find(this.chosen[at] ?? 0);
        return row ? skillIn(new EntitySkill(row.id, dwLevel).readTbl()) : TO_CHOOSE;
      });
      listSkill2.array = skills;
      return;
    }
    listAttr2.array = this.choices.map((choices, place) => {
      const attr = choices.find(({ type }) => type === this.chosen[place]);
      return attr ? attrIn(attr) : TO_CHOOSE;
    });
  }
  private get choices() {
    return choicesOf(this.row, this.way.first);
  }

  // ---- choosing ---------------------------------------------------------------------------------

  override MClick(input: PointerInput) {
    // The click that opens the list arrives here too.
    this.uiView!.boxSel.visible = this.isListing;
    // Reset at once, so that the opening click leaves the list visible and the following one hides
    // it.
    this.isListing = false;
    super.MClick(input);
  }

  /** Opens the options for a position. */
  private listKinds(place: number) {
    if (!this.choosesFreely) return;
    const { boxSel, listSelAttr1, listAttr2, boxAfter } = this.uiView!;
    this.place = place;
    listSelAttr1.array = this.choices[place]!.map((attr) => {
      // A type picked for another position can't be picked twice, while the one at this position
      // stays available. With `[3, 7]` and position 0 open, 7 is grey and 3 is not.
      const isTaken = this.chosen.some((type, at) => at !== place && type === attr.type);
      return { ...attrIn(attr), type: attr.type, gray: isTaken, mouseEnabled: !isTaken };
    });
    // Adds up the offsets of the nested boxes to put the list right under the tapped cell: 200 +
    // 30 + 80 + 40 gives 350.
    boxSel.y =
      boxAfter.y + listAttr2.y + listAttr2.cells[place]!.y + listAttr2.cells[place]!.height;
    boxSel.visible = this.isListing = true;
  }
  private choose(at: number) {
    // The index fits because the open list was built from the same `choices` in the same order.
    // Picking a later position first leaves a gap in `chosen`.
    this.chosen[this.place] = this.choices[this.place]![at]!.type;
    this.uiView!.boxSel.visible = false;
    this.draw();
  }

  private chooseSkills() {
    if (!this.choosesFreely) return;
    const count = this.book.data.skills.length;
    // The count asks for as many skills as the amulet has. The answer replaces the whole choice,
    // not a single position.
    ManagerRuneSkill.getMe().OpenLay({ count, done: handler(this, this.skillsChosen) });
  }
  private skillsChosen(rows: number[]) {
    this.chosen = rows;
    this.draw();
  }

  /**
   * Returns undefined after showing a message if a free choice is incomplete or its item is
   * missing. An ordinary roll skips both checks.
   */
  protected rollQuery() {
    const isFree = this.choosesFreely;
    if (isFree) {
      const count = this.isSkills ? this.book.data.skills.length : this.choices.length;
      // Gaps are filtered out before counting: types at positions 0 and 2 of three make 2, which
      // is less than 3 and is refused.
      const isLacking = this.chosen.filter(Boolean).length < count;
      if (isLacking) {
        TipMsg.StrErr(NOT_CHOSEN, this.isSkills ? LACKS_SKILL : LACKS_ATTRIBUTE);
        return undefined;
      }
      if (!GlobalData.data.GetBag.GetItemCnt(FREE_CHOICE)) {
        TipMsg.StrErr(NOT_CHOSEN, LACKS_ITEM);
        return undefined;
      }
    }
    return {
      optype: isFree ? this.way.choose : this.way.roll,
      usesuperitem: this.isSkills && this.uiView!.checkItem.selected,
      customAttrIndex: isFree ? this.chosen : [],
    };
  }
  protected override roll(query: Partial<pbQueryReburnAmulet>) {
    super.roll(query);
    // Show the result instead of the choice.
    this.uiView!.checkItem1.selected = false;
    // A new array is assigned instead of emptying the old one, because the query just passed on
    // may still refer to it.
    this.chosen = [];
  }
  protected keep() {
    this.ask({ optype: this.way.keep });
  }
}

/**
 * Has the fields of both skill and attribute rows, as both lists use it. Standing below the class
 * is fine, since it is read only when a method runs.
 */
const TO_CHOOSE = {
  name: { text: '点击选择', color: '#5c3b38' },
  value: '',
  icon: 'ui/baseImg/sbtn_jia6.png',
  desc: '',
  none: { visible: false },
};
