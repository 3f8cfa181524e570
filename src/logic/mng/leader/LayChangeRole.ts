/** Changes the appearance of the player's leader; most appearances are unlocked by prestige. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { makeItem } from '#logic/entity/ItemTool';
import { glow } from '#render/icon/aptitudeGlow';
import { MgrCmn } from '#render/MgrCmn';
import { RTNav } from '#render/runtime/runtime/RTNav';
import { BindLSTip } from '#render/scrollHints';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GlobalRef } from '../../cmn/GlobalRef';
import { GlobalData } from '../../data/GlobalData';
import { CardUtils } from '../../entity/CardUtils';
import { EntityCard } from '../../entity/EntityCard';
import { EntitySkill } from '../../entity/EntitySkill';
import { FeatureUtils } from '../../entity/FeatureUtils';
import { type LeaderLook, leaderLooks } from '../../entity/prestige';
import { ownTreasure } from '../../entity/treasures';
import { resPath } from '../../loader/resTypes';

const HEIGHT = 470;
/** Equipment slot of treasures. */
const TREASURE = 4;

const CHANGE = 200744;
const NEEDS_PRESTIGE = 201101;
const TALENTS_GO = 201214;

/**
 * `Draw` fills the list from `looks`, and selecting a row leads through `showLook` to `drawHero`.
 * The card displayed last is kept in `shown`, and that is the one `send` requests.
 */
export class LayChangeRole extends MgrCmn<Views['chuangjue']> {
  /**
   * Loaded in `InitLay`. The list has the same order, so a row's index is also the index in here.
   */
  private looks: LeaderLook[] = [];
  /** The displayed appearance. */
  private shown: EntityCard | undefined;

  constructor() {
    super(view('chuangjue'));
  }

  override MgrInit() {
    // This is page 0 of the leader's tabs, which `MgrTabLeader` selects on opening;
    // `MgrPrestigeMain` registers as page 1.
    RTNav.AddNav('TabLeader', 0, this, 'boxContent', GlobalRef.s_leadertab);
  }

  override InitLay() {
    const lay = this.uiView!;
    this.looks = leaderLooks();
    lay.btnChange.label = LT(CHANGE);
    lay.listrole.selectHandler = handler(this, this.showLook);
    BindLSTip(lay.listrole, lay.imgnext, lay.imgpre);
  }
  override Opened() {
    this.Draw();
  }
  override Closed() {
    this.uiView!.listrole.selectedIndex = -1;
  }

  /**
   * Looked up on each access, so it follows a change of `LeaderID`. It is undefined if there is no
   * such card, hence the optional chaining wherever it is used.
   */
  private get leader(): EntityCard | undefined {
    return CardUtils.getCard(GlobalData.data.LeaderID);
  }

  /**
   * May be called at any time, as it does nothing while the window is closed.
   */
  Draw() {
    if (!this.isOpen) return;
    const { listrole, labcnt } = this.uiView!;
    // With 3 changes allowed and 1 used, 2 are left. If more were used than allowed, the label
    // shows 0 instead of a negative number.
    const left = GlobalID.getVal(GameValue.looksADay) - GlobalRef.s_SomeMgr.ChangeRoleCnt;
    labcnt.text = `今日还可更换${Math.max(0, left)}次`;
    listrole.array = this.looks.map((look) => this.cellOf(look));
    const own = this.looks.findIndex(({ sign }) => sign === this.leader?.Sign);
    // Deselecting first makes the next assignment a real change even if the leader's row was
    // selected before, so the hero can be drawn anew. If no row matches the leader, `own` is -1
    // and nothing is selected.
    listrole.selectedIndex = -1;
    listrole.selectedIndex = own;
    listrole.scrollTo(own);
  }

  private cellOf({ sign, level }: LeaderLook) {
    // The claimed level counts, not the reached one: with level 5 reached but only 3 claimed, an
    // appearance of level 4 is still locked.
    const isLocked = GlobalRef.s_shengwang.GotLev < level;
    return {
      imghead: { skin: resPath('icon', `head1_${sign}.png`), alpha: isLocked ? 0.5 : 1 },
      limit: isLocked ? LT(NEEDS_PRESTIGE, [level]) : '',
      lock: { visible: isLocked },
      fire: { visible: sign === this.leader?.Sign },
    };
  }

  /** The row of an appearance with the leader's stars. */
  private templateOf({ sign }: LeaderLook): number {
    // The same appearance has a row for each star. If none fits the leader's stars, the result is
    // 0, which `showLook` treats as nothing to display.
    const rows = CardUtils.getCardTplBySign(sign);
    return rows.find(({ star }) => star === this.leader?.Star)?.id ?? 0;
  }

  private showLook(index: number) {
    const look = this.looks[index];
    const template = look && this.templateOf(look);
    // Also stops here for index -1, which is set whenever the list is deselected; the hero drawn
    // before then stays.
    if (!template) return;
    const { btnChange } = this.uiView!;
    this.shown = new EntityCard({ cardid: template });
    // Locked appearances can be viewed, too; only the button is disabled, as it is for the one the
    // leader already has.
    btnChange.disabled =
      look.sign === this.leader?.Sign || GlobalRef.s_shengwang.GotLev < look.level;
    this.drawHero(this.shown);
  }

  private drawHero(hero: EntityCard) {
    const lay = this.uiView!;
    const { Tpl, Name, Star, job } = hero;
    // The previous figure has to go first, or the figures would pile up with each selection.
    lay.ModelBox.destroyChildren();
    lay.ModelBox.addChild(FeatureUtils.getFigure(hero, HEIGHT));
    lay.labName.text = `${Tpl.title}·${Name}`;
    lay.listStar.Star = Star;
    // The leader's camp takes precedence over the appearance's own, which is used only if the
    // leader has none.
    const camp = this.leader?.FakeCamp ?? hero.FakeCamp;
    lay.imgcamp.skin = CardCampType.pictureOf(camp);
    lay.imgJob.skin = CardJobDefine.pictureOf(job);
    lay.ziZhiBox.dataSource = Tpl;
    lay.labdesc.text = Tpl.jobName;
    glow(lay.zizhi, Tpl.zizhi);
    lay.listSkill.array = StrUtils.GetNumArrParm2(Tpl.showSkills).map(([id, level]) =>
      new EntitySkill(id, level).readTbl(),
    );
    this.drawTreasure(hero);
  }

  /** The treasure of this appearance, at the level of the leader's current one. */
  private drawTreasure({ CardID: cardid, Sign, Star: star }: EntityCard) {
    const { boxequip } = this.uiView!;
    const own = ownTreasure(Sign);
    boxequip.visible = !!own;
    // The box is already hidden for an appearance without a treasure, so its old contents needn't
    // be cleared.
    if (!own) return;
    // Level 0 if the leader wears no treasure.
    const { param1 = 0 } = CardUtils.getEquip(GlobalData.data.LeaderID, TREASURE) ?? {};
    const equip = makeItem(own.id);
    const { WorldLevel: worldLev } = GlobalData.data;
    boxequip.dataSource = { index: TREASURE, equip, cardid, param1, star, worldLev };
  }

  protected override taps(): Taps<'chuangjue'> {
    return {
      btnChange: this.change,
      btngo: () => GlobalRef.s_shengwang.TurnOn(),
      btnCampChange: () => classOf('MgrHeroCampChange').getMe().TurnOn(),
    };
  }

  /** Talents are lost with the appearance for which they were unlocked. */
  private change() {
    // Passed to the question as its handler, so the request waits for the player's consent. A
    // leader without unlocked talents has nothing to lose and is changed without asking.
    const send = handler(this, this.send);
    if (this.leader?.ntalentunlocklev) classOf('TipBox').STip(LT(TALENTS_GO), send);
    else this.send();
  }
  /**
   * Only sends the request; the window itself isn't redrawn here. Nothing is sent before a hero
   * has been displayed.
   */
  private send() {
    if (!this.shown) return;
    const parm1 = this.shown.CardID;
    this.send2svr('2.7', { thequerytype: QueryType.QT_ChangeMainCard, parm1 });
  }
}
