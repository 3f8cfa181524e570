/** Opens the matching popup for any tapped item: `TipsWrapper.getMe().OpenTip(item)`. */

import { classOf } from '#classes';
import type { CubeEntry } from '#logic/entity/cubeBag';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { ShownAmulet } from '../item/rune/RuneTips';
import { TipItm } from '../item/TipItm';
import { LingshiTips } from './LingshiTips';
import { Lingshitip } from './Lingshitip';
import { SelectTips } from './SelectTips';
import { SItemTips } from './SItemTips';
import { TipEquips } from './TipEquips';
import { TipSuiPian } from './TipSuiPian';

/** An item, or something with a bag of its own that also has an item row. */
export interface Tapped extends Partial<EntityItem> {
  /** True for amulets. */
  isRune?: boolean;
  tpl?: unknown;
  isGem?: boolean;
  /** Entry of the cube bag. */
  cube?: CubeEntry;
  /** Record of an amulet or ornament. */
  info?: any;
}

// Item types and sub-types
const GEM = 23;
const ORNAMENT = 28;
const CUBE = 30;
/** Page of the cube popup for cubes in the bag. */
const IN_BAG = 2;
const TREASURE = 2;
/** Equipment slot of artifacts. */
const ARTIFACT = 5;
/** Action of items that use the plain popup regardless of their type. */
const PLAIN = -1;

export class TipsWrapper {
  private static me: TipsWrapper | undefined;

  static getMe(): TipsWrapper {
    TipsWrapper.me ??= new TipsWrapper();
    return TipsWrapper.me;
  }

  /** `canOperate` allows actions. `hideButtons` is used by gems and ornaments. */
  OpenTip(tapped: Tapped | null | undefined, canOperate = false, hideButtons = true) {
    if (!tapped) return;
    const row: Partial<Row<'wuping_cp_utf8'>> = tapped.baseInfo ?? {};
    const item = tapped as EntityItem;
    if (row.gameActionId === PLAIN) return openPlain(item, canOperate);
    if (isAmulet(tapped))
      return classOf('RuneTips')
        .getMe()
        .open(tapped as ShownAmulet);
    if (row.type === GEM && item.dwCount > 0) return openPlain(item, canOperate);
    if (ItemUtils.IsItemCardFrag(item)) return TipSuiPian.getMe().open(item, canOperate);
    if (ItemUtils.ItemIsZiXuanBox(item)) return SelectTips.getMe().open(item);
    if (ItemUtils.ItemIsBaoshi(item) || tapped.isGem) {
      return classOf('LayGemTip').getMe().open(item, true, hideButtons);
    }
    if (item.fateTpl) return openFate(item);
    if (tapped.cube) return classOf('LayCubeTips').getMe().OpenLay(IN_BAG, tapped.cube);
    if (row.type === CUBE) return SItemTips.showYZTips({ yzwupinInfo: item.baseInfo! });
    if (ItemUtils.IsItemEquip(item)) return openEquipment(item, canOperate);
    if (row.type !== ORNAMENT) return openPlain(item, canOperate);
    if (tapped.info) return LingshiTips.getMe().Open({ infos: item, ...tapped }, true, hideButtons);
    Lingshitip.getMe().openlay(item, hideButtons);
  }
}

function openPlain(item: EntityItem, canOperate: boolean) {
  TipItm.getMe().open(item, canOperate);
}

/** Amulets that only give experience are plain items. */
function isAmulet({ isRune, info, dwBaseId, tpl }: Tapped): boolean {
  if (!isRune) return false;
  const record = info ? info.data : { tpl, dwBaseId };
  const row = record.tpl ?? GetLB('fuwenattr_cp').find(record.dwBaseId);
  return !row?.isExp;
}

function openFate({ fateTpl, baseInfo }: EntityItem) {
  const { fateID: baseId, level } = fateTpl!;
  const data = { data: { baseId, level }, item: baseInfo!, tpl: fateTpl, isItem: level === 1 };
  classOf('TipMingGe').getMe().open({ data });
}

function openEquipment(shown: EntityItem, canOperate: boolean) {
  // Rewards contain only id and count: show a new piece without level or gems.
  const item = shown instanceof EntityItem ? shown : Object.assign(new EntityItem(), shown);
  if (item.baseInfo!.subType === TREASURE) {
    classOf('TipLingBao').getMe().Open(item, canOperate);
  } else if (item.equipInfo?.index === ARTIFACT) {
    classOf('LayGodWeapon').getMe().open(item, canOperate);
  } else TipEquips.getMe().Open(item, canOperate);
}
