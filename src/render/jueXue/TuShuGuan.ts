/**
 * The library of unique skills. Stores which ones the player has learned and what they give all
 * heroes, and lists them.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import { levelIn, levelsIn, libraryAttrs, wornAttrs } from '#logic/entity/uniqueSkills';
import { CmnTable } from '#logic/tables/CmnTable';
import { TplJueXueJiaCheng } from '#logic/tables/declared/cultivation';
import type { Messages, pbDisPlayFormationSingle, stBaseItemInfo, stDisplayInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { JueXueAttrs } from './JueXueAttrs';
import { JueXueSelect } from './JueXueSelect';
import { JueXueTips } from './JueXueTips';
import { JueXueUse } from './JueXueUse';
import { canGrow, knotsOf, pictureOf, skillAt, type UniqueSkill } from './skills';

/**
 * The order matters: getGotSkills puts the list of all skills first, so type 1 lands at index 1,
 * type 2 at index 2 and type 3 at index 3. The tabs pick their list by the same index.
 */
const KINDS = [1, 2, 3];
/** Attributes that are always listed: life, attack, defence, speed and growth. */
const ALWAYS_SHOWN = [1, 2, 3, 4, 5];

export class TuShuGuan extends MgrCmn<Views['tushuguan']> {
  override readonly opensWith = FunctionID.FID_TSG;
  /** Learned skills with their levels; undefined until the server has sent them. */
  private _syncData: stBaseItemInfo[] | undefined;
  /** Attributes that every hero gains. Cached until a skill changes. */
  private attrs: Attr[] = [];
  /** Index 0 has all skills, the others those of each type. */
  private _skillDic: UniqueSkill[][] = [[], [], [], []];
  /**
   * Set when the page opens and not reset in this class, so the city's dot stays off afterwards.
   * The hint on the page itself ignores it.
   */
  private _looked = false;

  constructor() {
    super(view('tushuguan'));
  }

  /**
   * Registers two sources of attributes: getAttrByID looks up one of the player's own cards and
   * uses this library, while getAttrByDisplay uses just the data it is given.
   */
  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.getAttrByID, this);
    CardUtils.bindBounsAttr(this.getAttrByDisplay, this);
  }
  /**
   * Bag changes matter because canGrow asks whether the player owns the cost of the next step.
   */
  protected override takes(): Takes {
    return { '3.38': this.sync, bagRefresh: this.drawSoon, itemCmdUpdateBagItem: this.drawSoon };
  }
  protected override results(): Results {
    return { '3.97': this.learned };
  }

  // ---- learned skills ---------------------------------------------------------------------------

  private sync({ jjinfos }: Messages['3.38']) {
    this.setLearned(jjinfos);
  }
  /**
   * The one place where the learned skills are replaced. `attrs` and `_skillDic` are derived from
   * `_syncData`, so they have to be rebuilt together with it and before anything is drawn.
   */
  private setLearned(learned: stBaseItemInfo[]) {
    this._syncData = learned;
    this.attrs = libraryAttrs(learned);
    this._skillDic = this.getGotSkills();
    // Comes after the levels, attributes and lists are in place, so that anything the heroes ask
    // of this library is already up to date.
    for (const hero of GlobalRef.s_CardBagMgr.Cards) hero.updateSkills();
    this.draw();
    this.RpcTo('cardrefresh');
  }

  private learned({ dwRet, nParam1 }: OperResult) {
    if (dwRet) return;
    const itemid = Number(nParam1);
    // Drops an entry that '3.38' may have brought already. Learning 20001 while it is listed
    // therefore leaves one entry with level 1, not two.
    const others = (this._syncData ?? []).filter((known) => known.itemid !== itemid);
    this.setLearned([...others, { itemid, itemcount: 1 }]);
    if (JueXueTips.getMe().isOpen) JueXueTips.getMe().learnedCB();
    this.redrawWearing();
  }

  /**
   * Applies the new level of a skill, which the server may have sent already. Updates the open
   * window to the next level, or closes it at the highest.
   */
  strengthened(id: number, level: number) {
    // Replaces the level of a known skill and adds nothing for an unknown id. Running it after the
    // server's own update gives the same list again.
    const learned = (this._syncData ?? []).map((known) =>
      known.itemid === id ? { itemid: id, itemcount: level } : known,
    );
    this.setLearned(learned);
    const tip = JueXueTips.getMe();
    if (!tip.isOpen) return;
    this.redrawWearing();
    // If the top level is 5, reaching 4 finds a step for 5 and reopens the window with level 4.
    // Reaching 5 finds none for 6, so the window closes.
    if (skillAt(id, level + 1)) tip.open(skillAt(id, level)!);
    else tip.TurnOff();
  }
  private redrawWearing() {
    JueXueUse.getMe().qiangHuaCB();
    if (JueXueSelect.getMe().isOpen) JueXueSelect.getMe().refresh();
  }

  // ---- queries ----------------------------------------------------------------------------------

  getJJInfo(): readonly stBaseItemInfo[] | undefined {
    return this._syncData;
  }
  getQhLev(skill: { id?: number; skillId?: number; skillid?: number }): number {
    // The id has a different name depending on where the skill comes from; the first one present
    // is used.
    return levelIn(this._syncData ?? [], skill.id ?? skill.skillId ?? skill.skillid ?? 0);
  }
  /**
   * Reads `dwLevel` of the cached entity, which skillAt builds from the step's `lev`. That is a
   * separate value from the `qhLev` that getQhLev returns.
   */
  getSkillLev(id: number): number {
    return this._skillDic[0]!.find(({ dwBaseId }) => dwBaseId === id)?.dwLevel ?? 0;
  }
  getSkillByLev(id: number, level: number): UniqueSkill | undefined {
    return skillAt(id, level);
  }

  /** Returns all skills at index 0, followed by those of each type. */
  getGotSkills(onlyLearned = false): UniqueSkill[][] {
    // Takes the id from the first entry of each row, or 0 for an empty row. Where skillAt finds no
    // step, the empty array makes flatMap drop the skill.
    const skills = CmnTable.GetLBList('juexue_cp')
      .flatMap(([{ id } = { id: 0 }]) => skillAt(id, levelIn(this._syncData ?? [], id)) ?? [])
      .filter(({ qhLev }) => qhLev || !onlyLearned)
      .sort((a, b) => a.dwBaseId - b.dwBaseId);
    return [skills, ...KINDS.map((kind) => skills.filter(({ type }) => type === kind))];
  }

  getAttrByID(id: number): Attr[] {
    const hero = CardUtils.getCard(id);
    return hero ? [...this.attrs, ...wornAttrs(hero.JueXue, this._syncData ?? [])] : [];
  }
  getAttrByDisplay(
    { juexue = [] }: Partial<pbDisPlayFormationSingle>,
    viewed?: { displayInfo?: stDisplayInfo | null },
  ): Attr[] {
    // The levels of worn skills are looked up in the viewed player's library, not in the player's
    // own. Without that library nothing is added, not even for worn skills.
    const library = viewed?.displayInfo?.jjinfos ?? [];
    return library.length ? [...libraryAttrs(library), ...wornAttrs(juexue, library)] : [];
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.tabSkill.selectHandler = handler(this, this.drawList);
    lay.listSkill.selectHandler = handler(this, this.look);
    BindLSTip(lay.listSkill, lay.imgArrow);
  }
  override BeforeTurnOn() {
    const { tabTuShu, tabSkill, listSkill } = this.uiView!;
    // Has to precede draw, whose checkRD then clears the dot in the city.
    this._looked = true;
    tabTuShu.selectedIndex = tabSkill.selectedIndex = 0;
    this.draw();
    listSkill.scrollTo(0);
  }
  /** A higher player level may unlock the next level of a skill. */
  override drawLocks() {
    this.drawSoon();
  }

  private drawSoon() {
    mainTimer.callLater(this, this.draw);
  }
  private draw() {
    // Runs even when there is no page yet, because the dot in the city depends on it.
    this.checkRD();
    if (!this.uiView) return;
    const { totalCount, labNext, listAttrs } = this.uiView;
    const total = levelsIn(this._syncData ?? []);
    totalCount.text = `${total}`;
    const tier = TplJueXueJiaCheng.getJueXueJiaCheng(total);
    // The line about a further bonus needs both a current tier and a following one, so it stays
    // empty at the highest tier.
    const hasMore = !!tier && !!TplJueXueJiaCheng.getJueXueJiaCheng(tier.lev + 1);
    labNext.text = hasMore ? `${StrUtils.ToLev(tier.lev + 1)}起加成更多` : '';
    const always = ALWAYS_SHOWN.map((type) => ({ type, value: 0 }));
    listAttrs.array = AttrKind.rowsOf(AttrKind.AddAttrsByArray(always, this.attrs));
    this.drawList();
  }

  private drawList() {
    const { listSkill, tabSkill } = this.uiView!;
    // The tab's index may be -1 while nothing is selected; that falls back to 0, the list of all
    // skills.
    listSkill.array = this._skillDic[Math.max(0, tabSkill.selectedIndex)]!.map((skill) => {
      const { dwBaseId, qhLev, isRare, baseInfo } = skill;
      return {
        skill,
        icon: { skin: pictureOf(skill), gray: !qhLev },
        rare: { visible: !!isRare },
        levBg: { visible: !!qhLev, dataSource: { lev: `${qhLev}` } },
        name: { text: baseInfo?.name ?? '', color: qhLev ? '#5c3b38' : '#8a7060' },
        knots: { dataSource: knotsOf(qhLev) },
        tip: { visible: canGrow(dwBaseId, qhLev) },
      };
    });
  }

  private look(at: number) {
    if (at < 0) return;
    const { listSkill } = this.uiView!;
    JueXueTips.getMe().open(listSkill.selectedItem.skill);
    // Clears the selection so that the same skill can be tapped again. The guard above ignores the
    // -1 if this calls the handler once more.
    listSkill.selectedIndex = -1;
  }

  /** The red dot in the city disappears once the player has opened the library. */
  checkRD() {
    // A skill that isn't learned has level 0, so this covers learning as well as strengthening.
    const isReady = this._skillDic[0]!.some(({ dwBaseId, qhLev }) => canGrow(dwBaseId, qhLev));
    RedDotBinder.STip(this, RedEm.RedEm_TuShuGuan, isReady && !this._looked);
    if (this.uiView) this.uiView.tipJueJi.visible = isReady;
  }

  protected override taps(): Taps<'tushuguan'> {
    return {
      btnLearn: () => classOf('MgrWuXue').getMe().TurnOn(),
      btnJiaChen: () => JueXueAttrs.getMe().open({ totalCount: levelsIn(this._syncData ?? []) }),
    };
  }
}
