/** The carnival's bounty: today's target, and the damage of the player's best attack. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { CarnivalBounty } from '#logic/entity/carnival';
import { monstersIn } from '#logic/entity/monsters';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbRevelryOfferedDB, pbRevelryOfferedOptRet } from '#netData';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { largePortraitOf } from '../../boss/portraitOf';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { MgrActBase } from '../MgrActBase';
import { isReady, taskStates } from '../taskStates';
import { type BountyGift, bestDamage, LayKuangHuanRwds } from './LayKuangHuanRwds';

const RULES = 200905;
/** Suffix that turns a hero family into the id of its five-star hero. */
const FIVE_STARS = '05';

/**
 * The bounty's state comes from the server with '28.223'. sync stores it, and the dot, the page
 * and the rewards window are filled from the stored fields.
 */
export class MgrKHXuanShang extends MgrActBase<Views['kuanghuanxuanshang']> {
  static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.hd_xuanshang };

  private NowDay = 0;
  private DayDamage = 0;
  /**
   * Empty until the first sync. Until then hasGift is false and boss is undefined, so the page
   * draws neither a dot nor a boss.
   */
  private ListGoods: readonly BountyGift[] = [];
  /** How often the page was opened since the game started. */
  private OpenCnt = 0;

  constructor() {
    super(view('kuanghuanxuanshang'));
  }

  get Day(): number {
    return this.NowDay;
  }
  get Cnt(): number {
    return this.OpenCnt;
  }

  protected override takes(): Takes {
    return { ...super.takes(), '28.222': this.answered, '28.223': this.sync };
  }
  private answered({ code }: pbRevelryOfferedOptRet) {
    TipMsg.StrErr('28.222', code);
  }
  /**
   * Replaces the day, the damage and the gift rows together, then redraws, so that the page
   * doesn't mix two days.
   */
  private sync({ nDay, nMaxDamage, taskdata }: pbRevelryOfferedDB) {
    this.NowDay = nDay;
    this.DayDamage = nMaxDamage;
    const gifts = GetLB('kuanghuanXsjl_cp').where({ day: nDay });
    this.ListGoods = taskStates(gifts, ({ id }) => id, taskdata);
    const open = LayKuangHuanRwds.getMe();
    // btnGift opens the window with the same call, so without the check a sync would open it
    // unasked.
    if (open.isOpen) open.OpenLay(this.ListGoods, nMaxDamage);
    this.refresh();
  }
  protected override get hasGift(): boolean {
    return this.ListGoods.some(isReady);
  }
  protected override RedDot() {
    this.showDot(this.hasGift);
  }

  // ---- page -------------------------------------------------------------------------------------

  /** The target changes at midnight. */
  protected override get endsAt(): number {
    return TimerOfSvr.GetNextDayTime(false);
  }
  override InitLay() {
    const families = GlobalID.getStrVal(GameValue.bountyHeroes).split('|');
    // The suffix is joined as text before the conversion: a family "301" gives "30105" and then
    // 30105, where adding numbers would give 306.
    this.uiView!.listCard.array = families.map((family) =>
      CardUtils.getNewCard(Number(family + FIVE_STARS)),
    );
  }
  override Opened() {
    // Counted before super.Opened, so whatever runs in there already sees this visit.
    this.OpenCnt++;
    super.Opened();
  }
  override DrawUI() {
    const { boxModel, labBoss, LabDamage, ImgTipGift } = this.uiView!;
    LabDamage.text = bestDamage(this.DayDamage);
    ImgTipGift.visible = this.hasGift;
    const boss = this.boss;
    // The damage and the dot are set above this exit, so they are right even when there is no boss
    // to draw.
    if (!boss) return;
    boxModel.skin = largePortraitOf(Number(boss.uiModel));
    labBoss.text = boss.name;
  }
  private get boss() {
    const [first] = this.ListGoods;
    // Takes the first monster of the first group in the first gift's bossid. The two defaults turn
    // a missing gift or an empty result into undefined instead of an error.
    const [[boss] = []] = first ? monstersIn(first.tpl.bossid) : [];
    return boss ? GetLB('guaiwu_cp').getDetail(boss) : undefined;
  }

  protected override taps(): Taps<'kuanghuanxuanshang'> {
    return {
      btnCha: this.fight,
      // The fields are read at the tap, so the window gets the list of the latest sync.
      btnGift: () => LayKuangHuanRwds.getMe().OpenLay(this.ListGoods, this.DayDamage),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  private fight() {
    const field = GlobalRef.s_KaiFuBoss;
    if (field.OpenByFighting()) return;
    // Set before the request is sent, so that the battlefield already has its way back to this
    // page when the fight starts.
    field.Lay2OpenOnEnd = this;
    this.send2svr('28.221', { opttype: CarnivalBounty.fight });
  }
}
