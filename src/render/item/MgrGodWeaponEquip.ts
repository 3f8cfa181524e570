/** Artifacts: requirements for wearing them, and red dots. */

import type { Attr } from '#enmu/AttrKind';
import { EquipDefine } from '#enmu/item/EquipDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { artifactStep } from '#logic/entity/gearAttrs';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbXQChangeInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

const SLOT = EquipDefine.EquipPos_Xianqi;
/** Row of `opengrids_cp` with the required stars. */
const OPENS = 26;
/** "伙伴达到" and "后开启", before and after the stars. */
const OPENS_AT = [101147, 100673] as const;

export class MgrGodWeaponEquip extends MgrCmn {
  /** When an artifact last turned into another, and how many did today. */
  turns: pbXQChangeInfo = { lasttime: 0, daytime: 0 };

  protected override takes(): Takes {
    return {
      '3.175': ({ thecode }) => TipMsg.StrErr('3.175', thecode),
      '3.184': ({ thecode }) => TipMsg.StrErr('3.184', thecode),
      '3.185': (turns) => {
        this.turns = turns;
      },
      '28.29': () => {
        this.turns = { ...this.turns, daytime: 0 };
      },
    };
  }

  /** Returns whether a hero can wear an artifact, and optionally shows the requirement. */
  ChkIsLock({ Star }: EntityCard, tell = false): boolean {
    const stars = GetLB('opengrids_cp').getDetail(OPENS)?.star ?? 0;
    if (Star >= stars) return true;
    if (tell) TipMsg.message(LT(OPENS_AT[0]) + StrUtils.ToXing(stars) + LT(OPENS_AT[1]));
    return false;
  }

  FindLbGodWeapon(id: number): Row<'xianqibase_cp'> | undefined {
    return GetLB('xianqibase_cp').where({ id })[0];
  }
  /** What a hero's artifact adds. */
  GetAbiByOID(hero: number): readonly Attr[] {
    const worn = CardUtils.getEquip(hero, SLOT);
    return (worn && artifactStep(worn.dwBaseId, worn.param1)?.attr) || [];
  }

  ChkRDFairy(hero: EntityCard | undefined): boolean {
    return !!hero && this.ChkIsLock(hero) && this.GodWeaponMax(CardUtils.getEquip(hero.OId, SLOT));
  }

  /** Whether the bag contains a better one or this one can be strengthened. */
  GodWeaponMax(worn: EntityItem | undefined): boolean {
    return !!GlobalRef.s_CEquipMgr.betterThan(worn, SLOT) || (!!worn && canStrengthen(worn));
  }
}

function canStrengthen({ dwBaseId, param1 }: EntityItem): boolean {
  const cost = artifactStep(dwBaseId, param1 + 1)?.intenCost;
  return !!cost && ownsAll(cost);
}
