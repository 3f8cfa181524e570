/**
 * The player's profile window. Also stores their appearance and settings ("2.27"): other features
 * use `getSetting('autosellconfig')` and `changeSetting`.
 */

import { classOf } from '#classes';
import { handler, type PointerInput, stage, storage } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { lineUps } from '#logic/entity/LineUps';
import type { OnlyId } from '#logic/net/onlyId';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import type { stCretUserConfig, stQueryChangeNameRet } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { LayRename } from './LayRename';

/**
 * Bits of dwUserConfig. They must stay distinct, since `ticked` adds them up: all three together
 * give 16 + 32 + 256 = 304.
 */
const SOUNDS = 1 << 4;
const MUSIC = 1 << 5;
const HIDES_VIP = 1 << 8;
/**
 * The bits that this window controls; the others are ignored when the server's answer is compared
 * with the ticks.
 */
const TICKS = SOUNDS | MUSIC | HIDES_VIP;
const NO_GUILD = 100398;
const RENAMED = 0;
const FIGURE = 265;

/**
 * Heights in px that the player can reserve above the game for the phone's camera. Stored on the
 * device.
 */
const FREE_TOPS = [0, 30, 60, 80, 100, 120];
/**
 * Key in the device's storage.
 */
const FREE_TOP = 'freeTop';

/**
 * The settings with a single value; the list of unlocked appearances is left out because the
 * client doesn't send it.
 */
type Setting = Exclude<keyof stCretUserConfig, 'appearanceids'>;

export class MgrPlayerInfo extends MgrCmn<Views['gerenxinxi']> {
  /**
   * The server's last "2.27", replaced as a whole by the next one. Undefined until the first has
   * arrived.
   */
  private m_Data: stCretUserConfig | undefined;
  /** Last settings that the server hasn't confirmed yet, in case the connection was lost. */
  private unsaved: { player: OnlyId; ticks: number } | undefined;
  /** The requested name, with the number of earlier renames. */
  private pendingName: { newname: string; renames: number } | undefined;

  constructor() {
    super(view('gerenxinxi'));
  }

  override MgrInit() {
    // Without a stored choice, nothing is changed here at start-up.
    if (storage.getItem(FREE_TOP)) this.keepTopFree();
  }
  protected override takes(): Takes {
    return {
      '2.27': this.settingsReceived,
      '2.56': this.OnRenameRet,
      '2.47': this.loginComplete,
      // A name requested before the login is reset must not be taken for confirmed after the next
      // login, which may be another player's.
      GoResetLogin: () => {
        this.pendingName = undefined;
      },
      UIE_UName: this.DrawBase,
      UIE_MainPLev: this.DrawBase,
      UIE_Feature: this.DrawBase,
    };
  }

  // ---- settings --------------------------------------------------------------------------------

  private settingsReceived(settings: stCretUserConfig) {
    this.m_Data = settings;
    const { unsaved } = this;
    // Cleared before saving again, so a server that answers with other ticks causes one repetition
    // rather than an endless exchange.
    this.unsaved = undefined;
    // The player may have switched accounts since the window was closed; one account's ticks must
    // not be saved for another.
    const isHis = unsaved?.player === LoginDefine.s_LoginOnlyID;
    // If 48 (sounds and music) was saved but the server reports 16, the save was lost and 48 is
    // sent again. Equal ticks need no request.
    if (isHis && (settings.dwUserConfig & TICKS) !== unsaved.ticks) this.save(unsaved.ticks);
    this.RpcTo('Spe_SoundSeting', settings.dwUserConfig);
    classOf('RoleHeadBox').UpdateInfo();
    this.DrawBase();
  }

  /** Returns 0 until the server has sent the settings. */
  getSetting(name: Setting): number {
    return this.m_Data?.[name] ?? 0;
  }

  changeSetting(name: Setting, value: number) {
    // The request carries the other settings along, and before the first "2.27" they are unknown.
    if (!this.m_Data) return;
    // Sends all settings back with one replaced. The stored copy isn't touched: `getSetting`
    // returns the old value until the server answers with "2.27".
    const { appearanceids: _unlocked, ...chosen } = this.m_Data;
    this.send2svr('2.27', { ...chosen, [name]: value });
  }

  /** Id of the current portrait frame. */
  get borderID(): number {
    return this.getSetting('headframeid');
  }
  /**
   * Undefined if no title is worn, which lets callers fall back with `?.` and `??`.
   */
  getTitle(): { titleId: number } | undefined {
    const titleId = GlobalRef.s_TitleMgr.TitleUsed;
    return titleId ? { titleId } : undefined;
  }

  private get freeTop(): number {
    // The platform's safe area applies until the player has chosen. `??` keeps a stored 0, which
    // is a valid choice.
    return Number(storage.getItem(FREE_TOP) ?? PlatformInterface.getMe().safeAreaTop);
  }
  private keepTopFree() {
    RenderMgr.MgrShows.getGameStage().updateSafeTop(this.freeTop);
  }
  private chooseTop(at: number) {
    const height = FREE_TOPS[at];
    // Index -1, when no tab is selected, gives undefined. A height equal to the current one is
    // skipped, so the platform's value isn't stored as if the player had chosen it.
    if (height === undefined || height === this.freeTop) return;
    // Must come before `keepTopFree`, which reads the height back from storage.
    storage.setItem(FREE_TOP, height);
    this.keepTopFree();
    // Positions free-standing parts of the screen again.
    stage.emit('resize');
  }

  // ---- window ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipHead, RedEm.RedEm_Zhuangban);
    // Removes click handlers that the icon already has, so that a tap does nothing but open the
    // wardrobe.
    lay.imgIcon.offAll('click').on('click', this, this.openWardrobe);
    // A tap on the backdrop closes the settings panel.
    lay.szzhezhao.on('click', this, this.showSettings, [false]);
    // Mini-game hosts can't open web pages.
    lay.btnLicences.visible = !!globalThis.location;
    lay.tabTop.selectHandler = handler(this, this.chooseTop);
    // The sound options take effect at once. HideVip isn't among them: it is read when the window
    // closes.
    for (const box of [lay.checkEffect, lay.checkMusic]) box.on('click', this, this.applySounds);
  }

  override Opened() {
    this.DrawUI();
  }

  /** Saves the settings. The server keeps the appearance for values of 0. */
  override Closed() {
    this.showSettings(false);
    // Remembers what is being sent and for whom, so that `settingsReceived` can repeat it if the
    // next "2.27" shows other ticks.
    this.unsaved = { player: LoginDefine.s_LoginOnlyID, ticks: this.ticked };
    this.save(this.ticked);
  }
  private save(dwUserConfig: number) {
    // Both are 0 if no settings have arrived yet.
    const { autosellconfig = 0, ChatBubbleIdx = 0 } = this.m_Data ?? {};
    this.send2svr('2.27', {
      dwUserConfig,
      dwTalkConfig: 0,
      headframeid: this.borderID,
      autosellconfig,
      ChatBubbleIdx,
    });
  }

  /** The ticked options as a bit mask. */
  private get ticked(): number {
    // Reads the check boxes, not the stored settings, so it needs the view and reflects changes
    // that haven't been saved.
    const { checkEffect, checkMusic, HideVip } = this.uiView!;
    const sounds = checkEffect.selected ? SOUNDS : 0;
    const music = checkMusic.selected ? MUSIC : 0;
    return sounds + music + (HideVip.selected ? HIDES_VIP : 0);
  }
  /** Applies the sound settings immediately. */
  private applySounds() {
    this.RpcTo('Spe_SoundSeting', this.ticked);
  }

  private DrawUI() {
    const lay = this.uiView!;
    this.DrawBase();
    // Despite its name, the row of the current level. The button appears if the row has `hand` set
    // and the experience owned covers lvlUpExp.
    const next = GetLB('jingyan_cp').find(GlobalData.MyLev());
    lay.btnUp.visible = !!next?.hand && next.lvlUpExp <= GlobalData.data.CoinRes.NowExp;
    // A height that isn't in the list, such as a safe area of 47 px, gives -1 and so selects no
    // tab.
    lay.tabTop.selectedIndex = FREE_TOPS.indexOf(this.freeTop);
    this.drawMyTeam();
    this.CreateModel();
  }

  private DrawBase() {
    const lay = this.uiView;
    // Notices and settings also arrive while the window is closed or hasn't been built yet.
    if (!lay || !this.isOpen) return;
    lay.imgIcon.dataSource = {
      headId: GlobalData.role.feature?.HeadId ?? 0,
      frameId: this.borderID,
    };
    lay.labName.text = playerName(LoginDefine.s_LoginRoleStr);
    lay.labID.text = String(LoginDefine.s_LoginOnlyID);
    lay.labSrv.text = playerName(LoginDefine.s_TheSvrName);
    // Uses `||` because the result is an empty string, not undefined, for a player without a
    // guild.
    lay.labGuild.text = playerName(ClanDataMgr.ClanName) || LT(NO_GUILD);
    lay.labLev.text = StrUtils.ToLev(GlobalData.MyLev());
    lay.imgVip.visible = PlatformInterface.getMe().canPay();
    lay.imgVip.skin = `ui/baseImg/v${GlobalData.VipLev}.png`;
    lay.imgTitle.dataSource = this.getTitle()?.titleId ?? 0;
    const settings = this.getSetting('dwUserConfig');
    // Tests single bits: settings of 48 tick both sound boxes and leave HideVip clear.
    lay.checkEffect.selected = !!(settings & SOUNDS);
    lay.checkMusic.selected = !!(settings & MUSIC);
    // The option to hide the VIP level makes sense only where the level is shown, so both depend
    // on canPay.
    lay.HideVip.visible = lay.HideVipRow.visible = lay.imgVip.visible;
    lay.HideVip.selected = !!(settings & HIDES_VIP);
  }

  /** Leaders come first. */
  private drawMyTeam() {
    const units = Object.values(lineUps.of(0).heroes);
    // Leaves out units whose card can't be found; an empty array adds nothing to the result of
    // flatMap.
    const team = units.flatMap((info) => {
      const card = CardUtils.getCard(info.cardonlyid);
      return card ? [{ info, card }] : [];
    });
    // The sort is stable, so the units after the leader keep the order of the line-up.
    team.sort((a, b) => Number(b.card.isLeader()) - Number(a.card.isLeader()));
    this.uiView!.listCard.array = team;
    this.uiView!.labCP.text = `战力 ${lineUps.scoreOf(0)}`;
  }

  private CreateModel() {
    FeatureUtils.standMe(this.uiView!.boxModel, FIGURE);
  }

  private showSettings(isShown: boolean) {
    const { boxshezhi, szzhezhao } = this.uiView!;
    boxshezhi.visible = szzhezhao.visible = isShown;
  }

  /** Opens the credits of third-party assets, a page beside that of the game. */
  private showLicences() {
    // Resolved against the address of the game's page. Requires `location`, which is why InitLay
    // hides the button where there is none.
    const url = new URL('licences.html', location.href).href;
    PlatformInterface.getMe().openUrl({ url, title: '素材与许可' });
  }

  private openWardrobe(input?: PointerInput) {
    // Keeps the tap from reaching the nodes around the icon.
    input?.stop();
    GlobalRef.s_HeadShowMgr.TurnOn();
  }

  protected override taps(): Taps<'gerenxinxi'> {
    return {
      btnChange: this.openWardrobe,
      // Looked up at the time of the tap, so the other windows needn't exist when this table is
      // built.
      btnRename: () => LayRename.getMe().TurnOn(),
      btnCode: () => GlobalRef.s_jihuo.TurnOn(),
      btnCopy: () => PlatformInterface.getMe().ClipCopy(String(LoginDefine.s_LoginOnlyID)),
      btnshezhi: () => this.showSettings(true),
      btnLicences: this.showLicences,
      btnSet: () => PlatformInterface.getMe().PlatSwitchAccount(),
    };
  }

  // ---- renaming --------------------------------------------------------------------------------

  rename(newname: string) {
    // Records the count before sending, as the basis for telling after a reconnection whether the
    // request went through.
    this.pendingName = { newname, renames: GlobalData.data.ReNameTime };
    this.send2svr('2.55', { newname });
  }
  /** If the answer was lost with the connection, the number of renames tells whether it is done. */
  private loginComplete() {
    const { newname, renames } = this.pendingName ?? {};
    this.pendingName = undefined;
    const { ReNameTime: changenametime } = GlobalData.data;
    // With 2 renames before the request, a count of 3 after login means that it succeeded, and the
    // missing answer is made up for here. A count of still 2 means that it didn't, and the request
    // is dropped. ReNameTime must already be up to date at this point.
    if (newname && changenametime > renames!) {
      this.OnRenameRet({ thecode: RENAMED, newname, changenametime });
    }
  }
  /**
   * Handles the server's answer as well as the one that `loginComplete` reconstructs. Any other
   * code than RENAMED just shows its message and leaves both windows open.
   */
  OnRenameRet({ thecode, newname, changenametime }: stQueryChangeNameRet) {
    this.pendingName = undefined;
    TipMsg.StrErr('2.56', thecode);
    if (thecode !== RENAMED) return;
    GlobalData.data.ReNameTime = changenametime;
    // Keeps the prefix of the current name, a lower-case letter, digits and a dot: "s12.Anna"
    // renamed to "Berta" becomes "s12.Berta", while "s12.Berta" stays as it is. Without a prefix
    // the empty string matches any name, which is then used unchanged.
    const [prefix = ''] = /^[a-z]\d+\./.exec(LoginDefine.s_LoginRoleStr) ?? [];
    const name = newname.startsWith(prefix) ? newname : prefix + newname;
    // Both copies of the name are updated before the notice goes out, because DrawBase, which it
    // triggers, reads the login name.
    LoginDefine.s_LoginRoleStr = name;
    GlobalData.role.sv('name', name);
    this.RpcTo('UIE_UName', { name });
    LayRename.getMe().TurnOff();
    this.TurnOff();
  }
}
