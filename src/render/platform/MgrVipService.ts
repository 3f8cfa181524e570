/** Customer service for high spenders: its window, and its icon in the city. */

import { handler, http, storage } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { page } from '#logic/plat/page';
import { gameArgs } from '#utils/gameArgs';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { setMessage } from '../msgBox/setMessage';
import { StageMgr } from '../StageMgr';

/** Response of the publisher's service. */
interface Service {
  /** 0 if the service is available. */
  errCode: number;
  data?: {
    /** Required payments and minimum level. */
    historyRmb: number;
    lv: number;
    img: string;
    /** "description||tip" */
    content: string;
  };
}

/** Icon in the city. */
const ICON = 47;
const DESC_WIDTH = 510;
/** Margins beside the tip. */
const TIP_MARGIN = 30;

/**
 * Three inputs decide about the offer: the service's response, the payments and the platform's
 * configuration. They arrive in no fixed order, so every change ends in UpdateState, which judges
 * anew, redraws the window and sets the icon.
 */
export class MgrVipService extends MgrCmn<Views['vipService']> {
  /** May open automatically in the city or during the hunt. */
  override leavesOthers = true;
  private m_ServiceData: Service | undefined;
  /** The player's total payments. */
  private m_RmbData: { nMoney: number } | undefined;

  constructor() {
    super(view('vipService'));
  }

  protected override takes(): Takes {
    return {
      '2.47': this.entered,
      // Payments belong to the player who leaves. The icon isn't touched here; it follows with the
      // next UpdateState.
      GoResetLogin: () => {
        this.m_RmbData = undefined;
      },
      '9.10': this.paid,
      '2.10': this.UpdateState,
      '2.12': this.UpdateState,
      '28.29': this.UpdateState,
      UIE_Config_Update: this.UpdateState,
      UIE_MainPLev: this.UpdateState,
      UIE_VipLevChange: this.UpdateState,
    };
  }
  private entered() {
    // The response comes later and calls UpdateState itself; the call below works with what is
    // known so far.
    this.askService();
    this.UpdateState();
  }
  private paid(body: { nMoney: number }) {
    this.m_RmbData = body;
    this.UpdateState();
  }

  private askService() {
    const address = gameArgs.get('vipServiceUrl');
    // Without an address nothing is asked, and the service's data stay as they were.
    if (!address) return;
    http.get(address, {
      query: { gameId: page.chGameId, packetCode: page.chPacketCode },
      answer: 'json',
      done: handler(this, this.ExecServiceRet),
    });
  }
  ExecServiceRet(service: Service) {
    this.m_ServiceData = service;
    this.UpdateState();
  }

  UpdateState() {
    const channel = PlatformInterface.getMe();
    const isServed = channel.isVipServiceShow(this.m_ServiceData, this.m_RmbData);
    const isAvailable = isServed && channel.canPay();
    // Runs even if nothing is offered, so that an open window follows new data.
    this.drawUI();
    GlobalRef.s_HDEntry.setIconState(ICON, isAvailable, this);
    if (isAvailable) this.offerOnce();
  }

  /** Opens once automatically, after the player has seen the result of his payment. */
  private offerOnce() {
    // The player's id is part of the key, so several players on one device are each offered the
    // service once.
    const key = `${GlobalData.data.Only64ID}_VipServiceOpened`;
    if (storage.getItem(key)) return;
    // Stored before the window opens: UpdateState may run again while it still waits in the queue,
    // and would otherwise queue it twice.
    storage.setItem(key, '1');
    const channel = PlatformInterface.getMe();
    // A vipShowType other than 0 leads to the platform's own panel; 0 or no configuration leads to
    // this window.
    if (channel.m_showConf?.vipShowType) channel.showVipPanel();
    else StageMgr.GetMe().queue.whenCalm(this);
  }

  override openFromIcon() {
    PlatformInterface.getMe().showVipPanel();
  }

  // ---- the window -------------------------------------------------------------------------------

  override InitLay() {
    this.uiView!.htmlDesc.lineHeight = 28;
  }

  override Opened() {
    // A missing response also ends here, since undefined isn't 0.
    if (this.m_ServiceData?.errCode !== 0 || !this.m_ServiceData.data) return;
    this.drawUI();
    this.uiView!.ani1.play(0, false);
  }

  /** The platform's content overrides that of the service. */
  drawUI() {
    const { vipContent } = PlatformInterface.getMe().m_showConf ?? {};
    const service = this.m_ServiceData?.data;
    // UpdateState calls this before the window has ever been loaded, too.
    if (!this.uiView || (!vipContent && !service)) return;
    // A picture or a text is needed for the platform's content to count; a title alone isn't
    // enough.
    const said = vipContent?.qrCodeUrl || vipContent?.content ? vipContent : undefined;
    const parts = service?.content.split('||') ?? [];
    // '说明||提示' gives description and tip, whereas '说明' without a separator leaves both empty.
    const [description = '', tip = ''] = parts.length > 1 ? parts : [];

    const { imgPort, htmlDesc, tipBox, htmlTip } = this.uiView;
    // Each field falls back separately: a platform text without a picture keeps the service's
    // picture.
    imgPort.skin = said?.qrCodeUrl || service?.img || '';
    setMessage(htmlDesc, richText(said?.content || description, '#5c3b38'), DESC_WIDTH);
    htmlTip.innerHTML = richText(said?.title || tip, '#ffffff');
    // The text must be set first, as its width is measured here: 100 wide gives a box of 160.
    tipBox.width = htmlTip.textWidth + 2 * TIP_MARGIN;
  }
}

function richText(text: string, color: string): string {
  return StrUtils.FmtHtm(text.replaceAll('&nbsp;', ' '), color);
}
