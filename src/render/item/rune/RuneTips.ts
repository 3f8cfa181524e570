/** Details of an amulet in the bag or on a hero, with the possible actions. */

import { classOf } from '#classes';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { amuletRow, HIGHEST_GRADE } from '#logic/entity/amulets';
import { type AmuletItem, SkyBook } from '#logic/entity/SkyBook';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { AmuletPlace } from '../../runtime/runtime/RuinItem';
import { StageMgr } from '../../StageMgr';
import { nameIn } from '../../tips/itemName';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipsCmn } from '../../tips/TipsCmn';
import { heroAtHand } from '../heroAtHand';
import { LayBookBag } from './LayBookBag';
import { LayBookBreak } from './LayBookBreak';
import { LayBookChongZhu } from './LayBookChongZhu';
import { MgrBookChongZhu } from './MgrBookChongZhu';
import { isWaitingAt } from './places';
import { RuneIntensPanel } from './RuneIntensPanel';
import { XinPianFenJieList } from './XinPianFenJieList';
import { XinPianJinJie } from './XinPianJinJie';

/**
 * Shows one amulet from any of three forms, which `item` reduces to plain amulet data for all
 * drawing. `Draw` fills texts, attributes, skills and buttons, and `Resize` then stacks the boxes
 * by their actual heights. `canDo` decides whether actions appear, so the same window also serves
 * amulets of other players. Most buttons pass the amulet to another window, and `UIE_RUNEUPDATE`
 * from `MgrBook` triggers a refresh.
 */
export type ShownAmulet = (SkyBook | AmuletPlace | AmuletItem) & { noOper?: boolean };

const ROW = 38;
const RULES = 101989;
const AMULET = 100826;
const SKILLS = 100827;
const SCORE = 101146;
const WEAR_LIMIT = 200374;
const INK = '#5c3b38';

export class RuneTips extends TipsCmn<Views['fuwentips'], ShownAmulet> {
  constructor() {
    super(view('fuwentips'), false);
  }

  protected override takes(): Takes {
    return { UIE_RUNEUPDATE: this.refresh };
  }

  /** Updates after a change, or closes if the amulet was used up. */
  private refresh() {
    if (!this.isOpen || !this.canDo) return;
    const now = GlobalRef.s_BookMgr.find(this.item.onlyid);
    if (!now) return this.TurnOff();
    // `find` returns a `SkyBook` with the new data, whatever form was shown before; `item` reads
    // from it from now on.
    this.m_Data = now;
    this.Draw();
    // Follows `Draw`, because the number of attributes and skills may have changed the heights.
    this.Resize();
  }

  get item(): AmuletItem {
    const shown = this.m_Data!;
    // A place holds its amulet in `info`, so this form is unwrapped first; the other two are told
    // apart by `instanceof`.
    if ('info' in shown) return (shown.info as SkyBook).data;
    return shown instanceof SkyBook ? shown.data : (shown as AmuletItem);
  }
  /** Whether it is the player's own amulet, so that actions are possible. */
  protected get canDo(): boolean {
    const { item } = this;
    // All three must hold: the window allows actions, the caller didn't forbid them with `noOper`,
    // and `MgrBook` knows the amulet in the bag or on a hero.
    return this.m_CanOp && !this.m_Data!.noOper && !!GlobalRef.s_BookMgr.find(item.onlyid);
  }

  /** Stays closed without data. */
  override CanOpen(): boolean {
    return !!this.m_Data;
  }

  override InitLay() {
    const { labType, labSkillType, labCPName, skill0, skill1 } = this.uiView!;
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
    labType.text = LT(AMULET);
    labSkillType.text = LT(SKILLS);
    labCPName.text = LT(SCORE);
    skill0.bindTip = skill1.bindTip = this;
  }

  // ---- display ----------------------------------------------------------------------------------

  override Draw() {
    const { boxItem, labName, labCP, LimitDesc, htmlDesc2 } = this.uiView!;
    const { item } = this;
    const row = amuletRow(item.dwBaseId)!;
    boxItem.dataSource = item;
    nameIn(labName, item.baseInfo!, item.lev);
    LimitDesc.text = `(${LT(WEAR_LIMIT, [row.limit])})`;
    labCP.text = `${row.score}`;
    htmlDesc2.innerHTML = StrUtils.FmtHtm(row.itemDesc, INK, 23);
    this.drawAttrs(item.gives);
    this.drawSkills();
    this.drawButtons();
  }

  protected drawAttrs(attrs: AmuletItem['gives']) {
    const { boxAttr, listAttr } = this.uiView!;
    listAttr.array = [...attrs];
    // Two attributes share a row: 3 attributes need 2 rows, so the list is 76 high.
    listAttr.height = ROW * Math.ceil(attrs.length / 2);
    boxAttr.visible = attrs.length > 0;
    boxAttr.height = listAttr.y + listAttr.height + 8;
  }

  private drawSkills() {
    const { boxSkill, skill0, skill1 } = this.uiView!;
    const [first, second] = this.item.skills;
    // `null` clears the box, so that a skill of the amulet shown before doesn't remain.
    skill0.dataSource = first ?? null;
    skill1.dataSource = second ?? null;
    boxSkill.visible = !!first;
  }
  /** The skill boxes may have been expanded. */
  override Resize() {
    const { boxSkill, skill0, skill1 } = this.uiView!;
    // The second box hangs below the first, so its position must be set before the total height is
    // measured.
    skill1.y = skill0.y + skill0.height + 10;
    // The lowest visible box sets the height, so a hidden second skill leaves no gap.
    const last = skill1.visible ? skill1 : skill0;
    boxSkill.height = last.y + last.height + 10;
    // Called last, when the height of the skill box is already final.
    super.Resize();
  }

  /** Shows only actions that are still useful. */
  protected drawButtons() {
    const lay = this.uiView!;
    const { item } = this;
    const row = amuletRow(item.dwBaseId)!;
    const hero = heroAtHand();
    // Hidden as a whole for amulets without actions and while the hero at hand is marked
    // `isTryUse`.
    lay.boxBtn.visible = this.canDo && !hero?.isTryUse;
    lay.btnCom.visible = !!row.breakId;
    lay.btnCuiLian.visible = row.star < HIGHEST_GRADE;
    // A worn amulet can't be dismantled from here.
    lay.btnResolve.visible = !item.equip;
    // Wearing or changing needs a hero with an id.
    lay.btnAct.visible = !!hero?.OId;
    lay.btnAct.label = item.equip ? '更换' : '佩戴';
    lay.useTip.visible = !!item.equip && !!hero && isWaitingAt(hero, this.place);
    // Runs after the visibility of the single buttons is set.
    lay.boxBtn.renderBtns();
  }
  /** The slot in which it is worn. */
  private get place(): number {
    // Looked up anew through `MgrBook`, since the shown form may lack a position; 0 stands in if
    // there is none.
    return GlobalRef.s_BookMgr.find(this.item.onlyid)?.pos ?? 0;
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'fuwentips'> {
    const { item } = this;
    return {
      // These two only open further information and stand outside `closingAfter`, unlike the
      // actions below.
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnSkill: () => classOf('RuneSkillPanelLeadrole').getMe().TurnOn(),
      ...this.closingAfter({
        btnMelt: () => RuneIntensPanel.getMe().OpenLay(item),
        btnCom: () => LayBookBreak.getMe().OpenLay(item),
        btnCuiLian: () => XinPianJinJie.getMe().OpenLay(item),
        btnRoll: () => this.recaster.OpenLay(item),
        btnResolve: () => XinPianFenJieList.getMe().openWith(item),
        btnAct: this.change,
      }),
    };
  }
  private get recaster() {
    const { broke } = amuletRow(this.item.dwBaseId)!;
    // The `broke` column of the amulet's row picks the window: `MgrBookChongZhu` recasts
    // everything together, and amulets with `broke` set go to `LayBookChongZhu`.
    return broke ? LayBookChongZhu.getMe() : MgrBookChongZhu.getMe();
  }

  private change() {
    const bag = LayBookBag.getMe();
    // The slot must be set before `TurnOn`, so that the bag opens for the slot of the amulet to be
    // changed. For an unworn amulet `pos` is left as it is.
    if (this.item.equip) bag.pos = this.place;
    bag.TurnOn();
  }
}
