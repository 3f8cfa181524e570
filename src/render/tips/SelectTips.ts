/** Contents of a chest from which the player can choose, with a button that opens the choice. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from './GetWayTip';
import { nameIn } from './itemName';
import { TipChooseBox } from './TipChooseBox';
import { TipMsg } from './TipMsg';
import { TipsCmn } from './TipsCmn';
import { TipZiXuanBox } from './TipZiXuanBox';

/** Sub-type of chests with sliders. */
const WITH_SLIDERS = 1;
/** Edition without links to item sources. */
const REDUCED = '1';

const COLUMNS = 4;
/**
 * More rows than this are reached by scrolling.
 */
const MAX_ROWS = 2;
/** Includes the gap. */
const ROW = 162;
/**
 * Space between the list and the lower edge of its box.
 */
const BELOW_LIST = 16;

/** Position of the open button: beside the other one or centred. */
const BESIDE = 423;
const MIDDLE = 259;

export class SelectTips extends TipsCmn<Views['daojutips15'], EntityItem> {
  constructor() {
    super(view('daojutips15'));
  }

  /**
   * Shows the result of request 3.39 as a message chosen by its code.
   */
  protected override takes(): Takes {
    return { '3.39': ({ code }) => TipMsg.StrErr('3.39', code) };
  }

  override open(chest: EntityItem) {
    // Draw and drawButtons read baseInfo without a check, so it must be filled in before the popup
    // opens.
    if (!chest.baseInfo) ItemUtils.GetItemData(chest);
    super.open(chest);
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    BindLSTip(lay.listItems, lay.imgArrow);
    lay.ani1.play();
  }

  override Draw() {
    const { baseInfo: row } = this.m_Data!;
    const { boxHead, labName, labType, boxUse, htmlUse, listItems, boxRwd } = this.uiView!;
    boxHead.dataSource = this.m_Data;
    nameIn(labName, row!);
    labType.text = row!.typeName;
    htmlUse.innerHTML = StrUtils.FmtHtm(row!.useFor);
    // Measured after the text is set, because the height depends on it.
    boxUse.height = htmlUse.y + htmlUse.height + 8;
    // A chest without a row in this table is drawn with no contents and no limit.
    const { items = '', limit = 0 } = GetLB('zixuanbaoxiang_cp').getDetail(row!.id) ?? {};
    this.drawLimit(limit);
    this.drawButtons();

    listItems.array = thingsOf(items);
    listItems.scrollTo(0);
    // Five items need 2 rows, so the list becomes 324 high. Nine would need 3, but the height
    // stays at 324.
    const rows = Math.ceil(listItems.array.length / COLUMNS);
    listItems.height = ROW * Math.min(MAX_ROWS, rows);
    boxRwd.height = listItems.y + listItems.height + BELOW_LIST;
    // Comes last, as the box heights set above determine the size of the popup.
    this.Resize();
  }

  private drawLimit(limit: number) {
    const { packLimit } = this.uiView!;
    // A chest with no entry in limitPack counts as not opened yet.
    const opened = GlobalRef.s_SomeMgr.limitPack.get(this.m_Data!.dwBaseId) ?? 0;
    // A limit of 0 means there is none. The text is still written then, but stays hidden.
    packLimit.visible = !!limit;
    packLimit.text = `${LT(200911)}${opened}/${limit}`;
  }

  /** Actions are only available from the bag. */
  private drawButtons() {
    const { useStr, getWay } = this.m_Data!.baseInfo!;
    const { boxOper, boxGetWay, btnGetWay, btnDone, btnVault } = this.uiView!;
    // Both conditions are needed: the caller has to allow actions, and the bag has to be open.
    const canOperate = this.m_CanOp && GlobalRef.s_Bag.isOpen;
    boxGetWay.visible = btnGetWay.visible = canOperate && !StrUtils.isEmpty(getWay);
    btnDone.visible = canOperate && !!useStr;
    btnDone.label = useStr;
    // Depends on the visibility of btnGetWay set above, so the order matters. Without that button,
    // this one moves to the middle.
    btnDone.x = btnGetWay.visible ? BESIDE : MIDDLE;
    // Hides the whole button area if neither button is left.
    boxOper.visible = btnGetWay.visible || btnDone.visible;
    btnVault.visible = false;
  }

  protected override taps(): Taps<'daojutips15'> {
    const chest = this.m_Data!;
    return {
      btnDone: () => {
        // Both popups take the same chest. They differ in how the amount is chosen: with sliders,
        // or as single items.
        const hasSliders = chest.baseInfo!.subType === WITH_SLIDERS;
        (hasSliders ? TipZiXuanBox.getMe() : TipChooseBox.getMe()).open(chest);
      },
      btnGetWay: () => {
        // In the reduced edition a tap has no effect. Otherwise this popup closes before the list
        // of sources opens.
        if (LoginDefine.s_VarsionType !== REDUCED) {
          this.TurnOff();
          GetWayTip.getMe().openID(chest.dwBaseId);
        }
      },
    };
  }
}
