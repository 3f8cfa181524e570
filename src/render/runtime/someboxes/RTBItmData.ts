/** Header of an item's tip: icon, quality, owned number and required level. */

import type { List } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { LT } from '#utils/StrUtils';
import type { IconOptions } from '../../icon/IconGrid';
import {
  type HasItem,
  itemIn,
  RTIconGridWithName1,
  type ShownItem,
} from '../runtime/RTIconGridWithName1';

/** Width of a star of an ornament, in px. */
const STAR = 27;

type ShownTip = HasItem & { noGem?: boolean; noBg?: boolean; noCount?: boolean };

export class RTBItmData extends RTIconGridWithName1 {
  protected override showData(data: ShownTip | null) {
    super.showData(data);
    const item = itemIn(data);
    if (!item) return;
    const { quality } = item.baseInfo;
    const count = data?.noCount ? 0 : GlobalData.data.GetBag.GetItemCnt(item.dwBaseId);
    this.fillChildren({
      qualityTitle: resPath('uiBaseImg', QualityDefine.getTitleImgRes(quality)),
      num: count ? LT(100718) + count + LT(100246) : '',
      ...levelNeeded(item.baseInfo),
    });
    this.showStars(item.dwBaseId);
  }

  /** Creates a new icon for another item, as the options may differ. */
  protected override showIcon(item: ShownItem) {
    const { noGem, noBg } = this.dataSource as ShownTip;
    const isSame = this._icon?.info?.dwBaseId === item.dwBaseId;
    if (!isSame) this._icon = undefined;
    super.showIcon(item, { ...this.iconOptions, noGem, noGemBg: noBg });
    this._icon!.canOperate = false;
  }

  protected get iconOptions(): IconOptions {
    return {};
  }

  private showStars(item: number) {
    const list = this.part<List>('listStar');
    const stars = list && (GetLB('lingshi_cp').find(item)?.star || 0);
    if (!stars) return;
    list.array = Array(stars).fill(null);
    list.width = STAR * stars + list.spaceX * (stars - 1);
  }
}

/** The required level is red if the player's level is too low. */
function levelNeeded({ reqLev, subType }: Row<'wuping_cp_utf8'>) {
  const isShown = reqLev > 1 && subType !== 0;
  const color = GlobalData.MyLev() >= reqLev ? CommonColor.CC_YB : CommonColor.CC_Res;
  return { req: { visible: isShown }, reqLev: { text: reqLev, color, visible: isShown } };
}
