/**
 * Wardrobe page for titles. Each owned one adds attributes to all heroes, and one is shown above
 * the player.
 */

import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { titleAttrs } from '#logic/entity/looksAttrs';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { Messages, stDisplayInfo, stPlayerTitle, stUpdatePlayerTitleInfos } from '#netData';
import { serverSeconds } from '#utils/player';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { showTabs } from '../runtime/showTabs';
import { BindLSTip } from '../scrollHints';

/** Update types of "13.1". */
const ALL = 1;
const ADDED = 2;
const REMOVED = 3;
const TAB = 2;

/** Height of the player in the mirror, before the scene enlarges both figure and title. */
const FIGURE = 164;

/** Names of the categories; tables may have more. */
const KINDS = ['征战', '交游', '收藏'];

export interface ShownTitle {
  tpl: Row<'title_cp'>;
  act: boolean;
  wear: boolean;
  /** Expiry in seconds since 1970; -1 if it never expires. */
  time: number;
}

export class MgrTitle extends MgrCmn<Views['changeappearance4']> {
  /** Category for the next opening, starting at 1. */
  WearType = 1;
  private m_Used = 0;
  private readonly m_Goted = new Map<number, number>();
  /** Titles that the player hasn't seen yet. */
  private readonly m_Tips = new Set<number>();

  constructor() {
    super(view('changeappearance4'));
  }

  override MgrInit() {
    RTNav.AddNav('tabFeature', TAB, this, 'boxContent', GlobalRef.s_FeatureMgr);
    CardUtils.bindBounsAttrByID(() => titleAttrs(this.owned, serverSeconds()), this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, attrsOfOther, this);
  }
  protected override takes(): Takes {
    return {
      '2.15': this.looksCame,
      '13.1': this.OnSync,
      '13.2': ({ titleId }) => this.EquipTitle(titleId),
      GoResetLogin: () => this.EquipTitle(0),
    };
  }
  /** The looks may leave out the title, and "13.2" reports one that is taken off. */
  private looksCame({ feature: { i64OnlyId, nTitleID } }: Messages['2.15']) {
    const isOwn = i64OnlyId === LoginDefine.s_LoginOnlyID;
    if (isOwn && nTitleID && nTitleID !== this.m_Used) this.EquipTitle(nTitleID);
  }

  get TitleUsed(): number {
    return this.m_Used;
  }
  private get owned(): stPlayerTitle[] {
    return [...this.m_Goted].map(([nPlayerTitleID, nPlayerTitleTime]) => ({
      nPlayerTitleID,
      nPlayerTitleTime,
    }));
  }

  private OnSync({ _Infos }: stUpdatePlayerTitleInfos) {
    // A complete list may be that of another player who has logged in.
    if (_Infos.every(({ _uType }) => _uType === ALL)) this.forget();
    for (const { _uType, _ptInfo } of _Infos) {
      if (!_ptInfo) continue;
      const { nPlayerTitleID: id, nPlayerTitleTime: end } = _ptInfo;
      this.m_Goted.set(id, end);
      if (_uType === ADDED) this.m_Tips.add(id);
      if (_uType === REMOVED) for (const known of [this.m_Goted, this.m_Tips]) known.delete(id);
    }
    this.SendTip();
    this.draw();
  }
  private forget() {
    this.m_Goted.clear();
    this.m_Tips.clear();
  }
  private EquipTitle(id: number) {
    this.m_Used = id;
    FeatureUtils.updateMyUIModel();
    this.draw();
  }
  private SendTip() {
    // Includes the dots on the way there, starting at the player's portrait.
    const { RedEm_Juese, RedEm_Zhuangban, RedEm_Chenghao } = RedEm;
    for (const dot of [RedEm_Juese, RedEm_Zhuangban, RedEm_Chenghao]) {
      RedDotBinder.STip(this, dot, this.m_Tips.size);
    }
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabKind.selectHandler = handler(this, this.turnTo);
    BindLSTip(lay.listTitle, lay.imagearr);
  }
  override Opened() {
    this.m_Tips.clear();
    this.SendTip();
    const { tabKind, boxModel } = this.uiView!;
    FeatureUtils.standMe(boxModel, FIGURE);
    const count = Math.max(...CmnTable.GetLBList('title_cp').map(({ type }) => type));
    const names = Array.from({ length: count }, (_, at) => KINDS[at] ?? `称号${at + 1}`);
    showTabs(
      tabKind,
      names.map((name) => ({ tpl: { name } })),
    );
    tabKind.selectedIndex = this.WearType - 1;
    this.draw();
  }

  private turnTo() {
    this.draw();
    this.uiView!.listTitle.scrollTo(0);
  }
  private draw() {
    if (!this.isOpen) return;
    const kind = this.uiView!.tabKind.selectedIndex + 1;
    this.uiView!.listTitle.array = this.GetAllLbListSorted().filter(({ tpl }) => tpl.type === kind);
  }

  /** The current title first, then owned ones, then the others in table order. */
  private GetAllLbListSorted(): ShownTitle[] {
    const rows = CmnTable.GetLBList('title_cp').filter(
      ({ id, isShow }) => isShow || this.m_Goted.has(id),
    );
    const titles = rows.map((tpl) => ({
      tpl,
      act: this.m_Goted.has(tpl.id),
      wear: tpl.id === this.m_Used,
      time: this.m_Goted.get(tpl.id) ?? -1,
    }));
    return titles.sort(
      (a, b) =>
        Number(b.wear) - Number(a.wear) ||
        Number(b.act) - Number(a.act) ||
        a.tpl.order - b.tpl.order,
    );
  }
}

function attrsOfOther(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }) {
  return titleAttrs(viewed?.displayInfo?.titles ?? [], serverSeconds());
}
