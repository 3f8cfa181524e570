/** Daily donations to the guild. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { VipAddTime } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { owned } from '#logic/data/owned';
import { type Donation, donationsAt, yieldOf } from '#logic/entity/donations';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type ListRow, type Taps, type Views, view } from '#views';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { isMember } from './membership';

/**
 * Lists the donations offered at the guild's level and sends the chosen one if the player can pay.
 * The level is stored just before the window opens, while the number of donations left is worked
 * out anew from `ClanDataMgr` whenever it is read. `refresh` therefore only has to redraw to show
 * new counts.
 */
const RULES = 100085;
const GIVE = 102195;
/** Names of the types of donations. */
const KINDS: Record<number, number> = { 1: 200457, 2: 200458, 5: 200459, 75: 201107 };

export class PanelClanDonate extends TipsCmn<Views['guild9']> {
  override readonly opensWith = FunctionID.FID_Clan;
  private level = 0;

  constructor() {
    super(view('guild9'));
  }

  override CanOpen(): boolean {
    // Both conditions must hold: those of the base class, and being a member of a guild.
    return super.CanOpen() && isMember();
  }
  override BeforeTurnOn() {
    this.level = ClanDataMgr.GetClanLev;
    super.BeforeTurnOn();
  }

  /** Called after a donation and when a new day has started. */
  refresh() {
    if (this.isOpen) this.Draw();
  }

  /**
   * With 3 allowed and 1 made, 2 are left. The result stops at 0 even if more were made than are
   * now allowed, and without `GiveTime` none count as made.
   */
  private get left(): number {
    const most = GlobalRef.s_SomeMgr.GetVCnt(VipAddTime.VAT_JuanXian);
    return Math.max(0, most - (ClanDataMgr.GiveTime?.nTimes ?? 0));
  }

  override Draw() {
    const { labLev, listType, htmlDesc } = this.uiView!;
    const { left, level } = this;
    const next = GetLB('clanlev_cp').find(level + 1);
    // The limit shown comes from the table row of the next level. The highest level has no such
    // row, so the label stays empty.
    labLev.text = next ? LT(102182, [level, next.limit]) : '';
    listType.array = donationsAt(level).map((donation) => this.rowOf(donation));
    const count = cStr(left, left ? '#6a9523' : '#b93434');
    htmlDesc.innerHTML = cStr(LT(101258), '#494949') + count + cStr(LT(101259), '#494949');
  }

  private rowOf(donation: Donation): ListRow<'guild9', 'listType'> {
    const { kind, cost } = donation;
    // Marks the kind donated last. Once none are left, its button alone says so; the others keep
    // the usual label but are disabled too.
    const wasLast = kind === ClanDataMgr.GiveTime?.nOldType;
    return {
      uptype: `【${LT(KINDS[kind] ?? 0)}】`,
      imgIcon: { coinType: kind },
      val: StrUtils.ShowCoinStr(cost),
      listRwd: { array: thingsOf(yieldOf(donation)) },
      btnCon: {
        label: !this.left && wasLast ? '已捐献' : LT(GIVE),
        disabled: !this.left,
        clickHandler: handler(this, this.give, [donation]),
      },
    };
  }

  private give({ kind, cost }: Donation) {
    const isCopper = kind === Resource.COPPER;
    // Copper donations are checked against copper, and all other kinds against ingots. Owning
    // exactly the cost is enough; with less, a message appears and nothing is sent.
    if (owned(isCopper ? Resource.COPPER : Resource.INGOTS) < cost) {
      if (isCopper) TipMsg.messageLocal(101247);
      else TipMsg.messageLocal(100967, [LHelp.TipNeedItem(Resource.INGOTS, true)]);
    } else this.send2svr('6.42', { nType: kind });
  }

  protected override taps(): Taps<'guild9'> {
    return { btnTip: () => PanelIntro.getMe().showDesc(RULES) };
  }
}
