/** Hub for all kinds of bosses, with a poster for each. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const PERSONAL = 1;
/**
 * One number identifies a poster (bossBox1 to bossBox5), its door and its row in fightbosstip_cp,
 * so a new entry needs the layout and doors extended too.
 */
const ENTRIES = [1, 2, 3, 4, 5] as const;
type Entry = (typeof ENTRIES)[number];
/** Figure above the posters, and its height. */
const HOST = 102250;
const TALL = 215;

/** Opens the page behind each poster. */
const doors: Record<Entry, () => void> = {
  // Each page is looked up at the click, not when this module loads.
  1: () => GlobalRef.s_PBoss.TurnOn(),
  2: () => GlobalRef.s_VBoss.TurnOn(),
  3: () => classOf('TipsStageBoss').getMe().autoOpen(),
  4: () => GlobalRef.s_WBoss.TurnOn(),
  5: () => GlobalRef.RBUIMgr.TurnOn(),
};

export class MgrBossList extends MgrCmn<Views['bossHub']> {
  override readonly opensWith = FunctionID.FID_Boss;
  /**
   * Set by each poster click and read by TurnOnLast; undefined until the first click.
   */
  private last: Entry | undefined;

  constructor() {
    super(view('bossHub'));
  }

  protected override takes(): Takes {
    return { UIE_UpdateCanPay: this.updateCanPay };
  }
  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipPerson, RedEm.RedEm_BOSS_PERSON);
    RedDotBinder.DBind(lay.imgTipVip, RedEm.RedEm_BOSS_VIP);
    RedDotBinder.DBind(lay.imgtiplilian, RedEm.RedEm_BOSS_LiLian);
    RedDotBinder.DBind(lay.imgTipWorld, RedEm.RedEm_BOSS_WORLD);
    RedDotBinder.DBind(lay.imgTipRB, RedEm.RedEm_BOSS_OFFER);
    lay.boxModel.addChild(FeatureUtils.getFigure(HOST, TALL));
    for (const entry of ENTRIES) {
      this.boxOf(entry).clickHandler = handler(this, this.OnClick, [entry]);
    }
    const { s_PBoss, s_VBoss, s_WBoss, s_MBoss, RBUIMgr } = GlobalRef;
    StageMgr.GetMe().leadsTo(this, s_PBoss, s_VBoss, s_WBoss, RBUIMgr);
    // The multiplayer boss is reached through the world bosses, so it is registered below s_WBoss
    // and not directly below the hub.
    StageMgr.GetMe().leadsTo(s_WBoss, s_MBoss);
  }
  override Opened() {
    // A payment notice that comes while there is no view is dropped by updateCanPay, so the
    // posters are brought up to date on opening.
    this.updateCanPay();
  }
  /** Opens the page behind a poster. */
  OnClick(entry: Entry) {
    this.last = entry;
    doors[entry]();
  }
  /** Opens the hub, and on it the page that the player visited last. */
  TurnOnLast() {
    // If no poster has been clicked yet, last is undefined and the hub opens alone.
    this.openThen(handler(null, () => this.last && doors[this.last]()));
  }
  private boxOf(entry: Entry): Views['bossHub']['bossBox1'] {
    return this.uiView![`bossBox${entry}`];
  }

  /** Locked posters show when they unlock. */
  override drawLocks() {
    const { s_FOpen } = GlobalRef;
    for (const entry of ENTRIES) {
      const row = GetLB('fightbosstip_cp').find(entry);
      // Nothing can be drawn without a row; updateCanPay hides such a poster unless it is the
      // personal one.
      if (!row) continue;
      // A locked poster turns gray and shows the unlock text in place of its description; its
      // rewards are listed either way.
      const isOpen = s_FOpen.FunOK(row.func);
      this.boxOf(entry).dataSource = {
        picture: { gray: !isOpen },
        title: { dataSource: { desc: isOpen ? row.desc : s_FOpen.OpenDesc(row.func) } },
        rwds: thingsOf(row.rwds),
      };
    }
  }

  /** Without payments, only the personal boss is available. */
  private updateCanPay() {
    if (!this.uiView) return;
    const canPay = PlatformInterface.getMe().canPay();
    for (const entry of ENTRIES) {
      const isThere = canPay && !!GetLB('fightbosstip_cp').find(entry);
      // With payments and rows for 1, 2 and 4 alone, posters 3 and 5 disappear. Without payments
      // just poster 1 stays, even if its row is absent.
      this.boxOf(entry).visible = entry === PERSONAL || isThere;
    }
  }
}
