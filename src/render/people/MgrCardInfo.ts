/** Shows all details of another player's hero. */

import type { List, Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { CretKind } from '#enmu/role/CretKind';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { resPath } from '#logic/loader/resTypes';
import type { OnlyId } from '#logic/net/onlyId';
import type { Row } from '#logic/tables/CmnTable';
import type { stDisplayInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { aptitudeOf } from '../icon/heroMarks';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import * as parts from './heroParts';

/**
 * Some columns exist in only one of the two tables, so the drawing code tests for them with "in"
 * before it reads them.
 */
type Template = Row<'cards_cp'> | Row<'guaiwu_cp'>;

interface ShownHero {
  display?: parts.Shown;
  onlyId?: OnlyId | undefined;
  /**
   * If it is missing, DrawUI looks it up by the card id in display.
   */
  tpl?: Template | undefined;
  /** Power, if it doesn't follow from the attributes. */
  power?: number | undefined;
  /** The owner's data, as far as it is known. */
  obsInfo?: { displayInfo?: stDisplayInfo | null };
}

/** Attack, defence, life and speed, in display order. */
const ATTRIBUTES = [2, 3, 1, 4];
/** Height of the window without its contents, and its maximum height, in px. */
const HEAD_HEIGHT = 250;
const MAX_HEIGHT = 1100;

/** The player's own heroes have no owner id. */
const ownerOf = ({ playerOnlyID }: EntityCard) => playerOnlyID || LoginDefine.s_LoginOnlyID;

export class MgrCardInfo extends MgrCmn<Views['PK5']> {
  override leavesOthers = true;

  /**
   * Replaced as a whole by OpenCardLay, never merged, so nothing of the previous hero remains. All
   * drawing and FindEquip read from it.
   */
  private m_Obj: ShownHero = {};

  constructor() {
    super(view('PK5'));
  }

  OpenCardLay(hero: ShownHero) {
    this.m_Obj = hero;
    // A window that is already open is redrawn here with the new hero. When it opens, Opened()
    // draws it.
    if (this.isOpen) this.DrawUI();
    this.TurnOn();
  }

  /**
   * Requests the details of a hero from a list. If several requests are pending, only the latest
   * counts.
   */
  reqOpen({ card }: { card: EntityCard }) {
    const turn = StageMgr.GetMe().nextTurn();
    // The answer compares this field with its own turn. If hero A is requested and then hero B,
    // the field holds B's turn, so A's answer is dropped even if it comes last.
    this.turn = turn;
    this.send2svr('16.15', { onlyid: ownerOf(card) }, ({ tarinfo }) => {
      if (tarinfo && this.turn === turn) this.openCard(card, tarinfo);
    });
  }
  private openCard(card: EntityCard, tarinfo: stDisplayInfo) {
    const { cardid, lev: cardlev } = card.Data;
    // If the owner's data lacks this hero, id and level still allow a plain view. The lists that
    // depend on worn things then stay hidden.
    const display = CardUtils.getCardDisplay(tarinfo, card.OId) ?? { cardid, cardlev };
    this.OpenCardLay({
      display,
      onlyId: card.OId,
      tpl: card.Tpl,
      obsInfo: { displayInfo: tarinfo },
    });
  }

  /**
   * Builds the items anew from the shown hero at each call, so the result is not the object that
   * the list holds. Returns undefined for an empty slot.
   */
  FindEquip(slot: number): EntityItem | undefined {
    const worn = parts.equipmentOf(this.m_Obj.display ?? {});
    return worn.find(({ equipInfo }) => equipInfo?.index === slot);
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
  }
  override Opened() {
    this.DrawUI();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private DrawUI() {
    const { display = {} } = this.m_Obj;
    const tpl = this.m_Obj.tpl ?? CretKind.GetCardOrMonLoaderBase(display.cardid ?? 0);
    // Without a template nothing is touched, and the window keeps its earlier contents.
    if (!tpl) return;
    this.drawHead(tpl, display);
    this.drawAttributes(tpl);
    this.drawLists(tpl);
    const lay = this.uiView!;
    // Measured after drawLists, which shows and hides the boxes. Contents of 600 px give a window
    // of 850 px; contents of 900 px would give 1150 and are capped at 1100, so the panel scrolls.
    lay.height = Math.min(MAX_HEIGHT, HEAD_HEIGHT + lay.boxContain.height);
    lay.pContain.refresh();
    lay.pContain.scrollTo(0, 0);
  }

  private drawAttributes(tpl: Template) {
    const { display = {}, obsInfo, power } = this.m_Obj;
    // The order of the keys matters: the defaults come first so that display overrides them, and
    // cardid comes last so that the template decides.
    const attrs = CardUtils.getInsAttr(
      {
        equips: [],
        startask: 0,
        cardqualev: 0,
        cardlev: levelOf(tpl, display),
        ...display,
        cardid: tpl.id,
      },
      obsInfo,
    );
    const lay = this.uiView!;
    // A given power wins even if it is 0; only a missing one is computed from the attributes.
    lay.labCP.text = String(Math.round(power ?? AttrKind.GetFightScoreByAttrArray(attrs)));
    // Looks up each kind by its type, so the order of attrs doesn't matter, and a missing
    // attribute shows 0.
    lay.listAttr.array = ATTRIBUTES.map((type) => ({
      type,
      value: Math.round(attrs.find((attr) => attr.type === type)?.value ?? 0),
    }));
  }

  /** Fills the lists of equipment, skills and so on. Hides the empty ones. */
  private drawLists(tpl: Template) {
    const lay = this.uiView!;
    const { display = {}, obsInfo } = this.m_Obj;
    const owner = obsInfo?.displayInfo;
    const { cardlev: lev = 1, cardqualev: insqua } = display;
    // Robots gain no grades, and have all skills from the start.
    const cardonlyid = insqua === undefined ? 0 : 1;
    // The grade becomes 0 in both cases, so cardonlyid alone tells them apart: cardqualev 0 gives
    // 1, a missing one gives 0.
    const hero = new EntityCard({ cardid: tpl.id, lev, insqua: insqua ?? 0, cardonlyid }, tpl);
    this.fill(lay.boxEquip, lay.listEquip, parts.equipmentOf(display));
    this.fill(lay.boxSubEquip, lay.listJewel, parts.jewelsOf(display));
    this.fill(lay.boxOwnSkill, lay.listSkill, [
      ...hero.showSkills,
      ...parts.learnedSkillsOf(display),
    ]);
    this.fill(lay.boxSkill, lay.listSuperSkill, parts.uniqueSkillsOf(display, tpl, owner));
    this.fill(lay.boxXinde, lay.listXindeSkill, parts.insightsOf(display));
    this.fill(lay.boxFate, lay.listFate, parts.fatesOf(display, tpl));
    this.fill(lay.BoxBeast, lay.Beastlist, parts.beastSkillsOf(display, owner));
    this.fill(lay.boxCubes, lay.listCubes, parts.cubesOf(display));
  }

  /**
   * The array is set even when the box gets hidden, so that entries of the previous hero don't
   * linger.
   */
  private fill(box: Node, list: List, entries: unknown[]) {
    box.visible = entries.length > 0;
    list.array = entries;
  }

  private drawHead(tpl: Template, display: parts.Shown) {
    const lay = this.uiView!;
    const grade = display.cardqualev ?? 0;
    lay.labName.text = tpl.name;
    lay.labName.color = QualityDefine.GetColorBigIn(tpl.quality);
    // Grade 0 shows no text at all, not even the dot.
    lay.labGrade.text = grade ? `·${StrUtils.ToGrade(grade)}` : '';
    lay.labLev.text = StrUtils.ToLev(levelOf(tpl, display));
    lay.imgQua.skin = resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(tpl.quality));
    // Icon names come with or without their extension, so it is added only where it is missing.
    lay.imgHead.skin = resPath('icon', tpl.icon.endsWith('.png') ? tpl.icon : `${tpl.icon}.png`);
    // A value of 0 counts as unset here, and the template's camp is used instead.
    const camp = display.gmgradelv || tpl.fakecamp;
    lay.imgType.skin = CardCampType.pictureOf(camp);
    lay.labType.text = 'jobName' in tpl ? tpl.jobName : '';
    lay.listStar.Star = tpl.star;
    lay.ziZhi.skin = 'zizhi' in tpl ? resPath('uiBaseImg', `${aptitudeOf(tpl)}.png`) : '';
    lay.heXin.visible = 'rare' in tpl && !!tpl.rare;
  }
}

/**
 * A level of 0 counts as unknown, like a missing one. Then the template's own level applies, or 1
 * if its table has no such column.
 */
function levelOf(tpl: Template, { cardlev }: parts.Shown): number {
  return cardlev || ('level' in tpl ? tpl.level : 1);
}
