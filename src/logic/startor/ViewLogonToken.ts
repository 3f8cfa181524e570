/**
 * The login screen: shows the selected server, lets the player change it, accept the agreement, and
 * enter.
 */

import { classOf } from '#classes';
import { type Handler, handler, http, storage, Tween } from '#engine';
import { BootStartorDefine, EventLogon } from '#enmu/startor';
import { getSrvName, LoginDefine, type ServerEntry } from '#enmu/startor/LoginDefine';
import { gameArgs } from '#utils/gameArgs';
import { Logger } from '#utils/log/Logger';
import { cStr, linkStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { view } from '#views';
import { RenderMgr } from '../cmn/RenderMgr';
import { resPath } from '../loader/resTypes';
import type { ChannelInfo } from '../plat/channelInfo';
import { PlatformInterface } from '../plat/PlatformInterface';
import { page } from '../plat/page';
import { getSrvStateRes, isClosed } from '../render/runtime/SrvItem';
import { NoticeBox } from './NoticeBox';
import { type Line, showPublication } from './publication';
import { SrvSelector } from './SrvSelector';

/**
 * Adds the event to the engine's own interface, so that emitting it and listening to it are
 * checked for the server argument.
 */
declare module '#engine' {
  interface NodeEvents {
    /** The player wants to enter this server. */
    login_click: [server: ServerEntry];
  }
}

/** Response of the server list service. */
export interface ServerList {
  channel?: string;
  /** Servers where the account played last come first. */
  data: ServerEntry[];
}

const WHITE = '#ffffff';
const LINK = '#b7f718';

/** Text and colour of a server's state. */
const states: Record<number, [text: number, color: string]> = {
  1: [200863, '#b7f718'],
  2: [200864, '#cb192b'],
  4: [200865, '#d0620b'],
  8: [200866, '#bcbcbc'],
};

/** Captions of the information about the publisher, by text number. */
const titles: Record<Line, number> = {
  publishName: 200857,
  operName: 200858,
  isbn: 200859,
  authNo: 200860,
  softName: 200861,
  softNo: 200862,
};

/**
 * A list of servers travels from loginHis through refreshSrv to the selector and changeSrv, which
 * keeps the selection in _curSrv. checkLoginSrv hands that server to the platform and then to the
 * listeners of login_click. Platform information takes a separate path through channelChk, which
 * decides whether consent is needed at all.
 */
export class ViewLogonToken extends view('preUI/denglu2') {
  /** The latest list of servers. */
  static loginHis: ServerList | undefined;

  /** The selected server. */
  _curSrv: ServerEntry | undefined;
  /** The latest information from the platform. */
  banHaoConf: ChannelInfo | undefined;

  /**
   * Both helpers work on this screen's own nodes. Their constructors only store references, so
   * they can be made before the nodes exist; their created methods must wait until then.
   */
  private readonly notices = new NoticeBox(this);
  private readonly selector = new SrvSelector(this, handler(this, this.changeSrv));

  /** Storage key for the account's consent. */
  static get agreeID(): string {
    // Computed at each use, so it follows a change of s_Qid, and one account's consent doesn't
    // count for another.
    return `login.checkAgree.${LoginDefine.s_Qid}`;
  }

  override created() {
    super.created();
    // Comes before refreshSrv, since the selector needs its handlers before it is given servers.
    this.initialize();
    this.channelChk(PlatformInterface.getMe().m_isbnObj);
    this.refreshSrv();
  }

  private initialize() {
    const channel = PlatformInterface.getMe();
    this.notices.created();
    this.selector.created();
    this.btnEnterGame.on('click', this, this.checkLoginSrv);
    this.boxServer.on('click', this, this.selectServer);
    this.btnNotice.on('click', this, this.queryNotices);
    // The handler runs on the platform object, not on this screen.
    this.btnLogOut.on('click', channel, channel.PlatSwitchAccount);
    this.imgAgeTips.on('click', this, this.showAgeTip);
    this.imgCloseAge.on('click', this, this.hideAgeTip);
    this.labAgreement.on('link', this, this.linkClick);
    this.labIcp.on('click', this, this.icpClick);
    // Editions without a publisher only have the game's own name.
    this.GameLogo.visible = !channel.gameId || channel.isShowGameLogo();
    this.boxSrvID.visible = gameArgs.isDebug;
    this.addLoginBtnAni();
  }

  /** Removes the screen and its animations. */
  dispose() {
    // The glow restarts itself without end, so it must be stopped before its node is destroyed.
    Tween.clearAll(this.btnEnterBg);
    this.destroy();
  }

  // ---- the server -------------------------------------------------------------------------------

  /** Requests the list of servers; malformed responses are logged unchanged. */
  static querySrvList(type: number, onOk: Handler<[reply: ServerList]>, onError?: Handler) {
    // Static, as a list can be requested while no login screen exists; the handlers below
    // therefore run on the class.
    const values = {
      account: LoginDefine.uidOfOs,
      mpf: LoginDefine.s_TheMPF,
      type,
      cver: BootStartorDefine.s_ClientVerStr,
      gameId: page.chGameId ?? '',
      packetCode: page.chPacketCode ?? '',
    };
    // Values are encoded, so a "&" or "=" inside one can't split the query.
    const query = Object.entries(values).map(
      ([key, value]) => `${key}=${encodeURIComponent(value)}&`,
    );
    const group = gameArgs.get('srvGroup');
    if (group) query.push(`&srvGroup=${encodeURIComponent(group)}`);
    // The response is taken as text and parsed in gotSrvList, which keeps the raw text at hand for
    // the log. The bound callbacks arrive before the response in the argument list.
    http.get(`${LoginDefine.getPfApiHost}/serverlist.php?${query.join('')}`, {
      done: handler(ViewLogonToken, ViewLogonToken.gotSrvList, [onOk, onError]),
      failed: handler(ViewLogonToken, ViewLogonToken.noSrvList, [onError]),
    });
  }
  private static gotSrvList(onOk: Handler, onError: Handler | undefined, text: string) {
    const reply = PlatformInterface.getMe().TryProcJson(text);
    // A reply that is missing, or whose data isn't an array, takes the same path as a failed
    // request.
    if (!Array.isArray(reply?.data)) return ViewLogonToken.noSrvList(onError, text);
    // Set before the callback, so that the callback already sees the channel of this list.
    LoginDefine.s_channelName = reply.channel ?? '';
    onOk.run(reply);
  }
  private static noSrvList(onError: Handler | undefined, error: unknown) {
    Logger.getMe().error(`serverlist: ${error}`);
    onError?.run();
  }

  /** Reports where the account plays, for the order of the next list. */
  static postLoggedSrv() {
    const account = LoginDefine.uidOfOs;
    http.post(`${LoginDefine.getPfApiHost}/serverlist.php`, { account, id: LoginDefine.sid });
  }

  /** Shows the latest list, and updates the selected server. */
  refreshSrv() {
    // Before the first response there is no list: the selector is filled with nothing and the
    // selection stays as it was.
    const servers = ViewLogonToken.loginHis?.data ?? [];
    this.selector.fill(servers);
    // Compared by id, because a new response brings new objects. If the selected server is gone,
    // or none was selected, the first one is taken, which is where the player was last.
    this.changeSrv(servers.find(({ id }) => id === this._curSrv?.id) ?? servers[0]);
  }

  changeSrv(entry: ServerEntry | undefined) {
    // Lets refreshSrv pass the first entry of an empty list without checking it.
    if (!entry) return;
    this._curSrv = entry;
    this.labName.text = getSrvName(entry);
    this.imgNew.skin = getSrvStateRes(entry);
    const state = states[entry.state];
    if (!state) return;
    this.labstate.text = LT(state[0]);
    this.labstate.color = state[1];
  }

  private selectServer() {
    this.selector.selectVis = true;
  }

  // ---- entering ---------------------------------------------------------------------------------

  /** Enters the server, or tells the player what prevents it. */
  checkLoginSrv() {
    const channel = PlatformInterface.getMe();
    const { message } = classOf('TipMsg');
    // The platform decides first; if it refuses, nothing below runs and no message is shown here.
    if (!channel.checkLogin()) return;
    const server = this._curSrv;
    if (!server) return message('请先选择服务器再登录');
    // Consent is only demanded while the agreement is shown, which channelChk decides.
    if (this.boxAgreement.visible) {
      if (!this.cAgree.selected) {
        return message('请勾选开始游戏按钮下方的用户协议和隐私政策，即可进入游戏');
      }
      // Stored on entering rather than on ticking, so a tick without an attempt to enter isn't
      // remembered.
      storage.setItem(ViewLogonToken.agreeID, '1');
    }
    if (isClosed(server)) {
      // The server may have opened meanwhile.
      RenderMgr.HandlerLogon.askServers();
      return message('正在维护更新，请耐心等待');
    }
    // Empty or non-numeric text gives NaN and thus 0, while "12" gives 12.
    LoginDefine.s_DebugSvrID = Number.parseInt(this.inputSrvID.text, 10) || 0;
    channel.selectServer(server.id, getSrvName(server));
    this.emit(EventLogon.login_click, server);
    classOf('StageMgr').GetMe().setClickDisable();
  }

  /** Pulsing glow around the button. */
  private addLoginBtnAni() {
    // Each round clears the previous tween, so calling this again doesn't leave two cycles
    // running. Alpha falls from 1 to 0.5 in one second, brighten raises it in the next, and then
    // this method is called again.
    Tween.clearAll(this.btnEnterBg);
    this.btnEnterBg.alpha = 1;
    Tween.to(this.btnEnterBg, { alpha: 0.5 }, 1000, { done: handler(this, this.brighten) });
  }
  private brighten() {
    Tween.to(this.btnEnterBg, { alpha: 1 }, 1000, { done: handler(this, this.addLoginBtnAni) });
  }

  /** For dialogs that ask for consent. */
  layTipBoxCB() {
    // The dialog may be answered after this screen has gone, hence the check.
    if (this.displayed) this.cAgree.selected = true;
  }

  // ---- information about the game ---------------------------------------------------------------

  channelChk(info: ChannelInfo | undefined) {
    if (!info) return;
    const channel = PlatformInterface.getMe();
    // Both addresses are required. With only one of them the agreement stays hidden, and
    // checkLoginSrv asks for no consent.
    this.boxAgreement.visible = !!info.serviceUrl && !!info.privacyUrl;
    if (this.boxAgreement.visible) {
      // Ticked in advance only if selectAgree is off and this account's consent was stored by an
      // earlier attempt to enter.
      this.cAgree.selected = !channel.selectAgree && !!storage.getItem(ViewLogonToken.agreeID);
      // Each caption serves as both text and target of its link, and linkClick compares against
      // the same two text numbers.
      const links = [200883, 200884].map((id) => linkStr(LT(id), LT(id), LINK));
      this.labAgreement.innerHTML =
        cStr('我已详细阅读并同意', WHITE) + links.join(cStr('和', WHITE));
    }
    this.labIcp.visible = !!info.icp;
    this.labIcp.text = `${LT(200881)}:${info.icp ?? ''}`;
    const { extend } = info;
    // The extras come either as JSON text or as an object. The parsed form is kept in banHaoConf,
    // so showAgeTip can read it directly.
    const extras = typeof extend === 'string' ? channel.TryProcJson(extend) : extend;
    this.banHaoConf = { ...info, extend: extras };
    // Without an age, or with 0, the icon is hidden; an age of 12 shows img_year12.png.
    this.imgAgeTips.visible = !!extras?.age;
    if (extras?.age)
      this.imgAgeTips.skin = resPath('uiAtlasClip', 'denglu', `img_year${extras.age}.png`);
    showPublication(this, info, (line) => LT(titles[line]));
  }

  /** The target of a link is its own text. */
  private linkClick(link: string) {
    // Until channelChk has received information both addresses are undefined, and a link falls
    // through to askForText.
    const { serviceUrl, privacyUrl } = this.banHaoConf ?? {};
    if (link === LT(200883) && serviceUrl) this.openPage(serviceUrl, link);
    else if (link === LT(200884) && privacyUrl) this.openPage(privacyUrl, link);
    else this.askForText(link);
  }

  private openPage(url: string, title: string) {
    // Plain texts are shown in the game's own notice window, other pages are left to the platform.
    // The test matches ".txt" anywhere in the address, so a query string behind it does no harm.
    if (url.includes('.txt')) this.notices.showNoticeText(url, title);
    else PlatformInterface.getMe().openUrl({ url, title });
  }

  /**
   * Packaged editions get the texts from the platform, others specify addresses in the launch
   * arguments.
   */
  private askForText(link: string) {
    // The link's caption is the type of text asked for in the first case, and the name of the
    // launch argument holding the address in the second.
    const form = new URLSearchParams(
      page.apkName
        ? [
            ['apk', page.apkName],
            ['type', link],
          ]
        : [['url', gameArgs.get(link) ?? '']],
    );
    const address = `${LoginDefine.getPfApiHost}/getInfo/Agreement.php`;
    // Passing the form turns the request into a POST.
    this.notices.showNoticeText(address, link, form);
  }

  private icpClick() {
    const url = gameArgs.get('icpUrl');
    // Without this launch argument, a tap on the number does nothing.
    if (url) PlatformInterface.getMe().openUrl({ url, title: LT(200882) });
  }

  // ---- notices ----------------------------------------------------------------------------------

  private queryNotices() {
    this.notices.query(gameArgs.get('noticeUrl') ?? '');
  }

  private showAgeTip() {
    const { extend } = this.banHaoConf ?? {};
    const { age = 0, ageUrl = '' } = typeof extend === 'object' ? extend : {};
    // A page of its own takes precedence over the built-in text, which only needs the age.
    if (ageUrl) return this.openPage(ageUrl, '适龄提示');
    const text = `本游戏适合${age}岁以上的玩家。未满18岁的玩家请在监护人的陪同下游戏，并合理安排游戏时间。`;
    this.labAgeTip.innerHTML = cStr(text, '#5c3b38');
    this.boxAgeTip.visible = this.imgCloseAge.visible = true;
  }
  private hideAgeTip() {
    this.boxAgeTip.visible = this.imgCloseAge.visible = false;
  }
}
