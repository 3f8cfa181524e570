/** Details of a fate, with the actions available where it was tapped. */

import { classOf } from '#classes';
import { AttrKind } from '#enmu/AttrKind';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { attrsOf, dueBreakthrough, type FatePlace, isFullyGrown } from '#logic/entity/fates';
import type { stItemForFate } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';
import { type FateEntry, FatePos, iconOf, levelText } from './entry';
import { LayMGEatChoose } from './LayMGEatChoose';
import { MgrFateUpGrade } from './MgrFateUpGrade';

/**
 * The optional parts depend on pos: putting a fate on needs place, and swapping a worn one needs
 * hero.
 */
interface Shown {
  data: FateEntry;
  pos?: number;
  hero?: EntityCard;
  place?: FatePlace;
  /** Collects a fate that was just divined. */
  collect?: () => void;
}

const BREAK_THROUGH = 100018;
const DEVOUR = 102286;
const POWER = 100495;

/**
 * Minimum height of the window, and space below the text for two, one or no rows of buttons, in px.
 */
const MIN_HEIGHT = 430;
const BUTTON_SPACE = { two: 220, one: 134, none: 40 };
const ROW_HEIGHT = 46;
const SKILL_TOP = 112;

export class TipMingGe extends TipsCmn<Views['yunshitips'], Shown> {
  constructor() {
    super(view('yunshitips'));
  }

  protected override results(): Results {
    // Closes the window once the server has accepted that a hero wears the fate. Any dwRet other
    // than 0 leaves it open for another try.
    return { '3.69': ({ dwRet }) => !dwRet && this.TurnOff() };
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override Draw() {
    const { data: entry, hero } = this.m_Data!;
    const { item, tpl, isItem } = entry;
    const lay = this.uiView!;
    // Without a table row there are no attributes, so the list stays empty and the power text
    // blank.
    const attrs = tpl ? attrsOf(tpl) : [];
    lay.imgQuality.tint = QualityDefine.GetColorByQua(item.quality);
    lay.imgIcon.skin = iconOf(entry);
    lay.labName.text = item.name;
    lay.labName.color = QualityDefine.GetColorBigIn(item.quality);
    lay.labType.text = item.typeName;
    lay.labLev.text = isItem ? '' : levelText(entry);
    lay.labMaster.text = hero && this.pos === FatePos.WORN ? `${hero.Name}佩戴` : '';
    const power = Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
    lay.labCP.text = power ? `${LT(POWER)}${power}` : '';

    const shown = AttrKind.GetRoundAttr(attrs);
    lay.listAttr1.array = AttrKind.rowsOf(shown);
    const effect = StrUtils.isEmpty(tpl?.desc) ? '' : tpl!.desc;
    lay.boxSkill.visible = !!effect;
    // The skill box follows the attribute rows: with two rows it starts at 112 + 46 * 2 = 204. The
    // description then starts at 310, or at 210 if there is no effect.
    lay.boxSkill.y = SKILL_TOP + ROW_HEIGHT * shown.length;
    lay.htmlSkill.innerHTML = StrUtils.FmtHtm(effect, '#5c3b38', 24);
    lay.htmlDesc.innerHTML = [item.useFor, item.descLight].filter(Boolean).join('<br/>');
    lay.htmlDesc.y = lay.boxSkill.y + (effect ? 106 : 6);
    // Comes last, since the height of the window depends on where the description ends.
    this.drawButtons();
  }

  private get pos(): number {
    return this.m_Data!.pos ?? FatePos.SHOWN;
  }

  /**
   * Shows the row of buttons for the fate's place. Experience items can only be collected, and the
   * fates of lent heroes can't be changed.
   */
  private drawButtons() {
    const lay = this.uiView!;
    const { data, hero } = this.m_Data!;
    const fate = data.data as stItemForFate;
    const isGrown = isFullyGrown(fate);
    const isFood = !!data.tpl?.isExpProp && this.pos !== FatePos.DRAWN;
    // A fully grown fate in the bag loses its buttons. A worn one keeps its row, as it can still
    // be swapped or taken off, with devouring disabled.
    const hasNothing = isFood || hero?.isTryUse || (this.pos === FatePos.BAG && isGrown);
    const shown = hasNothing ? FatePos.SHOWN : this.pos;
    const rows = [lay.btn1, lay.btn2, lay.btn3, lay.btn4, lay.btn5];
    // The rows match the values of FatePos from CHOICE = 1 to BAG = 5: WORN shows btn2, and SHOWN
    // = 0 matches no row.
    for (const [at, row] of rows.entries()) row.visible = at + 1 === shown;
    lay.boxBtn.visible = !!shown;
    lay.btnDevour.disabled = lay.btnDevour2.disabled = isGrown;
    const label = LT(!isGrown && dueBreakthrough(fate) ? BREAK_THROUGH : DEVOUR);
    for (const button of [lay.btnDevour, lay.btnDevour2, lay.btnDevour3]) button.label = label;
    const below = BUTTON_SPACE[shown === FatePos.WORN ? 'two' : shown ? 'one' : 'none'];
    // If the text ends at 370, a worn fate gets 370 + 220 = 590 px. Without buttons it would be
    // 410, which is raised to 430.
    lay.height = Math.max(MIN_HEIGHT, lay.htmlDesc.y + lay.htmlDesc.height + below);
  }

  protected override taps(): Taps<'yunshitips'> {
    const { data, hero, place, collect } = this.m_Data!;
    const { onlyId = 0 } = data.data;
    const cardonlyid = hero?.OId ?? 0;
    return {
      btnTakeOn: () => this.send2svr('3.70', { item64Id: onlyId, pos: place!.place, cardonlyid }),
      btnTakeOff: () => this.send2svr('3.71', { cardonlyid, fateonlyid: onlyId }),
      btnChange: () => {
        this.TurnOff();
        // Looked up through classOf, because TipsFateEquip imports this class and a direct import
        // would be circular.
        classOf('TipsFateEquip').getMe().openFor(hero!, data.data.cellIndex!);
      },
      btnGet: () => {
        this.TurnOff();
        collect?.();
      },
      btnUse: () => GlobalRef.s_Bag.TurnOn(),
      btnDevour: this.openUpgrade,
      btnDevour2: this.openUpgrade,
      btnDevour3: this.openUpgrade,
    };
  }
  private openUpgrade() {
    const { data, hero } = this.m_Data!;
    // A fate chosen for a slot also comes with a hero, but he doesn't wear it yet. His id is
    // therefore passed on for WORN alone.
    const wearer = this.pos === FatePos.WORN ? (hero?.OId ?? 0) : 0;
    this.TurnOff();
    // The same check sets the label in drawButtons, so the page that opens matches what the button
    // says.
    if (dueBreakthrough(data.data as stItemForFate)) MgrFateUpGrade.getMe().openByOid(data, wearer);
    else LayMGEatChoose.getMe().OpenByOID(data, wearer);
  }
}
