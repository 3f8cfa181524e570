/**
 * Base of the lists for replacing what a hero wears in a slot, with the current item at the top.
 */

import { handler, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { Takes } from '#frame/Notice';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { free } from '../free';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { nameLook } from '../tips/itemName';
import { TipsCmn } from '../tips/TipsCmn';

export interface Choice {
  id: OnlyId;
  item: EntityItem;
  level: number;
  attrs: readonly Attr[];
  score: number;
  /** Description as markup, for items without attributes. */
  effect?: string;
  /** Alternative label of the button. */
  word?: string | undefined;
  /** Whether the hero can't wear it. */
  isLocked?: boolean;
}

/** Maximum number of attributes in a row. */
const MOST_ATTRS = 2;
const GAP = 14;

export abstract class ChangeList<Place> extends TipsCmn<Views['zhuangbeigenghuan'], Place> {
  constructor(
    scene:
      | 'zhuangbeigenghuan'
      | 'baoshigenghuan'
      | 'mingwengenghuan'
      | 'artifactTurn' = 'zhuangbeigenghuan',
  ) {
    super(view(scene), false);
  }

  /** The currently worn item. */
  protected abstract get worn(): Choice | undefined;
  /** The alternatives in list order. */
  protected abstract get others(): readonly Choice[];
  /** The score to compare others with. */
  protected get reference(): number {
    return this.worn?.score ?? 0;
  }
  /** All items that exist for the slot, for a link to where they can be obtained. */
  protected get kinds(): readonly { id: number }[] {
    return [];
  }
  private get source(): number | undefined {
    return this.kinds.find(({ id }) => !StrUtils.isEmpty(CmnTable.GetItemLB(id)?.getWay))?.id;
  }

  protected leadTo(item: number) {
    GetWayTip.getMe().openID(item);
  }

  protected abstract wear(id: OnlyId): void;
  protected abstract takeOff(id: OnlyId): void;

  /** Updates immediately when items, ornaments or gems were added. */
  protected override takes(): Takes {
    const drawSoon = () => mainTimer.callLater(this, this.redraw);
    return { itemCmdUpdateBagItem: drawSoon, '3.158': drawSoon, '3.76': drawSoon };
  }
  protected redraw() {
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    const { listEquip, imgArrow } = this.uiView!;
    BindLSTip(listEquip, imgArrow);
  }

  override Draw() {
    const { worn, others, reference } = this;
    const { boxEquip, boxList, listEquip, imgNil, btnWay } = this.uiView!;
    boxEquip.visible = !!worn;
    if (worn)
      boxEquip.dataSource = { ...rowOf(worn, worn.score), off: this.button(this.takeOff, worn) };
    const top = worn ? boxEquip.y + boxEquip.height + GAP : boxEquip.y;
    boxList.height += boxList.y - top;
    boxList.y = top;
    listEquip.array = others.map((choice) => ({
      ...rowOf(choice, reference),
      wear: this.button(this.wear, choice),
    }));
    boxList.visible = others.length > 0;
    imgNil.visible = !others.length;
    btnWay.visible = !others.length && !!this.source;
  }

  private button(change: (id: OnlyId) => void, { id, word, isLocked }: Choice) {
    const clickHandler = handler(this, this.changeTo, [change, id]);
    return { clickHandler, ...(word && { label: word, disabled: !!isLocked }) };
  }
  private changeTo(change: (id: OnlyId) => void, id: OnlyId) {
    change.call(this, id);
    this.TurnOff();
  }
  protected override taps(): Taps<'zhuangbeigenghuan'> {
    return free({ btnWay: () => this.leadTo(this.source!) });
  }
}

/** Data of a row, including the gain over the reference. */
function rowOf(choice: Choice, reference: number) {
  const { item, level, attrs, score, effect } = choice;
  const { name, quality } = item.baseInfo!;
  const gain = score - reference;
  return {
    thing: item,
    name: {
      text: level ? `${name}+${level}` : name,
      ...nameLook(quality),
    },
    attrs:
      effect || AttrKind.AddAttrsByArray([], attrs).slice(0, MOST_ATTRS).map(textOf).join('  '),
    score: `评分 ${score}`,
    gain: gain > 0 ? `↑ ${gain}` : '',
  };
}

function textOf({ type, value }: Attr): string {
  return `${AttrKind.GetAttrName(type)} ${AttrKind.GetAttrShowStr(type, Math.round(value))}`;
}
