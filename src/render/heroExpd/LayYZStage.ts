/**
 * Preparation of an expedition fight: both sides' remaining life, and the item that wins
 * immediately.
 */

import { handler } from '#engine';
import { FullFormationDef } from '#enmu/card';
import { YZTypeDef } from '#enmu/YZTypeDef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { stSyncExpeditionAdversaryData } from '#netData';
import { type TapsOn, type Views, view } from '#views';
import { keepSkipping, offerToSkip, skipsFights } from '../battle/skipTick';
import { TipBuyItm } from '../mall/TipBuyItm';
import { StageMgr } from '../StageMgr';
import { FightWindow } from '../windows/FightWindow';

const SKIPS = 'hexpd_skipCombat';
const CHARM = 206202;
const FIGHT = 1;
const COMPANY = FullFormationDef.FF_YuanZheng;

/**
 * Receives the opponent through ShowStage and turns it into the data that FightWindow draws. From
 * here the player can arrange the team, fight, or win at once with a charm. Changes in the bag
 * trigger a redraw, so the number of charms stays current.
 */
export class LayYZStage extends FightWindow<stSyncExpeditionAdversaryData, Views['yuanzheng6']> {
  constructor() {
    super(view('yuanzheng6'));
  }

  ShowStage(foe: stSyncExpeditionAdversaryData) {
    this.open(foe);
  }
  protected override takes(): Takes {
    return { '7.5': this.redraw, itemCmdUpdateBagItem: this.redraw };
  }

  override InitLay() {
    super.InitLay();
    // The formation editor opens from this window, so the two must not exclude each other.
    StageMgr.GetMe().UnMutex(GlobalRef.s_YZFormationMgr, this);
  }

  protected shown() {
    const { id, pos, subId, infos, szName: name, scoreVal: power } = this.m_Data!;
    const row = GetLB('yuanzheng_cp').getDetail(id)!;
    // A spot that the manager doesn't know isn't usual either, so it shows the elite rewards.
    const isUsual = this.man.GetStageInfo(subId, pos)?.nType === YZTypeDef.YD_Mob;
    const isLoop = GlobalRef.s_LimitLoop_Exped.getExtraNeedCountByExpedition() > 0;
    // Two choices are combined: the loop picks the pair of columns, and the kind of opponent picks
    // one of the pair.
    const [usual, elite] = isLoop ? [row.mobRwdLoop, row.eliteRwdLoop] : [row.mobRwd, row.eliteRwd];
    const foes = infos.map((info) => {
      const hero = CardUtils.genCard(info._info!.cardid, info._info!.cardlev);
      // The generated hero has no wounds, so the remaining life from the server is attached
      // separately.
      hero.ext = { nowHP: info.nowHP, maxHP: info.maxHP };
      return [info.pos, hero] as const;
    });
    // The editor must know the current heroes before the own team is read from it below.
    this.editor.SetDic(COMPANY, this.man.HeroList);
    return {
      title: row.infoStr,
      insid: row.insID,
      rewards: thingsOf(isUsual ? usual : elite),
      own: this.editor.GetHerosInType(COMPANY, true),
      foe: { name, power, team: Object.fromEntries(foes) },
    };
  }
  override Draw() {
    super.Draw();
    const { labCharms, checkSkip } = this.uiView!;
    labCharms.text = `必胜符${this.charms}张`;
    // The tick is set up again with every drawing, under the same key that SkipFight reads and
    // writes.
    offerToSkip(checkSkip, GlobalRef.s_YuanZhengFieldMgr, SKIPS);
  }

  private get man() {
    return GlobalRef.s_YuanZhengMgr;
  }
  private get editor() {
    return GlobalRef.s_YZFormationMgr;
  }
  private get charms(): number {
    return GlobalData.data.GetBag.GetItemCnt(CHARM);
  }

  // ---- actions ----------------------------------------------------------------------------------

  protected override taps(): TapsOn<Views['yuanzheng6']> {
    // Keeps the buttons of FightWindow and adds the one for the charm.
    return { ...super.taps(), btnKill: this.useCharm };
  }
  protected override arrange() {
    const { editor } = this;
    // The editor closes itself through the handler once it is done, which leads back to this
    // window.
    editor.OpenByFmt(COMPANY, this.man.HeroList, handler(editor, editor.TurnOff));
  }
  protected fight() {
    // Sends only the spot and the kind of action. The team isn't part of the message.
    this.send2svr('2.30', { ...this.place, parm: FIGHT });
  }
  private useCharm() {
    // Without a charm the shop opens instead, and this window stays, so the player can use the
    // charm after buying it.
    if (!this.charms) return TipBuyItm.getMe().openByID(CHARM);
    // The place has to be read before closing, since it comes from the window's data.
    this.man.goTo(this.place.subId, this.place.pos, 0, true);
    this.TurnOff();
  }
  private get place() {
    const { subId, pos } = this.m_Data!;
    return { subId, pos };
  }

  // ---- whether fights are skipped ---------------------------------------------------------------

  get SkipFight(): boolean {
    return skipsFights(SKIPS);
  }
  /**
   * Stores the choice for later fights and also passes it to the field manager, which holds its
   * own copy. Setting only one of them would let the two differ.
   */
  set SkipFight(skips: boolean) {
    keepSkipping(SKIPS, skips);
    GlobalRef.s_YuanZhengFieldMgr.SkipFight = skips;
  }
}
