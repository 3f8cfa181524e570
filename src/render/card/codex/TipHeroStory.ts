/** A hero's story, with the reward for the first time that the player gets the hero. */

import { mainTimer } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { codexEntryOf } from '#logic/entity/codex';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { LayGotEasy } from '../../item/LayGotEasy';
import { StageMgr } from '../../StageMgr';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

const INGOTS = 701002;
const NO_STORY = 101883;
/** Rewards that arrive within this time are shown together, in ms. */
const BATCH_MS = 200;

export class TipHeroStory extends TipsCmn<Views['tujian1'], EntityCard> {
  /** Ingots received since the last message. */
  private received = 0;

  constructor() {
    super(view('tujian1'));
  }

  override CanOpen(): boolean {
    const hasStory = !StrUtils.isEmpty(this.entry?.desc);
    if (!hasStory) TipMsg.messageLocal(NO_STORY);
    return hasStory;
  }
  private get entry() {
    return this.m_Data ? codexEntryOf(this.m_Data.ECardID) : undefined;
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, {
      noTween: true,
      easeOut: true,
      hideSheildTip: false,
    });
  }

  override Draw() {
    const { ECardID, Name, Quality, Tpl } = this.m_Data!;
    const { yb, desc } = this.entry!;
    const lay = this.uiView!;
    const codex = GlobalRef.s_CardTujianMgr;
    lay.boxCard.dataSource = this.m_Data;
    lay.labName.text = Name;
    lay.labName.color = QualityDefine.GetColorByQua(Quality);
    lay.labName2.text = Tpl.title;
    lay.htmlDesc.innerHTML = desc;
    lay.getBox.visible = !!yb;
    lay.ybnum.text = `x${yb}`;
    lay.imgDone.visible = codex.hasGet(ECardID);
    lay.imgTip.visible = lay.imgGet.visible = codex.isTip(ECardID);
  }

  refresh() {
    if (this.isOpen) this.Draw();
  }

  /** Called when the server has granted the reward, whether it was claimed here or in the codex. */
  onTJPrizeRet(entry: number) {
    this.refresh();
    this.received += GetLB('tujian_cp').getDetail(entry)!.yb;
    mainTimer.once(BATCH_MS, this, this.showReceived);
  }
  private showReceived() {
    LayGotEasy.getMe().OpenLay([{ itemid: INGOTS, itemcount: this.received }]);
    this.received = 0;
  }

  protected override taps(): Taps<'tujian1'> {
    return {
      closeBox: this.TurnOff,
      getBox: () => {
        if (GlobalRef.s_CardTujianMgr.isTip(this.m_Data!.ECardID)) {
          GlobalRef.s_CardTujianMgr.claim(this.entry!.id);
        }
      },
    };
  }
}
