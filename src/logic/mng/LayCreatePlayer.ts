/** Character creation: choosing a figure and a name. */

import { type Handler, handler, storage } from '#engine';
import { SexKind } from '#enmu/role/SexKind';
import { EventLogon } from '#enmu/startor';
import { AniRoleUnit } from '#render/eff/animate/AniRoleUnit';
import { EffUtils } from '#render/eff/EffUtils';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { TipMsg } from '#render/tips/TipMsg';
import { gameArgs } from '#utils/gameArgs';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RenderMgr } from '../cmn/RenderMgr';
import { LoaderTaskFactory } from '../loader/LoaderTaskFactory';
import { resPath } from '../loader/resTypes';
import { ifUnchanged } from '../plat/ifUnchanged';
import { PlatformInterface, TextKind } from '../plat/PlatformInterface';
import type { NameRequest } from '../startor/LogonMsgHandler';

/** Large models of the figures by sex. */
const figures: Record<number, number> = {
  [SexKind.m_SexKindNv]: 190250,
  [SexKind.m_SetKindNan]: 190150,
};
const BACKGROUND = resPath('uiAtlasClip', 'bgs', 'img_chuangjue.jpg');
const ATLAS = resPath('uiAtlas', 'chuangjue.json');
/** Storage key: set once somebody has played on this device. */
const HAS_PLAYED = 'playedBefore';
/** Burst of light around a figure. */
const ARRIVAL = '11014';
/** Offset from the feet. */
const MIDDLE = -150;

export class LayCreatePlayer extends MgrCmn<Views['denglu1']> {
  /** Maximum length of a name: five Chinese characters or ten letters. */
  static readonly s_MaxBytes = 10;

  private m_Sex = -1;
  /** The player has typed a name, which must not be replaced by a random one. */
  private m_bTyped = false;
  private readonly figure = new AniRoleUnit();

  constructor() {
    super(view('denglu1'));
  }

  private static stopWaiting = () => {};

  /**
   * Loads these pictures before those of the city, unless the player is known to have a character:
   * the login confirms it only later.
   */
  static async fetchForNewcomer() {
    if (storage.getItem(HAS_PLAYED) || gameArgs.get('hasRole') === 'true') return;
    const entry = new Promise<void>((resolve) => {
      LayCreatePlayer.stopWaiting = resolve;
    });
    await Promise.race([fetchPictures(), entry]);
  }
  static playerCame() {
    LayCreatePlayer.stopWaiting();
    storage.setItem(HAS_PLAYED, 1);
    LoaderTaskFactory.me.GetLoader('uiAtlasClip').releaseLater(BACKGROUND);
    LoaderTaskFactory.me.GetLoader('uiAtlas').releaseLater(ATLAS);
  }

  /** Opens once the large pictures are loaded, then calls `done`. */
  async open(done: Handler) {
    await fetchPictures();
    this.openThen(done);
  }

  private get m_Lay(): Views['denglu1'] {
    return this.uiView!;
  }

  override InitLay() {
    const lay = this.m_Lay;
    StageMgr.GetMe().SetLayCfg(lay, {
      uiStage: RenderMgr.m_Float,
      strict4Close: true,
      hideSheildTip: true,
    });
    RenderMgr.HandlerLogon.AddEventHandler(lay);
    lay.inputName.on('focus', this, this.beginName);
    lay.inputName.on('input', this, this.ChangeName);
    lay.btnConfirm.label = LT(200745);
    lay.boxFigure.addChild(this.figure).play('idle');
    this.RpcTo('SpeAnalyze', { event: 9 });
  }

  /** Resets the form. Taps were disabled by the login. */
  override Opened() {
    this.m_Sex = -1;
    this.m_bTyped = false;
    this.SelSex = SexKind.m_SexKindNv;
    StageMgr.GetMe().setClickEnable();
  }

  protected override taps(): Taps<'denglu1'> {
    return {
      btnDice: this.DoDice,
      btnMale: () => {
        this.SelSex = SexKind.m_SetKindNan;
      },
      btnFemale: () => {
        this.SelSex = SexKind.m_SexKindNv;
      },
      btnConfirm: this.ChkCreatePlayer,
    };
  }

  private set SelSex(sex: number) {
    if (sex === this.m_Sex) return;
    const { btnMale, btnFemale, boxFigure } = this.m_Lay;
    this.m_Sex = sex;
    btnFemale.selected = sex === SexKind.m_SexKindNv;
    btnMale.selected = sex === SexKind.m_SetKindNan;
    this.figure.resID = figures[sex]!;
    EffUtils.playSkEffect(boxFigure, ARRIVAL).y = MIDDLE;
    if (!this.m_bTyped) this.DoDice();
  }

  // ---- name -------------------------------------------------------------------------------------

  /** Generates a random name. */
  private DoDice() {
    const request: NameRequest = { sex: this.m_Sex, self: true };
    this.m_bTyped = false;
    this.m_Lay.emit(EventLogon.getRandomName, request);
    this.m_Lay.inputName.text = request.szName ?? '';
  }

  /** Typing replaces a random name. */
  private beginName() {
    if (!this.m_bTyped) this.m_Lay.inputName.select();
  }

  /** Truncates names that are too long while typing. */
  private ChangeName() {
    const { inputName } = this.m_Lay;
    this.m_bTyped = true;
    if (!isTooLong(inputName.text)) return;
    TipMsg.messageLocal(101525);
    const signs = [...inputName.text];
    while (isTooLong(signs.join(''))) signs.pop();
    inputName.text = signs.join('');
  }

  private ChkCreatePlayer() {
    const { inputName } = this.m_Lay;
    const name = inputName.text;
    if (isTooLong(name)) return TipMsg.messageLocal(101935);
    if (!name) return TipMsg.messageLocal(101524);
    const checked = ifUnchanged(this, [inputName], this.nameChecked);
    PlatformInterface.getMe().CheckForbidStr(name, checked, TextKind.name);
  }

  private nameChecked(isForbidden: boolean, roleName: string) {
    if (isForbidden) return TipMsg.messageLocal(101255);
    this.m_Lay.emit(EventLogon.createRole, { sex: this.m_Sex, roleName });
    StageMgr.GetMe().setClickDisable();
  }
}

function fetchPictures(): Promise<unknown> {
  const { me } = LoaderTaskFactory;
  const figure = figures[SexKind.m_SexKindNv]!;
  const loaded = (load: (done: Handler) => void) =>
    new Promise((resolve) => load(handler(null, resolve)));
  return Promise.all([
    loaded((done) => me.GetLoader('uiAtlasClip').RunWithUrl(BACKGROUND, done)),
    loaded((done) => me.GetLoader('uiAtlas').RunWithUrl(ATLAS, done)),
    loaded((done) => EffUtils.preload(figure, 'avatar', done)),
  ]);
}

function isTooLong(name: string): boolean {
  return StrUtils.getCnStrLength(name) > LayCreatePlayer.s_MaxBytes;
}
