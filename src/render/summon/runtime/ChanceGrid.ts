/** A possible result of a summon with its rate. */

import { Box } from '#engine';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { aptitudeOf } from '../../icon/heroMarks';
import type { ChanceOf } from '../odds';

export class ChanceGrid extends Box {
  protected override showData(chance: ChanceOf | null) {
    // Hides cells that have no entry.
    this.visible = !!chance;
    if (!chance) return;
    const { dwBaseId: id, tpl, summon, decimals, isFeatured = false } = chance;
    // Turns the rate into percent: an `oppo` of 1500 is 1.5% with `summon`, counted in 1/100,000,
    // and 15% without it, counted in 1/10,000.
    const share = tpl.oppo / (summon ? 1000 : 100);
    const item = CmnTable.GetItemLB(id)!;
    const hero = heroIn(id);
    const quality = QualityDefine.GetCardSmallBG(item.quality);
    // The hero's camp takes precedence; things that lead to no hero use the item's own.
    const camp = CardCampType.getFakeCampIcon(hero?.fakecamp ?? item.fakeCamp);
    this.fillChildren({
      ziZhi: hero ? resPath('uiBaseImg', `${aptitudeOf(hero)}.png`) : '',
      cur: { visible: isFeatured },
      heXin: { visible: !!hero?.rare },
      num: tpl.count > 1 ? `${tpl.count}` : '',
      patch: { visible: tpl.count > 1 },
      icon: resPath('icon', `${item.icon}.png`),
      star: { Star: tpl.star ?? hero?.star ?? 0 },
      camp: camp && resPath('uiBaseImg', camp),
      ctn: resPath('uiAtlasClip', 'heroList', quality),
      oppo: `${decimals ? share.toFixed(decimals) : share}%`,
    });
  }
}

/** The hero of a contract or fragment. */
function heroIn(id: number) {
  const { cardID } = CmnTable.GetItemLB(id)!;
  const products = GetLB('suipian_cp').find(id)?.products ?? [];
  // A contract names its hero in `cardID`. A fragment counts only if it has exactly one product,
  // because with several there is no single hero to show. Otherwise `template` is false or
  // undefined and the caller falls back to the item's values.
  const template = cardID > 0 ? cardID : products.length === 1 && products[0]!.type;
  return template ? GetLB('cards_cp').find(template) : undefined;
}
