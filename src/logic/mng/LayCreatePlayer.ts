/** Lets a new player choose his figure and his name. */

import { type Handler, handler, storage } from '#engine';
import { SexKind } from '#enmu/role/SexKind';
import { EventLogon } from '#enmu/startor';
import { AniRoleUnit } from '#render/eff/animate/AniRoleUnit';
import { EffUtils } from '#render/eff/EffUtils';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { TipMsg } from '#render/tips/TipMsg';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RenderMgr } from '../cmn/RenderMgr';
import { LoaderTaskFactory } from '../loader/LoaderTaskFactory';
import { resPath } from '../loader/resTypes';
import { PlatformInterface, TextKind } from '../plat/PlatformInterface';
import type { NameRequest } from '../startor/LogonMsgHandler';

/** The large models of the figures, by sex. */
const figures: Record<number, number> = {
  [SexKind.m_SexKindNv]: 190250,
  [SexKind.m_SetKindNan]: 190150,
};
const BACKGROUND = resPath('uiAtlasClip', 'bgs', 'img_chuangjue.jpg');
const ATLAS = resPath('uiAtlas', 'chuangjue.json');
/** Is kept on a device from which somebody has played. */
const HAS_PLAYED = 'hasPlayed';
/** Light that bursts around a figure. */
const ARRIVAL = '11014';
/** Above its feet. */
const MIDDLE = -150;

export class LayCreatePlayer extends MgrCmn<Views['denglu1']> {
  /** The longest name: five Chinese characters or ten letters. */
  static readonly s_MaxBytes = 10;

  private m_Sex = -1;
  /** The player has typed a name of his own, which stays whatever he chooses. */
  private m_bTyped = false;
  private readonly figure = new AniRoleUnit();

  constructor() {
    super(view('denglu1'));
  }

  /** On a new device the pictures come before those of the city, which would take the line from them. */
  static fetchForNewcomer() {
    if (!storage.getItem(HAS_PLAYED)) fetchPictures();
  }
  static playerCame() {
    storage.setItem(HAS_PLAYED, 1);
    LoaderTaskFactory.me.GetLoader('uiAtlasClip').releaseLater(BACKGROUND);
    LoaderTaskFactory.me.GetLoader('uiAtlas').releaseLater(ATLAS);
  }

  /** Opens as soon as its large pictures are there, and then calls `done`. */
  open(done: Handler) {
    fetchPictures();
    const next = handler(this, this.loadFigure, [done]);
    LoaderTaskFactory.me.GetLoader('uiAtlasClip').RunWithUrl(BACKGROUND, next);
  }
  private loadFigure(done: Handler) {
    const figure = figures[SexKind.m_SexKindNv]!;
    const next = handler(this, this.openThen, [done]);
    LoaderTaskFactory.me.GetLoader('avatar').run(figure, next, `${figure}.sk`);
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

  /** Each player begins with a name of his own. The login has kept taps off since he entered. */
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

  // ---- the name ----------------------------------------------------------------------------------

  /** Draws a name. */
  private DoDice() {
    const request: NameRequest = { sex: this.m_Sex, self: true };
    this.m_bTyped = false;
    this.m_Lay.emit(EventLogon.getRandomName, request);
    this.m_Lay.inputName.text = request.szName ?? '';
  }

  /** What he types takes the place of a drawn name. */
  private beginName() {
    if (!this.m_bTyped) this.m_Lay.inputName.select();
  }

  /** What is too long is cut while it is typed. */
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
    const name = this.m_Lay.inputName.text;
    if (isTooLong(name)) return TipMsg.messageLocal(101935);
    if (!name) return TipMsg.messageLocal(101524);
    const checked = handler(this, this.nameChecked);
    PlatformInterface.getMe().CheckForbidStr(name, checked, TextKind.name);
  }

  private nameChecked(isForbidden: boolean, roleName: string) {
    if (isForbidden) return TipMsg.messageLocal(101255);
    this.m_Lay.emit(EventLogon.createRole, { sex: this.m_Sex, roleName });
    StageMgr.GetMe().setClickDisable();
  }
}

/** All at once: each would else wait for the one before. */
function fetchPictures() {
  const { me } = LoaderTaskFactory;
  me.GetLoader('uiAtlasClip').RunWithUrl(BACKGROUND);
  me.GetLoader('uiAtlas').RunWithUrl(ATLAS);
  EffUtils.fetch(figures[SexKind.m_SexKindNv]!, 'avatar');
}

function isTooLong(name: string): boolean {
  return StrUtils.getCnStrLength(name) > LayCreatePlayer.s_MaxBytes;
}
